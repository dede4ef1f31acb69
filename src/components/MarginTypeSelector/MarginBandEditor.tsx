import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { ValueRow } from '@/components/kit/ValueRow/ValueRow';
import { MarginPicker } from '@/components/MarginPicker/MarginPicker';
import {
  createMarginType,
  type EarningsMargin,
  fillMargins,
  LOWEST_MARGIN,
  type MarginField,
  marginBands,
  marginsToApply,
} from '@/domain/margins';
import { percentOf, sum } from '@/domain/prices';
import { panel } from '@/theme/surfaces';
import { formatPrice } from '@/utils/formatting';

interface Band {
  title?: string;
  /** The lowest and the highest margin to tap. */
  chips: [number, number];
  /** What the example costs a member. */
  price: number;
}

const bands: Record<MarginField, Band> = {
  earnings_margin: { chips: [40, 90], price: 1000 },
  earnings_margin_1: {
    title: 'Productos de $1 a $299',
    chips: [40, 150],
    price: 100,
  },
  earnings_margin_2: {
    title: 'Productos de $300 a $499',
    chips: [40, 100],
    price: 300,
  },
  earnings_margin_3: {
    title: 'Productos de $500 a $999',
    chips: [30, 90],
    price: 500,
  },
  earnings_margin_4: {
    title: 'Productos de $1000 en adelante',
    chips: [20, 80],
    price: 1000,
  },
};

interface MarginBandEditorProps {
  field: MarginField;
  margins: Partial<EarningsMargin>;
  onChange: (changes: Partial<EarningsMargin>) => void;
}

/** One margin, and what it makes of a price. */
export const MarginBandEditor = ({ field, margins, onChange }: MarginBandEditorProps) => {
  const { title, chips, price } = bands[field];
  const [lowest, highest] = chips;
  const margin = Number(fillMargins(margins)[field]);
  const earning = percentOf(price, margin);
  return (
    <View style={styles.editor}>
      {title && (
        <Text category="b1" role="heading">
          {title}
        </Text>
      )}
      <MarginPicker
        marginsRange={marginsToApply().filter(({ value }) => value >= lowest && value <= highest)}
        selectedRange={createMarginType(margin)}
        minimum={LOWEST_MARGIN}
        maximum={marginBands[field].maximum}
        onPressMargin={({ value }) => onChange({ [field]: String(value) })}
      />
      <View style={styles.example}>
        <Text category="b1">Ejemplo:</Text>
        <ValueRow label="Precio original a socia" value={formatPrice(price)} />
        <ValueRow label="Monto de ganancia" value={formatPrice(earning)} />
        <ValueRow
          category="b10"
          label="Precio final de venta"
          value={formatPrice(sum([price, earning]))}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  editor: { gap: 12, marginBottom: 8 },
  example: { ...panel, gap: 6 },
});
