/*
 * Fills the order list when there is nothing to show: a heading that depends on whether she was
 * searching, and a button that shares her store's address. The store's id comes from Redux, is
 * turned into an address and handed to shareLink, whose outcome decides whether an alert appears.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Bag } from '@/assets/icons/Bag';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { showAlert } from '@/platform/dialog';
import { selectSociaStoreId } from '@/state/sociaStore/sociaStoreSelectors';
import { Colors } from '@/theme/colors';
import { getCustomStoreAddress } from '@/utils/formatting';
import { shareLink } from '@/utils/shareLink';

/** Where no client has ordered yet, or none that she looks for, she can share her store's link. */
export const OrdersEmptyComponent = ({ isSearching }: { isSearching: boolean }) => {
  const storeId = useSelector(selectSociaStoreId);
  const share = async () => {
    // Without a store id the && stops before an address is made or shareLink is called, and
    // isShared is false. A false outcome of shareLink ends the same way, so both lead to the one
    // alert below.
    const isShared = storeId !== undefined && (await shareLink(getCustomStoreAddress(storeId)));
    if (!isShared) showAlert({ title: 'Ocurrió un error', message: '' });
  };
  return (
    <View style={styles.message}>
      <Bag width={40} height={40} color={Colors.BRAND_PINK_500} />
      <Text category="t2" role="heading" style={styles.text}>
        {isSearching
          ? 'No se encontraron coincidencias'
          : 'Aún no has recibido órdenes de clientes'}
      </Text>
      <Touchable role="button" onPress={() => void share()}>
        <Text category="b2" style={styles.text}>
          <Text category="b2" style={styles.link}>
            Comparte el enlace de tu Tienda personalizada{' '}
          </Text>
          para que tus clientes te envíen sus órdenes.
        </Text>
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  message: { alignItems: 'center', gap: 12, paddingVertical: 32, paddingHorizontal: 16 },
  text: { maxWidth: 320, textAlign: 'center' },
  link: { color: Colors.BRAND_BLUE_500, textDecorationLine: 'underline' },
});
