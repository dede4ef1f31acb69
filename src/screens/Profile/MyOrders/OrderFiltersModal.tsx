import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import { sheetBody } from '@/theme/sheetPadding';
import { type DateRange, getRangeMonthsValueToNow, getRangeYearsValues } from '@/utils/dates';

/** Without bounds it is about all orders. */
export interface OrderDateFilter extends Partial<DateRange> {
  label: string;
}

/** Up to the latest: by the clock of a phone that is slow, what she has just bought is yet to come. */
export const getRecentOrders = (): OrderDateFilter => ({
  label: 'Últimos 3 meses',
  from: getRangeMonthsValueToNow(3).from,
});

const getFilters = (): OrderDateFilter[] => {
  const thisYear = new Date().getFullYear();
  const years = [0, 1, 2, 3].map((ago) => thisYear - ago);
  return [
    getRecentOrders(),
    ...years.map((year) => ({ label: String(year), ...getRangeYearsValues(year) })),
    { label: 'Todos los años' },
  ];
};

interface OrderFiltersModalProps {
  isVisible: boolean;
  handleClose: () => void;
  onFilterChange: (filter: OrderDateFilter) => void;
}

/** From when the orders are that she looks for. */
export const OrderFiltersModal = (props: OrderFiltersModalProps) => (
  <BottomSheetModal
    isVisible={props.isVisible}
    handleClose={props.handleClose}
    showCloseButton
    title="Pedidos realizados en"
  >
    <Filters {...props} />
  </BottomSheetModal>
);

const Filters = ({ onFilterChange }: OrderFiltersModalProps) => {
  const [filters] = useState(getFilters);
  const [chosen, setChosen] = useState(0);
  return (
    <View testID="filtersModalView" style={styles.content}>
      <View role="radiogroup" aria-label="Pedidos realizados en" style={styles.choices}>
        {filters.map(({ label }, index) => (
          <Radio
            key={label}
            checked={index === chosen}
            testID={`Radio${index}`}
            accessibilityLabel={label}
            onPress={() => setChosen(index)}
          >
            <Text category="b3" style={styles.label}>
              {label}
            </Text>
          </Radio>
        ))}
      </View>
      <Button
        size="large"
        testID="filtrarButton"
        onPress={() => onFilterChange(filters[chosen] ?? getRecentOrders())}
      >
        Filtrar pedidos
      </Button>
    </View>
  );
};

const styles = StyleSheet.create({
  content: { ...sheetBody, gap: 16 },
  choices: { gap: 4 },
  label: { flex: 1, marginLeft: 10, paddingVertical: 8 },
});
