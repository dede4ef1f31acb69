import { StyleSheet, View } from 'react-native';
import { Bag } from '@/assets/icons/Bag';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { useSpoken } from '@/components/kit/Text/useSpoken';
import { openInShop } from '@/routes/places';
import { Colors } from '@/theme/colors';
import { column } from '@/theme/surfaces';
import { leaveForShop } from '@/utils/useHeldPage';

const TITLE = 'Tu bolsa de compras está vacía';

/** An empty bag leads back to the shop. A coupon that a link has brought waits for a filled one. */
export const EmptyCart = ({ coupon }: { coupon?: string }) => {
  useSpoken(TITLE, true);
  return (
    <View style={styles.page}>
      <View style={styles.circle}>
        <Bag width={28} height={32} />
      </View>
      <Text category="t1" role="heading" style={styles.text}>
        {TITLE}
      </Text>
      <Text category="b3" style={styles.text}>
        Parece que aún no has agregado ningún producto a tu bolsa
      </Text>
      {coupon && (
        <Text category="b3" style={styles.text}>
          Guardamos tu cupón {coupon} para cuando la llenes.
        </Text>
      )}
      <Button
        size="large"
        testID="goToProductsButtonID"
        onPress={() => leaveForShop(() => openInShop('Home', 'Home'))}
      >
        Empezar a comprar
      </Button>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { ...column, flex: 1, justifyContent: 'center', gap: 16, padding: 24 },
  circle: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 72,
    height: 72,
    borderRadius: 36,
    backgroundColor: Colors.GRAY_200,
  },
  text: { textAlign: 'center' },
});
