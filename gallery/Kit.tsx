import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { Checkbox } from '@/components/kit/Checkbox/Checkbox';
import { Divider } from '@/components/kit/Divider/Divider';
import { Input } from '@/components/kit/Input/Input';
import { Modal } from '@/components/kit/Modal/Modal';
import { Radio } from '@/components/kit/Radio/Radio';
import { Select } from '@/components/kit/Select/Select';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';
import { TabView } from '@/components/kit/TabView/TabView';
import { Text } from '@/components/kit/Text/Text';
import { Toggle } from '@/components/kit/Toggle/Toggle';
import { ValueRow } from '@/components/kit/ValueRow/ValueRow';
import { type ButtonAppearance, buttonAppearances } from '@/theme/buttonAppearances';
import { Colors } from '@/theme/colors';
import { type TextCategory, textCategories } from '@/theme/textCategories';
import { showToast } from '@/utils/toast';
import { Section } from './Section';

const namesOf = <Name extends string>(table: Record<Name, unknown>) => {
  const names: Name[] = [];
  for (const name in table) names.push(name);
  return names;
};

const Buttons = ({ appearance }: { appearance: ButtonAppearance }) => (
  <Section title={appearance}>
    <Button appearance={appearance} size="large">
      Agregar a mi bolsa
    </Button>
    <View style={styles.row}>
      <Button appearance={appearance} style={styles.share}>
        Aplicar
      </Button>
      <Button appearance={appearance} style={styles.share} disabled>
        Aplicar
      </Button>
      <Button appearance={appearance} style={styles.share} isLoading>
        Aplicar
      </Button>
    </View>
  </Section>
);

const Inputs = () => {
  const [name, setName] = useState('');
  return (
    <Section title="Input, Select">
      <Input label="Nombre" placeholder="Nombre" value={name} onChangeText={setName} />
      <Input label="Correo electrónico" value="ana@corvessa" status="danger" />
      <Input label="Contraseña" value="secreta1" secureTextEntry />
      <Input
        label="Teléfono"
        value="555 123 4567"
        accessoryLeft={<Text category="b1">(52)</Text>}
      />
      <Input label="Estado" value="Jalisco" disabled />
      <Input label="Cupón" placeholder="Cupón" size="medium" />
      <Select placeholder="Selecciona una talla" />
      <Select value="25.5" />
      <Select value="25.5" status="danger" />
      <Select value="25.5" disabled />
      <View style={styles.coloured}>
        <Select appearance="ghost" value="Guadalajara Centro" />
      </View>
    </Section>
  );
};

const orders = [
  { key: 'buy', title: 'Por comprar', count: 3 },
  { key: 'bought', title: 'Comprados', count: 12 },
  { key: 'payments', title: 'Pagos' },
  { key: 'returns', title: 'Devoluciones', disabled: true },
];

const TabsOverPanels = () => {
  const [selected, setSelected] = useState(0);
  return (
    <Section title="TabView">
      <TabView
        style={styles.tabView}
        selected={selected}
        onSelect={setSelected}
        tabs={orders.map((tab) => ({
          ...tab,
          content: <Text style={styles.panel}>{`Aquí está: ${tab.title}`}</Text>,
        }))}
      />
    </Section>
  );
};

const Choices = () => {
  const [isTicked, setTicked] = useState(true);
  const [isOn, setOn] = useState(true);
  const [store, setStore] = useState('León');
  return (
    <Section title="Checkbox, Radio, Toggle">
      <View>
        <Checkbox checked={isTicked} onChange={setTicked}>
          Acepto los términos y condiciones
        </Checkbox>
        <Checkbox checked={false}>Negro</Checkbox>
        <Checkbox checked disabled>
          No disponible
        </Checkbox>
      </View>
      <Divider />
      <View role="radiogroup" aria-label="Tienda">
        {['León', 'Guadalajara', 'Puebla'].map((name) => (
          <Radio key={name} checked={name === store} onPress={() => setStore(name)}>
            {name}
          </Radio>
        ))}
      </View>
      <Divider />
      <View style={styles.row}>
        <Toggle accessibilityLabel="Tutoriales" checked={isOn} onChange={setOn} />
        <Toggle accessibilityLabel="Apagado" checked={false} onChange={setOn} />
        <Toggle accessibilityLabel="Fijo" checked onChange={setOn} disabled />
      </View>
    </Section>
  );
};

const Values = () => (
  <Section title="ValueRow">
    <ValueRow label="Subtotal" value="$1,298.50" />
    <ValueRow label="Descuento" detail="BIENVENIDA10" value="- $129.85" />
    <ValueRow isLabelQuiet label="Tienda" value="Corvessa Guadalajara Centro Histórico" />
    <ValueRow category="b4" label="Total a pagar al recolectar en tienda" value="$1,168.65" />
  </Section>
);

const Overlays = () => {
  const [isOpen, setOpen] = useState(false);
  return (
    <Section title="Modal">
      <Button appearance="filled-inv" onPress={() => setOpen(true)}>
        Abrir aviso
      </Button>
      <Modal accessibilityLabel="Aviso" visible={isOpen} onClose={() => setOpen(false)}>
        <Text category="t2">Nueva versión disponible</Text>
        <Text category="b3" style={styles.message}>
          Hay una nueva versión disponible. ¿Quieres actualizar ahora?
        </Text>
        <Button onPress={() => setOpen(false)}>Actualizar</Button>
      </Modal>
    </Section>
  );
};

const messages = {
  success: '¡Alerta activada con éxito!',
  error: 'Hubo un error al obtener la información.',
  info: 'Tu bolsa tiene productos por agotarse',
} as const;

const Toasts = () => (
  <Section title="Toast">
    <View style={styles.row}>
      {namesOf(messages).map((type) => (
        <Button
          key={type}
          appearance="link"
          onPress={() => showToast({ type, text1: messages[type] })}
        >
          {type}
        </Button>
      ))}
    </View>
  </Section>
);

const Texts = () => (
  <Section title="Text">
    {namesOf<TextCategory>(textCategories).map((category) => (
      <Text key={category} category={category} numberOfLines={1}>
        {category} Zapatos de piel $1,299
      </Text>
    ))}
    <Text category="b2">
      Elige tu tienda para ver qué productos y tallas tiene hoy. También puedes recibir tu pedido en
      casa o recogerlo sin costo.
    </Text>
  </Section>
);

const Waiting = () => (
  <Section title="Skeleton">
    <Skeleton style={styles.bones}>
      <Bone height={160} />
      <Bone width={200} height={20} />
      <Bone width={100} height={20} />
      <View style={styles.row}>
        <Bone width={30} height={30} borderRadius={15} />
        <Bone width={30} height={30} borderRadius={15} />
      </View>
    </Skeleton>
  </Section>
);

export const Kit = () => (
  <>
    {namesOf<ButtonAppearance>(buttonAppearances).map((appearance) => (
      <Buttons key={appearance} appearance={appearance} />
    ))}
    <Inputs />
    <Values />
    <Choices />
    <TabsOverPanels />
    <Toasts />
    <Overlays />
    <Waiting />
    <Texts />
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  share: { flex: 1 },
  coloured: { padding: 16, borderRadius: 8, backgroundColor: Colors.BRAND_BLUE_500 },
  message: { marginVertical: 20 },
  bones: { gap: 12 },
  tabView: { height: 160 },
  panel: { padding: 16 },
});
