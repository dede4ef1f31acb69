import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ExportIcon } from '@/assets/icons/ExportIcon';
import { Checkbox } from '@/components/kit/Checkbox/Checkbox';
import { Dropdown } from '@/components/kit/Dropdown/Dropdown';
import { type AggregationBucket, nameValue } from '@/domain/search';
import { getTranslatedFilter } from '@/domain/searchRequest';
import {
  addFilterToInSelection,
  removeFilterFromInSelection,
} from '@/state/search/filterSelection';
import { selectFiltersSelected } from '@/state/search/searchSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';

interface FacetDropdownProps {
  /** The facet's field. */
  filter: string;
  buckets: AggregationBucket[];
  /** Under a header that opens and closes it. */
  displayCategory?: boolean;
  onOpen?: () => void;
}

/** The values of one facet, to be ticked. */
export const FacetDropdown = ({
  filter,
  buckets,
  displayCategory = true,
  onOpen,
}: FacetDropdownProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const ticked = useSelector(selectFiltersSelected).filter(
    ({ filterName }) => filterName === filter,
  );

  const toggle = (bucket: AggregationBucket) => {
    const isTicked = ticked.some(({ key }) => key === bucket.key);
    // Prices are ranges: one at a time.
    const removed = filter.startsWith('price_') ? ticked : isTicked ? [bucket] : [];
    for (const each of removed) removeFilterFromInSelection(dispatch, each, filter);
    if (!isTicked) addFilterToInSelection(dispatch, bucket, filter);
  };

  const values = (
    <View style={displayCategory && styles.values}>
      {buckets.map((bucket) => (
        <View key={bucket.key} style={styles.value}>
          <Checkbox
            checked={ticked.some(({ key }) => key === bucket.key)}
            aria-label={bucket.key.replaceAll('|', ',')}
            style={styles.checkbox}
            onChange={() => toggle(bucket)}
          >
            {filter === 'color' ? nameValue(bucket) : bucket.key}
          </Checkbox>
          {filter === 'catalogs' && bucket.catalog_id && (
            <ExportIcon width={20} height={20} color={Colors.BRAND_BLUE_500} />
          )}
        </View>
      ))}
    </View>
  );
  if (buckets.length === 0) return null;
  if (!displayCategory) return values;
  return (
    <Dropdown
      header={getTranslatedFilter(filter)}
      titleCategory="b4"
      onExpandToggle={(isOpen) => isOpen && onOpen?.()}
    >
      {values}
    </Dropdown>
  );
};

const styles = StyleSheet.create({
  values: { paddingHorizontal: 16, paddingBottom: 12 },
  value: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  checkbox: { flexShrink: 1 },
});
