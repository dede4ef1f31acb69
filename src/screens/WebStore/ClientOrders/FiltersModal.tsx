/*
 * Lets the member narrow the order list to one of the entries in orderFilters, inside a bottom
 * sheet. It keeps no state: the parent passes the chosen filter and the count, gets each tap
 * through onChoose and passes the new filter back, which moves the checked mark. So the count
 * above the choices can change while she is still in the sheet.
 */
import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import type { OrderListOptions } from '@/services/clientOrdersService';
import { Colors } from '@/theme/colors';
import { sheetBody } from '@/theme/sheetPadding';
import { orderFilters } from './orderFilters';

interface FiltersModalProps {
  isVisible: boolean;
  /**
   * Also serves a tap on the backdrop. Choosing a filter doesn't call it.
   */
  handleClose: () => void;
  /**
   * Compared strictly with each entry's value, so a radio is checked only if this is one of those
   * in orderFilters: 'created' checks "Con productos por comprar".
   */
  filter: OrderListOptions['filter'];
  /** Called at once; the sheet stays open. */
  onChoose: (filter: OrderListOptions['filter']) => void;
  /** Of the orders in the list by now. */
  count: number;
}

export const FiltersModal = ({
  isVisible,
  handleClose,
  filter,
  onChoose,
  count,
}: FiltersModalProps) => (
  <BottomSheetModal
    isVisible={isVisible}
    handleClose={handleClose}
    onBackdropPress={handleClose}
    showCloseButton
    title="Filtros"
  >
    <View style={styles.content}>
      <Text category="b2" style={styles.quiet} aria-live="polite">
        {count} Órdenes
      </Text>
      <Text category="b8" style={styles.group}>
        Estado de órdenes
      </Text>
      <View role="radiogroup" aria-label="Estado de órdenes" style={styles.choices}>
        {orderFilters.map(({ value, title, description }) => (
          <Radio key={value} checked={value === filter} onPress={() => onChoose(value)}>
            <View style={styles.choice}>
              <Text category="b3">{title}</Text>
              {description && (
                <Text category="b12" style={styles.quiet}>
                  {description}
                </Text>
              )}
            </View>
          </Radio>
        ))}
      </View>
    </View>
  </BottomSheetModal>
);

const styles = StyleSheet.create({
  content: { ...sheetBody, gap: 6 },
  quiet: { color: Colors.GRAY_800 },
  group: { marginTop: 12 },
  choices: { gap: 8 },
  choice: { flex: 1, marginLeft: 10, paddingVertical: 6 },
});
