import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { QuantitySelector } from '@/components/kit/QuantitySelector/QuantitySelector';
import { Text } from '@/components/kit/Text/Text';
import { findCustomAttribute } from '@/domain/attributes';
import {
  NextArrival,
  StoresAndDeliverySection,
} from '@/screens/Product/Attributes/StoresAndDeliverySection';
import {
  selectChosenAvailability,
  selectChosenSize,
  selectChosenStoreStock,
  selectIsNextArrival,
  selectProductSizes,
  selectProductSizesAvailable,
  selectQuantity,
  selectSelectedProduct,
} from '@/state/product/productSelectors';
import { quantityChanged } from '@/state/product/productSlice';
import { Colors } from '@/theme/colors';

/**
 * How many pieces of the chosen size, and how she gets them; or the invitation to choose one. Where
 * there is none to choose, it says so: grey sizes alone don't tell, and a bag has none.
 */
export const ChosenSize = ({ openStores }: { openStores: () => void }) => {
  const dispatch = useDispatch();
  const product = useSelector(selectSelectedProduct);
  const areSizesLoaded = useSelector(selectProductSizes) !== null;
  const canBeBought = useSelector(selectProductSizesAvailable);
  const size = useSelector(selectChosenSize);
  const availability = useSelector(selectChosenAvailability);
  const storeStock = useSelector(selectChosenStoreStock);
  const quantity = useSelector(selectQuantity);

  if (useSelector(selectIsNextArrival)) {
    return <NextArrival arrivalDate={findCustomAttribute('next_arrival_date', product)} />;
  }
  if (!areSizesLoaded) return null;
  if (!size || !canBeBought) {
    return (
      <View style={styles.block}>
        <Text category="b12" style={styles.notice}>
          {canBeBought
            ? 'Selecciona una talla para ver disponibilidad'
            : 'No disponible por el momento'}
        </Text>
        <LinkButton
          label="Ver disponibilidad en otras tiendas"
          category="b12"
          hitSlop={12}
          style={styles.link}
          onPress={openStores}
        />
      </View>
    );
  }
  return (
    <View style={styles.block}>
      <View style={styles.quantity}>
        <Text category="b2">{'Cantidad: '}</Text>
        <QuantitySelector
          qty={quantity}
          onAdd={() => dispatch(quantityChanged(quantity + 1))}
          onRemove={() => dispatch(quantityChanged(quantity - 1))}
        />
      </View>
      <StoresAndDeliverySection
        availabilityType={availability}
        storeAvailable={storeStock.isThere}
        availableProducts={storeStock.quantity}
        toggleStoresAvailabilityModal={openStores}
      />
    </View>
  );
};

const ROW = 48;

const styles = StyleSheet.create({
  block: { gap: 12 },
  notice: {
    minHeight: ROW,
    padding: 14,
    borderRadius: 4,
    textAlign: 'center',
    backgroundColor: Colors.GRAY_200,
  },
  link: { alignSelf: 'flex-start' },
  quantity: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: ROW },
});
