import { Text } from '@/components/kit/Text/Text';
import { remoteConfigs } from '@/config/remoteConfig';
import { Colors } from '@/theme/colors';
import { useRemoteValue } from '@/utils/remoteValue';

/** What the shop has to say about deliveries these days. */
export const CheckoutWarning = () => {
  const warning = useRemoteValue(remoteConfigs.checkoutWarning);
  if (!warning?.show || !warning.text) return null;
  return (
    <Text category="b11" style={{ fontWeight: 'bold', color: Colors.BRAND_RED_600 }}>
      {warning.text}
    </Text>
  );
};
