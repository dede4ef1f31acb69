import { StyleSheet, View } from 'react-native';
import type { Icon } from '@/assets/icons/drawing';
import { GridOptionItem } from '@/components/GridOptionItem/GridOptionItem';
import { Colors } from '@/theme/colors';
import { useDimentions } from '@/utils/useDimentions';

export interface GridOption<Value extends string = string> {
  label: string;
  /** Names its action; with "ID" it is the tile's test id. */
  value: Value;
  icon: Icon;
  /** The field behind the icon. */
  tone: string;
  isAvailable: boolean;
  showBadge?: boolean;
  availableForUnloggedUsers?: boolean;
}

interface GridItemsListProps<Value extends string> {
  options: GridOption<Value>[];
  actions: Record<Value, () => void>;
}

const MARGIN = 16;
const GAP = 8;

/** Tools to choose from, three in a row. */
export const GridItemsList = <Value extends string>({
  options,
  actions,
}: GridItemsListProps<Value>) => {
  const tileWidth = (useDimentions().width - 2 * MARGIN - 2 * GAP) / 3;
  return (
    <View style={styles.grid}>
      {options.map(({ label, value, icon: DrawnIcon, tone, ...tile }) => (
        <GridOptionItem
          {...tile}
          key={value}
          text={label}
          icon={
            <View style={[styles.icon, { backgroundColor: tone }]}>
              <DrawnIcon width={30} height={30} color={Colors.BRAND_BLUE_400} />
            </View>
          }
          width={tileWidth}
          testID={`${value}ID`}
          onPress={actions[value]}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP, paddingHorizontal: MARGIN },
  icon: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
  },
});
