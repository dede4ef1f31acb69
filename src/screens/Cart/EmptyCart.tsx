import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Bag } from '@/assets/icons/Bag';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { useSpoken } from '@/components/kit/Text/useSpoken';
import { openInShop } from '@/routes/places';
import { isBagComingBack } from '@/state/payment/unpaidBag';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { column } from '@/theme/surfaces';

const EMPTY = {
  title: 'Tu bolsa de compras está vacía',
  text: 'Parece que aún no has agregado ningún producto a tu bolsa',
};
const COMING_BACK = {
  title: 'Estamos actualizando tu bolsa',
  // The shop may not have heard of her payment yet.
  text: 'Si no pagaste tu pedido, tus productos vuelven en un momento.',
};

const LOOK_MS = 3000;

/** An empty bag leads back to the shop. A coupon that a link has brought waits for a filled one. */
export const EmptyCart = ({ coupon }: { coupon?: string }) => {
  const dispatch = useDispatch<AppDispatch>();
  const [told, setTold] = useState<typeof EMPTY>();
  useEffect(() => {
    const look = async () => setTold((await dispatch(isBagComingBack())) ? COMING_BACK : EMPTY);
    void look();
    // If she has paid after all, it stays empty.
    const timer = setInterval(() => void look(), LOOK_MS);
    return () => clearInterval(timer);
  }, [dispatch]);
  useSpoken(told?.title ?? '', true);
  if (!told) return null;
  return (
    <View style={styles.page}>
      <View style={styles.circle}>
        <Bag width={28} height={32} />
      </View>
      <Text category="t1" role="heading" style={styles.text}>
        {told.title}
      </Text>
      <Text category="b3" style={styles.text}>
        {told.text}
      </Text>
      {coupon && (
        <Text category="b3" style={styles.text}>
          Guardamos tu cupón {coupon} para cuando la llenes, mientras siga vigente.
        </Text>
      )}
      <Button size="large" testID="goToProductsButtonID" onPress={() => openInShop('Home', 'Home')}>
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
