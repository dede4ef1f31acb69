import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { BASE_EXAMPLE_PRICE_REFERENCE, getPriceExample } from '@/domain/marginExample';
import { type EarningsMargin, getMarginType } from '@/domain/margins';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { formatPrice } from '@/utils/formatting';
import { CatalogProductExample } from './CatalogProductExample';
import { ProductExample } from './ProductExample';

interface ProductConfigurationExampleProps {
  /** As they are being edited. */
  margins: Partial<EarningsMargin>;
  /** A page of a catalog; otherwise a card of her web store. */
  isCatalogProduct?: boolean;
}

/** What a member's margins and terms make of a product that costs her $1000. */
export const ProductConfigurationExample = ({
  margins,
  isCatalogProduct = false,
}: ProductConfigurationExampleProps) => {
  const example = getPriceExample(margins);
  const Sample = isCatalogProduct ? CatalogProductExample : ProductExample;
  const isSuggested = getMarginType(margins) === 'cv-suggested';
  // Each product has its own margin then. Where there is no usual one, the example would tell that she earns nothing.
  if (isSuggested && example.earning === 0) return null;
  return (
    <View style={styles.box}>
      <Text category="t2" role="heading">
        Ejemplo:
      </Text>
      <Row label="Precio original a socia" value={`$${BASE_EXAMPLE_PRICE_REFERENCE}`} />
      <Row
        label={`Monto de ganancia${isSuggested ? '*' : ''}`}
        value={formatPrice(example.earning)}
      />
      <Row label="Tu precio con ganancia" value={formatPrice(example.priceWithMargin)} />
      {example.hasWeeklyPayments && (
        <Row label="Porcentaje adicional por pagos semanales" value={`+${example.weeklyExtra}%`} />
      )}
      <Row label="Precio final de venta" value={formatPrice(example.finalPrice)} />
      {example.hasWeeklyPayments && example.hasDownPayment && (
        <Row label="Enganche" value={formatPrice(example.downPayment)} />
      )}
      {example.hasWeeklyPayments && (
        <Row
          label={`${example.weeks} pagos semanales de`}
          value={formatPrice(example.weeklyAmount)}
          isResult
        />
      )}
      <Text category="b3">Cómo aparecerá en tu catálogo:</Text>
      <Sample example={example} />
    </View>
  );
};

const Row = ({ label, value, isResult }: { label: string; value: string; isResult?: boolean }) => (
  <View style={styles.row}>
    <Text category={isResult ? 'b10' : 'b3'} style={styles.label}>
      {label}
    </Text>
    <Text category={isResult ? 'b10' : 'b3'}>{value}</Text>
  </View>
);

/** Stands under the example while she sells at suggested prices. */
export const RecommendedMarginsDisclaimer = () => (
  <Text category="b12" style={styles.note}>
    * El monto de ganancia recomendado por Corvessa es calculado automáticamente para cada producto
    para maximizar tus ventas
  </Text>
);

const styles = StyleSheet.create({
  box: { ...panel, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  note: { marginVertical: 24, marginHorizontal: 12, color: Colors.GRAY_800 },
});
