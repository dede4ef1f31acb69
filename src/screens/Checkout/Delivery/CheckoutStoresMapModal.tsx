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
}

/** Shows where the stores are. Nothing is chosen for the order here. */
export const CheckoutStoresMapModal = ({
  isVisible,
  setIsVisible,
  coords,
}: CheckoutStoresMapModalProps) => {
  const stores = useSelector(selectStoresAvailablesForCart);
  const [shownId, setShownId] = useState<CartPickupStore['store_id']>();
  const [isInformed, setInformed] = useState(false);
  const shown = stores.find(({ store_id }) => store_id === shownId);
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
        coords={shown ?? { lat: latitude, lng: longitude }}
        hasPin={shown !== undefined}
        accessibilityLabel={shown ? `Mapa de la tienda ${shown.store_name}` : 'Mapa'}
        style={styles.map}
      />
      <View style={styles.list}>
        <CustomScrollView contentContainerStyle={styles.stores}>
          {stores.map((store, index) => (
            <CheckoutStoreRow
              key={store.store_id}
              data={store}
              index={index}
              isChosen={store.store_id === shownId}
              onChoose={() => setShownId(store.store_id)}
              onPressStore={() => {
                setShownId(store.store_id);
                setInformed(true);
              }}
            />
          ))}
        </CustomScrollView>
      </View>
      {shown && (
        <StoreInfoModal
          isVisible={isInformed}
          onDismiss={() => setInformed(false)}
          showsSelectButton={false}
          store={toStoreInfo(shown)}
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
