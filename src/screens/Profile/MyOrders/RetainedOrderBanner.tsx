import { StyleSheet } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { CUSTOMER_SERVICE_PHONE } from '@/config/buildSettings';
import { Colors } from '@/theme/colors';
import { callPhoneNumber } from '@/utils/links';

/** The shop needs to speak with her before it can send an order. */
export const RetainedOrderBanner = () => (
  <Touchable
    role="button"
    style={styles.band}
    onPress={() => void callPhoneNumber(CUSTOMER_SERVICE_PHONE)}
  >
    <Text category="b2" style={styles.text}>
      Uno de tus pedidos ha sido retenido, por favor comunícate con nosotros al{' '}
      <Text category="b2" style={[styles.text, styles.phone]}>
        {CUSTOMER_SERVICE_PHONE}
      </Text>
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  band: { padding: 16, backgroundColor: Colors.BRAND_RED_600 },
  text: { color: Colors.WHITE },
  phone: { textDecorationLine: 'underline' },
});
