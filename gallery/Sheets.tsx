import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  BottomSheetModal,
  type BottomSheetModalProps,
} from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Input } from '@/components/kit/Input/Input';
import { Text } from '@/components/kit/Text/Text';
import { sheetBody, sheetPadding } from '@/theme/sheetPadding';
import { showToast } from '@/utils/toast';
import { Section } from './Section';

type SheetOptions = Partial<Omit<BottomSheetModalProps, 'children'>>;

/** A button that opens a sheet; the content can close it. */
const Opener = ({
  name,
  children,
  ...options
}: SheetOptions & { name: string; children: (close: () => void) => ReactNode }) => {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Button appearance="filled-inv" onPress={() => setOpen(true)}>
        {name}
      </Button>
      <BottomSheetModal
        accessibilityLabel={name}
        isVisible={isOpen}
        handleClose={close}
        showCloseButton
        {...options}
      >
        {children(close)}
      </BottomSheetModal>
    </>
  );
};

const sizes = Array.from({ length: 40 }, (_, index) => `Talla ${22 + index / 2}`);

export const Sheets = () => (
  <Section title="BottomSheetModal">
    <Opener name="Eliminar producto" title="¿Eliminar este producto?">
      {(close) => (
        <View style={styles.content}>
          <Text category="b2">Lo quitaremos de tu bolsa. Puedes volver a agregarlo después.</Text>
          <Button size="large" onPress={close}>
            Eliminar
          </Button>
        </View>
      )}
    </Opener>
    <Opener name="Nueva lista" title="Nueva lista">
      {(close) => (
        <View style={styles.content}>
          <Input label="Nombre de la lista" placeholder="Nombre de la lista" autoFocus />
          <Button
            size="large"
            onPress={() => {
              showToast({ type: 'success', text1: 'Tu lista está lista' });
              close();
            }}
          >
            Crear lista
          </Button>
        </View>
      )}
    </Opener>
    <Opener name="Tallas" title="Elige tu talla" fullScreen>
      {(close) => (
        <CustomScrollView contentContainerStyle={styles.content}>
          {sizes.map((size) => (
            <Text key={size} category="b3" onPress={close}>
              {size}
            </Text>
          ))}
        </CustomScrollView>
      )}
    </Opener>
    <Opener name="Sin deslizar" swipeDirection={null}>
      {() => <Text style={sheetPadding}>Solo la cruz me cierra.</Text>}
    </Opener>
    <Opener name="Margen guardado" autoClose showCloseButton={false}>
      {() => <Text style={sheetPadding}>Tu margen se guardó.</Text>}
    </Opener>
  </Section>
);

const styles = StyleSheet.create({ content: { ...sheetBody, gap: 16 } });
