import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ArrowDown } from '@/assets/icons/ArrowDown';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import type { SelectedFilter } from '@/domain/search';
import { fetchMenu } from '@/state/menu/menuOperations';
import { selectMenuState } from '@/state/menu/menuSelectors';
import { filterListing } from '@/state/search/listingOperations';
import {
  selectAggregationsSearchExtras,
  selectAggregationsSelectedFilters,
  selectFiltersSelected,
  selectSearchState,
} from '@/state/search/searchSelectors';
import { productsCopySelectedFilters } from '@/state/search/searchSlice';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { sheetPadding } from '@/theme/sheetPadding';
import { Status } from '@/utils/status';
import { FacetDropdown } from './FacetDropdown';

const ALL = 'Todos los catálogos';
const LABEL_LENGTH = 15;

/** The catalogs that the listing is limited to. */
export const CatalogsSelector = () => {
  const dispatch = useDispatch<AppDispatch>();
  const label = getLabel(useSelector(selectAggregationsSelectedFilters));
  const pending = useSelector(selectFiltersSelected);
  const { menu, status } = useSelector(selectMenuState);
  const catalogs = useCatalogs(label === ALL);
  const listing = useSelector(selectSearchState);
  // What the page was opened for is still to come, and would take the place of her choice.
  const isBeginning =
    listing.status === Status.IDLE && listing.landingProductStatus !== Status.FAILED;
  const [isOpen, setOpen] = useState(false);

  const open = () => {
    if (!menu && status !== Status.LOADING) void dispatch(fetchMenu());
    dispatch(productsCopySelectedFilters());
    setOpen(true);
  };
  const close = () => setOpen(false);

  return (
    <>
      <Touchable
        role="button"
        aria-label={`Catálogos: ${label}`}
        disabled={isBeginning}
        style={styles.control}
        onPress={open}
      >
        <Text category="b6" numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        <ArrowDown width={12} height={12} color={Colors.BRAND_BLUE_500} />
      </Touchable>
      <BottomSheetModal
        isVisible={isOpen}
        handleClose={close}
        showCloseButton
        fullScreen
        scrollable
        accessibilityLabel="Seleccionar Catálogos"
      >
        <View style={styles.content}>
          <Text category="t2" role="heading">
            Seleccionar Catálogos
          </Text>
          {catalogs.length > 0 && (
            <FacetDropdown filter="catalogs" buckets={catalogs} displayCategory={false} />
          )}
          <Button
            size="large"
            onPress={() => {
              close();
              dispatch(filterListing(pending));
            }}
          >
            Guardar
          </Button>
        </View>
      </BottomSheetModal>
    </>
  );
};

/** Once the listing is limited to some catalogs, its own facet names no others. */
const useCatalogs = (isUnlimited: boolean) => {
  const aggregations = useSelector(selectAggregationsSearchExtras);
  const { menu } = useSelector(selectMenuState);
  const found = aggregations?.catalogs?.buckets ?? [];
  if (isUnlimited && found.length > 0) return found;
  const entry = menu?.find(({ name }) => name === 'CATÁLOGOS');
  return entry?.items?.map(({ name }) => ({ key: name })) ?? [];
};

const getLabel = (filters: SelectedFilter[]) => {
  const isOfRefused = filters.some(
    ({ filterName, key }) => filterName === 'negados' && key === 'Negados',
  );
  const [first, ...others] = filters.filter(({ filterName }) => filterName === 'catalogs');
  const catalogs = first ? `${first.key.slice(0, LABEL_LENGTH).trimEnd()}...` : ALL;
  const more = others.length > 0 ? ` (+${others.length})` : '';
  return `${isOfRefused ? 'Negados - ' : ''}${catalogs}${more}`;
};

const styles = StyleSheet.create({
  control: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    flexShrink: 1,
    gap: 6,
    minHeight: TOUCH_TARGET,
  },
  label: { flexShrink: 1, color: Colors.BRAND_BLUE_500 },
  content: { ...sheetPadding, gap: 16 },
});
