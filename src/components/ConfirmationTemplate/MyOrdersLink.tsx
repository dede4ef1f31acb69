import { StyleSheet } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { openFlow, returnToShop } from '@/routes/places';
import { Colors } from '@/theme/colors';

/** The purchase is over: the shop lies below her orders, not its confirmation. */
export const goToOrders = () => {
  returnToShop();
  openFlow('Profile', { screen: 'MyOrders', initial: false });
};

/** Within a text. */
export const MyOrdersLink = () => (
  <Text category="b5" role="link" style={styles.link} onPress={goToOrders}>
    Mis pedidos
  </Text>
);

const styles = StyleSheet.create({
  link: { color: Colors.BRAND_BLUE_500, textDecorationLine: 'underline' },
});
