import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Minus } from '@/assets/icons/Minus';
import { Plus } from '@/assets/icons/Plus';
import { Divider } from '@/components/kit/Divider/Divider';
import { FadeIn } from '@/components/kit/FadeIn/FadeIn';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { WEB_URL } from '@/config/buildSettings';
import { AFFILIATE_DEEPLINK } from '@/config/links';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { column } from '@/theme/surfaces';
import { openLink } from '@/utils/links';

const list = (...lines: string[]) => lines.map((line) => `•  ${line}`).join('\n');

const data: { question: string; answer: ReactNode }[] = [
  {
    question: '¿Cómo puedo afiliarme? ¿Qué requisitos necesito para afiliarme?',
    answer: (
      <Text category="b3" style={{ color: Colors.GRAY_800 }}>
        {'¡Hola! Qué gusto que quieras ser parte de Corvessa.\n\nAfíliate con un clic en '}
        <Text
          category="b3"
          role="link"
          style={{ color: Colors.BLACK, textDecorationLine: 'underline' }}
          onPress={() => void openLink(AFFILIATE_DEEPLINK)}
        >
          {`${WEB_URL}/conviertete-en-socia`}
        </Text>
        {
          '. Solo necesitas ser mayor de edad y comprar un paquete de catálogos.\n\nTu negocio puede empezar hoy mismo.\n\n¡Te esperamos!'
        }
      </Text>
    ),
  },
  {
    question: '¿Qué beneficios tengo por ser soci@ de Corvessa?',
    answer: list(
      'Tú eliges cuánto ganar',
      'El mejor precio desde tu primera compra',
      'Crédito para tu negocio',
      'Miles de modelos para toda la familia',
      'Membresías adicionales',
      'Convenios con otras empresas',
      'Capacitación continua en Academia Corvessa',
      'Compra en cualquiera de nuestras tiendas',
    ),
  },
  {
    question: '¿Cuál es el costo de la Afiliación?',
    answer: 'Depende de cuántos catálogos tenga el paquete de afiliación que elijas.',
  },
  {
    question: '¿Qué tipo de pagos tienen para afiliarme?',
    answer: list(
      'Efectivo en OXXO, 7-Eleven y Farmacias del Ahorro',
      'Tarjeta de débito, crédito o prepago',
      'Transferencia electrónica',
    ),
  },
  {
    question: '¿Cuál es el porcentaje de ganancia?',
    answer:
      'Lo decides tú. Te entregamos una lista con un precio sugerido para cada producto, y en Academia Corvessa aprendes a poner el que más te convenga.',
  },
  {
    question: '¿Qué documentos necesito para tener la credencial?',
    answer:
      'Visita cualquiera de nuestras tiendas con una identificación oficial y un comprobante de domicilio.',
  },
];

/** What people ask before they join. One answer at a time. */
export const LandingFAQ = () => {
  const [open, setOpen] = useState<number>();
  return (
    <View style={styles.section}>
      <Text category="t1" role="heading" style={styles.centred}>
        Preguntas frecuentes
      </Text>
      <Text category="b3" numberOfLines={2} style={[styles.centred, styles.quiet]}>
        Encuentra las respuestas a las preguntas más comunes sobre Corvessa
      </Text>
      {data.map(({ question, answer }, index) => {
        const isOpen = open === index;
        const Icon = isOpen ? Minus : Plus;
        return (
          <View key={question}>
            <Touchable
              role="button"
              aria-expanded={isOpen}
              style={styles.question}
              onPress={() => setOpen(isOpen ? undefined : index)}
            >
              <Text category="b4" style={styles.text}>
                {question}
              </Text>
              <Icon width={14} height={14} />
            </Touchable>
            {isOpen && (
              <FadeIn style={styles.answer}>
                <Text category="b3" style={styles.quiet}>
                  {answer}
                </Text>
              </FadeIn>
            )}
            <Divider />
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { ...column, gap: 8, paddingHorizontal: 16 },
  centred: { textAlign: 'center' },
  quiet: { color: Colors.GRAY_800 },
  question: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: TOUCH_TARGET,
    paddingVertical: 12,
  },
  text: { flex: 1 },
  answer: { paddingHorizontal: 8, paddingBottom: 16 },
});
