import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Text } from '@/components/kit/Text/Text';
import type { SizeAvailability } from '@/domain/product';
import { sortStores } from '@/domain/storeOrder';
import { SizeChips } from '@/screens/Product/Sizes/SizeChips';
import {
  selectNearbyStoresState,
  selectProductSizeAvailabilities,
} from '@/state/product/productSelectors';
import { fetchNearbyStores } from '@/state/product/storeStockOperations';
import type { AppDispatch } from '@/state/store';
import { useGeolocation } from '@/state/user/useGeolocation';
import { selectAskUserLocation, selectUserSelStore } from '@/state/user/userSelectors';
import { setAskUserLocation } from '@/state/user/userSlice';
import { sheetBody } from '@/theme/sheetPadding';
import { Status } from '@/utils/status';
import { AddFromStore } from './AddFromStore';
import { StoresList } from './StoresList';

interface StoresAvailabilityProps {
  /** The product's SKU. */
  artID: string;
  /** The label of the size chosen on the page. */
  selectedSize?: string;
  /** Takes the size that she wants from a store, and closes the sheet. */
  onAddToCart: (size: SizeAvailability) => void;
}

/** Which stores have the product, the nearest first, in the chosen size and those beside it. */
export const StoresAvailability = ({
  artID,
  selectedSize,
  onAddToCart,
}: StoresAvailabilityProps) => {
  const sizes = useSelector(selectProductSizeAvailabilities) ?? [];
  const { nearbyStores, otherStores, nearbyStoresStatus } = useSelector(selectNearbyStoresState);
  const ownStore = useSelector(selectUserSelStore);
  const { isNearestFirst, load } = useStoresAround(artID, sizes[0]?.size);
  const [viewedSize, setViewedSize] = useState(selectedSize ?? sizes[0]?.size_label ?? '');
  const [isChoosing, setChoosing] = useState(false);
  const [pressedStore, setPressedStore] = useState<number>();
  const stores = sortStores(isNearestFirst, nearbyStores.store_inventories, ownStore);

  return (
    <View style={styles.sheet}>
      {nearbyStoresStatus === Status.LOADING ? (
        <View style={styles.waiting}>
          <ActivityIndicator />
        </View>
      ) : (
        <>
          <Text category="b2" style={styles.subtitle}>
            Consulta la disponibilidad del producto seleccionado en la tienda de tu preferencia
          </Text>
          <Loadable
            status={nearbyStoresStatus}
            data={stores}
            failure="No pudimos consultar las tiendas"
            onRetry={load}
          >
            {(found) => (
              <StoresList
                stores={found}
                stock={otherStores}
                sizes={sizes}
                selectedSize={viewedSize}
                onChangeSize={setViewedSize}
                handleOpenModal={() => setChoosing(true)}
                onPressStore={setPressedStore}
              />
            )}
          </Loadable>
        </>
      )}
      <BottomSheetModal
        isVisible={isChoosing}
        handleClose={() => setChoosing(false)}
        title="Seleccionar talla"
        showCloseButton
      >
        <View style={styles.chooser}>
          <SizeChips
            sizes={sizes}
            selectedSize={viewedSize}
            handleSelectSize={({ size_label }) => {
              setViewedSize(size_label);
              setChoosing(false);
            }}
          />
        </View>
      </BottomSheetModal>
      <AddFromStore
        storeId={pressedStore}
        viewedSize={viewedSize}
        onClose={() => setPressedStore(undefined)}
        onAdd={(size) => {
          setPressedStore(undefined);
          onAddToCart(size);
        }}
      />
    </View>
  );
};

/** Asks where she is, the first time with all explanations, and then for the stores around her. */
const useStoresAround = (artID: string, firstSize: string | undefined) => {
  const dispatch = useDispatch<AppDispatch>();
  const mayAsk = useSelector(selectAskUserLocation);
  const { coords, requestUserLocation, getCurrentLocationCallback } = useGeolocation();
  const { status, latitude, longitude } = coords;

  const locate = useEffectEvent(() => {
    if (mayAsk) void requestUserLocation();
    else getCurrentLocationCallback(true);
    dispatch(setAskUserLocation(false));
  });
  useEffect(() => locate(), []);

  const load = () => void dispatch(fetchNearbyStores(artID, latitude, longitude, firstSize ?? ''));
  const loadAround = useEffectEvent(load);
  // biome-ignore lint/correctness/useExhaustiveDependencies: every new position finds other stores
  useEffect(() => {
    if (status === Status.SUCCESS || status === Status.FAILED) loadAround();
  }, [status, latitude, longitude, firstSize]);

  return { isNearestFirst: coords.loaded, load };
};

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  subtitle: { marginHorizontal: 16, marginBottom: 12 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  chooser: { ...sheetBody, gap: 16 },
});
