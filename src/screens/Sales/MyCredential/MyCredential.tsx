import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { QrCode } from '@/components/kit/QrCode/QrCode';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { CardBack } from './CardBack';
import { CardFront } from './CardFront';
import { GiftBanner } from './GiftBanner';

/** What a member shows in a store to buy at her price. */
export const MyCredential = () => {
  const customerId = String(useSelector(selectUserCustomerId));
  return (
    <Screen contentStyle={styles.content}>
      <GiftBanner />
      <Text category="b2" style={styles.text}>
        Consulta aquí tu credencial para presentarla en tienda.
      </Text>
      <Text category="b4" style={styles.text}>
        Número de afiliación Corvessa: {customerId}
      </Text>
      <QrCode value={customerId} />
      <CardFront />
      <CardBack />
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16 },
  text: { textAlign: 'center' },
});
