import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { RowsSkeleton } from '@/components/kit/Skeleton/RowsSkeleton';
import { Text } from '@/components/kit/Text/Text';
import { StoreInfoModal } from '@/components/StoreInfoModal/StoreInfoModal';
import { type CartPickupStore, isWithinReach } from '@/domain/pickupStores';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import {
  selectCheckoutStateStatus,
  selectChosenStore,
  selectOwnLackingStore,
  selectStoresAvailablesForCart,
  selectWantedStoreId,
} from '@/state/checkoutStores/checkoutStoresSelectors';
import { sawChosenStore } from '@/state/checkoutStores/checkoutStoresSlice';
import type { AppDispatch } from '@/state/store';
import type { GeolocationCoords } from '@/state/user/useGeolocation';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';
import { useSheets } from '@/utils/useSheets';
import { CheckoutStoreRow } from './CheckoutStoreRow';
import { CheckoutStoresMapModal } from './CheckoutStoresMapModal';
import { Note } from './Note';
import { toStoreInfo } from './storeInfo';

interface PickupStoresProps {
  /** Where she is. */
  coords: GeolocationCoords;
  disabled: boolean;
  /** Looks for them again after a failure. */
  onRetry: () => void;
}

const PAGE = 4;

/** The stores in which she can collect her order: a few at a time, or all on a map. */
export const PickupStores = ({ coords, disabled, onRetry }: PickupStoresProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const status = useSelector(selectCheckoutStateStatus);
  const stores = useSelector(selectStoresAvailablesForCart);
  const chosen = useSelector(selectChosenStore);
  const ownLacking = useSelector(selectOwnLackingStore);
  const isGone = useSelector(selectWantedStoreId) !== undefined && !chosen;
  // Another list begins with its first stores again.
  const [more, setMore] = useState({ stores, count: PAGE });
  const count = more.stores === stores ? more.count : PAGE;
  const { sheet, showSheet, closeSheet } = useSheets<'map' | 'info'>();
  const [informed, setInformed] = useState<CartPickupStore>();
  const choose = ({ store_id }: CartPickupStore) =>
    dispatch(choseInCheckout({ storeId: store_id }));

  // The store that she has seen chosen stays it while she is here, also when her position brings others
  // nearer. The next time she may be in another city.
  const seenId = status === Status.SUCCESS ? chosen?.store_id : undefined;
  useEffect(() => {
    if (seenId) dispatch(sawChosenStore(seenId));
  }, [dispatch, seenId]);

  return (
    <View style={styles.place}>
      <View style={styles.header}>
        <Text category="t2" role="heading" style={styles.title}>
          Seleccione la tienda
        </Text>
        <LinkButton label="Ver en el mapa" onPress={() => showSheet('map')} />
      </View>
      {status === Status.LOADING && <RowsSkeleton />}
      {(status === Status.FAILED || (status === Status.SUCCESS && stores.length === 0)) && (
        <Text category="b3" role="alert" style={styles.none}>
          No se encontraron Tiendas disponibles
        </Text>
      )}
      {status === Status.FAILED && <LinkButton label="Intentar de nuevo" onPress={onRetry} />}
      {status === Status.SUCCESS && stores.length > 0 && isGone && (
        <Note texts={['La tienda que elegiste ya no tiene tus productos. Elige otra.']} />
      )}
      {status === Status.SUCCESS && ownLacking && (
        <Note
          texts={[
            `Tu tienda ${ownLacking.store_name} no tiene ${ownLacking.allUnavailable ? 'los productos' : 'todo lo'} de tu bolsa.`,
          ]}
        />
      )}
      {status === Status.SUCCESS && chosen?.distance !== undefined && !isWithinReach(chosen) && (
        <Note texts={[`La tienda ${chosen.store_name} está a ${chosen.distance}km de ti.`]} />
      )}
      {status === Status.SUCCESS && (
        <View role="radiogroup" aria-label="Tienda">
          {stores.map(
            (store, index) =>
              (index < count || store === chosen) && (
                <CheckoutStoreRow
                  key={store.store_id}
                  data={store}
                  index={index}
                  isChosen={store === chosen}
                  disabled={disabled}
                  onChoose={() => choose(store)}
                  onPressStore={() => {
                    setInformed(store);
                    showSheet('info');
                  }}
                />
              ),
          )}
        </View>
      )}
      {status === Status.SUCCESS && stores.length > count && (
        <LinkButton
          label="Cargar más tiendas"
          textAlign="center"
          onPress={() => setMore({ stores, count: count + PAGE })}
        />
      )}
      <CheckoutStoresMapModal
        isVisible={sheet === 'map'}
        setIsVisible={() => closeSheet('map')}
        coords={coords}
        chosen={chosen}
        onChoose={choose}
        disabled={disabled}
      />
      {informed && (
        <StoreInfoModal
          isVisible={sheet === 'info'}
          onDismiss={() => closeSheet('info')}
          onSelect={() => {
            choose(informed);
            closeSheet('info');
          }}
          store={toStoreInfo(informed)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  place: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1 },
  none: { textAlign: 'center', color: Colors.BRAND_RED_400 },
});
