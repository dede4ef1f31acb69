import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { SelectModal } from '@/components/kit/SelectModal/SelectModal';
import { Text } from '@/components/kit/Text/Text';
import { hasStoragePermission } from '@/platform/permissions';
import type { SalesRoutes } from '@/routes/routeParams';
import { getPricingList, leavePriceList } from '@/state/priceList/priceListOperations';
import { getPriceListSelector } from '@/state/priceList/priceListSelectors';
import type { AppDispatch } from '@/state/store';
import { column } from '@/theme/surfaces';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { Status } from '@/utils/status';
import { PriceListFileRow } from './PriceListFileRow';
import { PriceListSkeleton } from './PriceListSkeleton';

const PICK_A_STORE = 'Ver lista de precios de la tienda:';

/** The sales and the profile stack show it. A link names the store with "_" in place of blanks. */
export const PriceListScreen = ({ route }: { route: { params?: SalesRoutes['PriceList'] } }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { status, stores, priceLists } = useSelector(getPriceListSelector);
  const storeName = route.params?.storeName;
  const [choice, setChoice] = useState<{ name: string; storeName?: string }>();

  useEffect(() => {
    void dispatch(getPricingList());
    return () => void dispatch(leavePriceList());
  }, [dispatch]);

  useEffect(() => {
    // Asked for now, so that the first download begins at once.
    void hasStoragePermission();
  }, []);

  const linkedName = storeName?.replaceAll('_', ' ').toUpperCase();
  const linked = stores.find(({ name }) => name === linkedName)?.name;
  // Another link counts for more than what she had chosen before it.
  const isNewLink = choice?.storeName !== storeName;
  const selected = (isNewLink && linked) || choice?.name || linked || '';

  return (
    <Screen scrolls={false}>
      <Loadable
        status={status}
        data={status === Status.SUCCESS ? priceLists : null}
        failure="Algo salió mal"
        placeholder={<PriceListSkeleton />}
        onRetry={() => void dispatch(getPricingList())}
      >
        {(lists) => (
          <CustomFlatList
            // The rows of another store begin anew.
            key={selected}
            data={lists[selected] ?? []}
            keyExtractor={(_, index) => String(index)}
            renderItem={({ item }) => <PriceListFileRow {...item} store={selected} />}
            contentContainerStyle={styles.list}
            ListHeaderComponent={
              <View style={styles.header}>
                <Text category="b4">Descarga la lista de precios que necesites</Text>
                <View style={styles.field}>
                  <Text category="b2">{PICK_A_STORE}</Text>
                  <SelectModal
                    title={PICK_A_STORE}
                    subtitle={`${stores.length} tienda${stores.length > 1 ? 's' : ''}`}
                    placeholder="Seleccionar tienda"
                    accessibilityLabel="Tienda"
                    items={stores}
                    defaultValue={selected}
                    onSelect={(name) => setChoice({ name, storeName })}
                  />
                </View>
              </View>
            }
          />
        )}
      </Loadable>
    </Screen>
  );
};

const styles = StyleSheet.create({
  list: {
    ...column,
    padding: 16,
    paddingBottom: FLOATING_HEIGHT,
  },
  header: { gap: 16, marginBottom: 8 },
  field: { gap: 8 },
});
