import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Text } from '@/components/kit/Text/Text';
import type { SizeAvailability } from '@/domain/product';
import { sortStores } from '@/domain/storeOrder';
import { getStoreOffer } from '@/domain/storeStock';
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
import { logWarning } from '@/utils/logger';
import { CART } from '@/utils/logSteps';
import { Status } from '@/utils/status';
import { AddFromStore, type PressedStore } from './AddFromStore';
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
  const [pressedStore, setPressedStore] = useState<PressedStore>();
  const stores = attempt('Error initializing StoresAvailability', () =>
    sortStores(isNearestFirst, nearbyStores.store_inventories, ownStore),
  );
  const pressStore = (storeId: number) =>
    attempt('Error in onPressStore', () =>
      setPressedStore({ storeId, offer: getStoreOffer(otherStores, sizes, viewedSize, storeId) }),
    );
  const add = (size: SizeAvailability) =>
    attempt('Error in onPressAddToCart', () => {
      setPressedStore(undefined);
      onAddToCart(size);
    });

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
            status={stores ? nearbyStoresStatus : Status.FAILED}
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
                onPressStore={pressStore}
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
        store={pressedStore}
        viewedSize={viewedSize}
        onClose={() => setPressedStore(undefined)}
        onAdd={add}
      />
    </View>
  );
};

/** Stock in a form that nobody expected is logged, and leaves the sheet standing. */
const attempt = <Result,>(failure: string, task: () => Result): Result | undefined => {
  try {
    return task();
  } catch (error) {
    logWarning({ messsage: `${failure}: ${error}`, step: CART.STORES_AVAILABILITY });
    return undefined;
  }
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
