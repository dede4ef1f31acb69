import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Bone } from '@/components/kit/Skeleton/Skeleton';
import { Text } from '@/components/kit/Text/Text';
import { useSpoken } from '@/components/kit/Text/useSpoken';
import { isSameFilter, type SelectedFilter } from '@/domain/search';
import { filterListing } from '@/state/search/listingOperations';
import {
  selectAggregationsSearchExtras,
  selectSearchExtras,
  selectSearchState,
} from '@/state/search/searchSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { Status } from '@/utils/status';
import { ExportButton } from './ExportButton';
import { PillsOptions, PillsSkeleton } from './PillsOptions';

interface ResultsHeaderProps {
  /** The choice of catalogs, beside the count. */
  catalogs: ReactNode;
  onProductPageFound: (urlKey: string) => void;
}

/** What was found, and the ways to narrow it. */
export const ResultsHeader = ({ catalogs, onProductPageFound }: ResultsHeaderProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { searchTerm, status } = useSelector(selectSearchState);
  const { productQty, selectedFilters } = useSelector(selectSearchExtras);
  const departments = useSelector(selectAggregationsSearchExtras)?.department?.buckets ?? [];
  const hasDepartment = selectedFilters.some(({ filterName }) => filterName === 'department');
  const isLoading = status === Status.LOADING;
  const count = `${productQty} Productos`;
  // The filter that she has pressed is gone, and what is left of the list stands further down.
  useSpoken(isLoading ? '' : count);
  const filter = (filters: SelectedFilter[]) =>
    dispatch(filterListing(filters, onProductPageFound));

  return (
    <View style={styles.header}>
      {searchTerm !== '' && (
        <Text category="b4" style={styles.term}>
          Resultados para ‘{searchTerm}’
        </Text>
      )}
      <View style={styles.count}>
        {isLoading ? (
          <Bone width={120} height={20} />
        ) : (
          <Text category="b3" style={styles.number}>
            {count}
          </Text>
        )}
        {catalogs}
      </View>
      {!hasDepartment && isLoading && departments.length === 0 && <PillsSkeleton />}
      {!hasDepartment && departments.length > 0 && (
        <PillsOptions
          options={departments}
          onSelectedOption={(department) =>
            filter([...selectedFilters, { ...department, filterName: 'department' }])
          }
        />
      )}
      {selectedFilters.length > 0 && (
        <View style={styles.applied}>
          <Text category="s1">Filtros seleccionados</Text>
          <PillsOptions
            selected
            options={selectedFilters}
            onSelectedOption={(removed) =>
              filter(selectedFilters.filter((each) => !isSameFilter(each, removed)))
            }
          />
        </View>
      )}
      <ExportButton />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { gap: 8 },
  term: { marginTop: 12, marginBottom: -8 },
  count: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: TOUCH_TARGET,
  },
  number: { flexShrink: 0 },
  applied: {
    gap: 8,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: Colors.GRAY_300,
  },
});
