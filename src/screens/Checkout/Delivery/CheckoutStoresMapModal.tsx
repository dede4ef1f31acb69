import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { StoreInfoModal } from '@/components/StoreInfoModal/StoreInfoModal';
import { StoreMap } from '@/components/StoreMap/StoreMap';
import { PICKUP_SEARCH_CENTER } from '@/domain/availability';
import type { CartPickupStore } from '@/domain/pickupStores';
import { selectStoresAvailablesForCart } from '@/state/checkoutStores/checkoutStoresSelectors';
import type { GeolocationCoords } from '@/state/user/useGeolocation';
import { CheckoutStoreRow } from './CheckoutStoreRow';
import { toStoreInfo } from './storeInfo';

interface CheckoutStoresMapModalProps {
  isVisible: boolean;
  /** Called with false by the close button and the back key. */
  setIsVisible: (isVisible: boolean) => void;
  coords: GeolocationCoords;
  /** Where she collects her order. */
  chosen?: CartPickupStore;
  onChoose: (store: CartPickupStore) => void;
  disabled: boolean;
}

/** The stores on a map: the one that she chooses here is the one of her order. */
export const CheckoutStoresMapModal = ({
  isVisible,
  setIsVisible,
  coords,
  chosen,
  onChoose,
  disabled,
}: CheckoutStoresMapModalProps) => {
  const stores = useSelector(selectStoresAvailablesForCart);
  const [informed, setInformed] = useState<CartPickupStore>();
  const [isInformed, setIsInformed] = useState(false);
  const { latitude, longitude } = coords.loaded ? coords : PICKUP_SEARCH_CENTER;

  return (
    <BottomSheetModal
      title="Seleccione la tienda"
      isVisible={isVisible}
      handleClose={() => setIsVisible(false)}
      swipeDirection={null}
      showCloseButton
      fullScreen
    >
      <StoreMap
        coords={chosen ?? { lat: latitude, lng: longitude }}
        hasPin={chosen !== undefined}
        accessibilityLabel={chosen ? `Mapa de la tienda ${chosen.store_name}` : 'Mapa'}
        style={styles.map}
      />
      <View style={styles.list}>
        <CustomScrollView contentContainerStyle={styles.stores}>
          {stores.map((store, index) => (
            <CheckoutStoreRow
              key={store.store_id}
              data={store}
              index={index}
              isChosen={store === chosen}
              disabled={disabled}
              onChoose={() => onChoose(store)}
              onPressStore={() => {
                setInformed(store);
                setIsInformed(true);
              }}
            />
          ))}
        </CustomScrollView>
      </View>
      {informed && (
        <StoreInfoModal
          isVisible={isInformed}
          onDismiss={() => setIsInformed(false)}
          onSelect={() => {
            onChoose(informed);
            setIsInformed(false);
          }}
          store={toStoreInfo(informed)}
        />
      )}
    </BottomSheetModal>
  );
};

const styles = StyleSheet.create({
  map: { flex: 1 },
  list: { height: '50%' },
  stores: { paddingHorizontal: 16 },
});
