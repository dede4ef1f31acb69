import { StyleSheet, View } from 'react-native';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import type { CustomerAddress } from '@/domain/customer';
import { getAddressValuesFromCustomAttributes } from '@/domain/deliveryAddresses';
import { Colors } from '@/theme/colors';
import { getFormattedAddress, getFormattedState } from '@/utils/formatting';

interface ShippingAddressCardProps {
  address: CustomerAddress;
  isLastItem?: boolean;
  editAddress: () => void;
}

/** One of the addresses in a list, and the way to change it. */
export const ShippingAddressCard = ({
  address,
  isLastItem = false,
  editAddress,
}: ShippingAddressCardProps) => {
  const { external_number, internal_number, colony } =
    getAddressValuesFromCustomAttributes(address);
  return (
    <View style={[styles.card, !isLastItem && styles.ruled]}>
      <View style={styles.address}>
        <Text category="b2">
          {getFormattedAddress({
            street: address.street[0] ?? '',
            externalNumber: external_number,
            internalNumber: internal_number,
            colony,
          })}
        </Text>
        <Text category="b12" style={styles.quiet}>
          {getFormattedState(address.region.region)}
        </Text>
        {address.default_shipping && <Badge text="Dirección por defecto" />}
        {address.default_billing && <Badge text="Dirección de facturación" />}
      </View>
      <LinkButton label="Editar" testID="addressEditPressID" onPress={editAddress} />
    </View>
  );
};

const Badge = ({ text }: { text: string }) => (
  <Text category="b13" style={styles.badge}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, paddingVertical: 16 },
  ruled: { borderBottomWidth: 1, borderBottomColor: Colors.GRAY_400 },
  address: { flex: 1, gap: 4 },
  quiet: { color: Colors.GRAY_800 },
  badge: {
    alignSelf: 'flex-start',
    marginTop: 4,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: Colors.GRAY_300,
  },
});
