import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Bag } from '@/assets/icons/Bag';
import { ActivityIndicator } from '@/components/ActivityIndicator/ActivityIndicator';
import { Badge } from '@/components/Badge/Badge';
import { Routes } from '@/routes/routes';
import {
  getCartTotalItemsFromQty,
  selectRemovingAllCartItemsStatus,
} from '@/state/cart/cartSelectors';
import { Status } from '@/state/status';
import { Colors } from '@/theme/colors';

interface BagButtonProps {
  navigation: { navigate: (flow: 'CheckoutFlow', at: { screen: 'CartList' }) => void };
}

export const BagButton = ({ navigation }: BagButtonProps) => {
  const pieces = useSelector(getCartTotalItemsFromQty);
  const isEmptying = useSelector(selectRemovingAllCartItemsStatus) === Status.LOADING;
  return (
    <Pressable
      role="button"
      aria-label="Carrito"
      accessibilityHint="Presiona 2 veces para abrir tu bolsa de compras"
      hitSlop={20}
      onPress={() => navigation.navigate(Routes.CheckoutFlow, { screen: Routes.CartList })}
    >
      {isEmptying ? (
        <ActivityIndicator size={5} />
      ) : (
        <>
          <Bag width={20} height={20} color={Colors.TEXT_BLACK_500} />
          {pieces > 0 && (
            <View style={styles.count} testID="itemCartCount">
              <Badge number={pieces} style={styles.circle} />
            </View>
          )}
        </>
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  count: { position: 'absolute', left: 10, bottom: 8 },
  circle: { minWidth: 15, height: 15, paddingHorizontal: 2 },
});
