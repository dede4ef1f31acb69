import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Bag } from '@/assets/icons/Bag';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Badge } from '@/components/kit/Badge/Badge';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { openBag } from '@/routes/places';
import {
  getCartTotalItemsFromQty,
  selectRemovingAllCartItemsStatus,
} from '@/state/cart/cartSelectors';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { Status } from '@/utils/status';

export const BagButton = () => {
  const pieces = useSelector(getCartTotalItemsFromQty);
  const isEmptying = useSelector(selectRemovingAllCartItemsStatus) === Status.LOADING;
  return (
    <Touchable
      role="button"
      aria-label={pieces > 0 ? `Carrito, ${pieces} pieza${pieces === 1 ? '' : 's'}` : 'Carrito'}
      accessibilityHint="Presiona 2 veces para abrir tu bolsa de compras"
      hitSlop={{ top: 20, bottom: 20 }}
      style={styles.button}
      onPress={openBag}
    >
      {isEmptying ? (
        <ActivityIndicator size={5} />
      ) : (
        <View>
          <Bag width={20} height={20} color={Colors.TEXT_BLACK_500} />
          {pieces > 0 && (
            <View style={styles.count} testID="itemCartCount">
              <Badge number={pieces} style={styles.circle} />
            </View>
          )}
        </View>
      )}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    minWidth: 40,
    minHeight: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { position: 'absolute', left: 10, bottom: 8 },
  circle: { minWidth: 15, height: 15, paddingHorizontal: 2 },
});
