import { useRef } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { remoteConfigs } from '@/config/remoteConfig';
import { getFacets } from '@/domain/facets';
import { useExportableCatalogs } from '@/state/catalogs/useExportableCatalogs';
import {
  selectAggregationsSearchExtras,
  selectAvailableSizesInFavoriteOrDarkStores,
} from '@/state/search/searchSelectors';
import {
  selectUserClientMode,
  selectUserIsSocia,
  selectUserSelStore,
} from '@/state/user/userSelectors';
import { FacetDropdown } from './FacetDropdown';

interface FacetListProps {
  /** Told how far down the facet stands that is opening. */
  onOpen: (top: number) => void;
}

/** Everything that the products found can be filtered by. */
export const FacetList = ({ onOpen }: FacetListProps) => {
  const tops = useRef(new Map<string, number>());
  const aggregations = useSelector(selectAggregationsSearchExtras);
  const sizesInStock = useSelector(selectAvailableSizesInFavoriteOrDarkStores);
  const isSocia = useSelector(selectUserIsSocia);
  const clientMode = useSelector(selectUserClientMode);
  const storeId = useSelector(selectUserSelStore);
  const catalogs = useExportableCatalogs(aggregations?.catalogs?.buckets);
  if (!aggregations) return null;
  const withNegados = remoteConfigs.negadosFlag();
  const facets = getFacets(aggregations, {
    isSocia,
    clientMode,
    storeId,
    sizesInStock,
    withNegados,
  });
  return (
    <View testID="filter-selected-type">
      {facets.map(({ name, buckets }) => (
        <View
          key={name}
          onLayout={({ nativeEvent }) => tops.current.set(name, nativeEvent.layout.y)}
        >
          <FacetDropdown
            filter={name}
            buckets={name === 'catalogs' ? catalogs : buckets}
            onOpen={() => onOpen(tops.current.get(name) ?? 0)}
          />
        </View>
      ))}
    </View>
  );
};
