import { StyleSheet, View } from 'react-native';
import { Close } from '@/assets/icons/Close';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Bone } from '@/components/kit/Skeleton/Skeleton';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { TouchMargin } from '@/components/kit/TouchMargin/TouchMargin';
import { type AggregationBucket, nameValue, type SelectedFilter } from '@/domain/search';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';

interface PillsOptionsProps<Option extends AggregationBucket> {
  options: Option[];
  /** The pills are what the listing is filtered by; a press takes one away. */
  selected?: boolean;
  onSelectedOption: (option: Option) => void;
}

/** A row of filters, a press away. */
export const PillsOptions = <Option extends AggregationBucket | SelectedFilter>({
  options,
  selected = false,
  onSelectedOption,
}: PillsOptionsProps<Option>) => (
  <CustomScrollView horizontal style={styles.row} contentContainerStyle={styles.pills}>
    {options.map((option) => (
      <PillOption
        key={`${'filterName' in option ? option.filterName : ''} ${option.key}`}
        label={nameValue(option)}
        selected={selected}
        onPress={() => onSelectedOption(option)}
      />
    ))}
  </CustomScrollView>
);

/** A row of them on its way. */
export const PillsSkeleton = () => (
  <View style={styles.skeleton}>
    {[64, 100, 76].map((width) => (
      <Bone key={width} width={width} height={PILL_HEIGHT} borderRadius={PILL_HEIGHT / 2} />
    ))}
  </View>
);

interface PillOptionProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

const PillOption = ({ label, selected, onPress }: PillOptionProps) => (
  <Touchable
    role="button"
    aria-label={selected ? `Quitar filtro ${label}` : `Filtrar por ${label}`}
    hitSlop={TOUCH_MARGIN}
    style={[styles.pill, selected && styles.selected]}
    onPress={onPress}
  >
    <TouchMargin size={TOUCH_MARGIN} />
    <Text category="b13" numberOfLines={1} style={styles.label}>
      {label}
    </Text>
    {selected && <Close width={10} height={10} color={Colors.BRAND_BLUE_500} />}
  </Touchable>
);

const PILL_HEIGHT = 34;
const TOUCH_MARGIN = (TOUCH_TARGET - PILL_HEIGHT) / 2;

const styles = StyleSheet.create({
  skeleton: { flexDirection: 'row', gap: 2 * TOUCH_MARGIN },
  // To the screen's edges, where the row scrolls out of sight.
  row: { flexGrow: 0, marginHorizontal: -16, marginVertical: -TOUCH_MARGIN },
  // Pills can be touched above and below as well, but only within the row.
  pills: { gap: 2 * TOUCH_MARGIN, paddingHorizontal: 16, paddingVertical: TOUCH_MARGIN },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: PILL_HEIGHT,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: PILL_HEIGHT / 2,
    borderColor: Colors.GRAY_500,
  },
  selected: { borderColor: Colors.BRAND_BLUE_100, backgroundColor: Colors.BRAND_BLUE_100 },
  label: { maxWidth: 220 },
});
