import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { isAvailable } from '@/domain/availability';
import type { SizeAvailability } from '@/domain/product';
import { pressedState } from '@/platform/pressedState';
import { logAnalyticsSelectAttribute } from '@/utils/analytics';
import { SizeChip } from './SizeChip';
import { StockAlertsNotice } from './StockAlertsNotice';

export interface SizeChoice {
  sizes: SizeAvailability[];
  /** The label of the chosen one. */
  selectedSize?: string;
  handleSelectSize: (size: SizeAvailability) => void;
}

interface SizeChipsProps extends SizeChoice {
  /** Also when there is nothing to choose from. */
  renderOneSize?: boolean;
}

/** All sizes as squares; those that nobody has can't be chosen. */
export const SizeChips = ({
  sizes,
  selectedSize,
  handleSelectSize,
  renderOneSize = false,
}: SizeChipsProps) => (
  <>
    {sizes.length > (renderOneSize ? 0 : 1) && (
      <View style={styles.chips}>
        {sizes.map((size) => (
          <Touchable key={size.sku} {...sizeButton(size, selectedSize, handleSelectSize)}>
            <SizeChip
              label={size.size_label}
              isOffered={isAvailable(size)}
              isChosen={size.size_label === selectedSize}
            />
          </Touchable>
        ))}
      </View>
    )}
    <StockAlertsNotice />
  </>
);

/** What makes a control choose a size, as a chip or as a row. */
export const sizeButton = (
  size: SizeAvailability,
  selectedSize: string | undefined,
  handleSelectSize: SizeChoice['handleSelectSize'],
) => {
  const isChosen = size.size_label === selectedSize;
  return {
    role: 'button' as const,
    'aria-label': `Talla ${size.size_label}`,
    ...pressedState(isChosen),
    accessibilityHint: isChosen ? undefined : 'Presiona 2 veces para activar',
    disabled: !isAvailable(size),
    onPress: () => {
      handleSelectSize(size);
      void logAnalyticsSelectAttribute({ attribute: 'size', value: size.size_label });
    },
  };
};

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
