import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { remoteConfigs } from '@/config/remoteConfig';
import type { CustomerAddress } from '@/domain/customer';
import { formatDeliveryEstimates } from '@/domain/delivery';
import {
  type AddressEstimate,
  getAddressValuesFromCustomAttributes,
} from '@/domain/deliveryAddresses';
import { Colors } from '@/theme/colors';
import { getFormattedAddress } from '@/utils/formatting';
import { useRemoteValue } from '@/utils/remoteValue';

interface DeliveryAddressRowProps {
  address: CustomerAddress;
  estimate: AddressEstimate;
  isSelected: boolean;
  isFavorite: boolean;
}

export const DeliveryAddressRow = ({
  address,
  estimate,
  isSelected,
  isFavorite,
}: DeliveryAddressRowProps) => {
  const warning = useRemoteValue(remoteConfigs.checkoutWarning);
  const { external_number, internal_number, colony, municipality } =
    getAddressValuesFromCustomAttributes(address);
  return (
    <View style={styles.row}>
      <Text category="b4">{`${address.firstname} ${address.lastname}`}</Text>
      {isFavorite && (
        <Text category="b13" style={styles.favorite}>
          Dirección preferida
        </Text>
      )}
      <Text category="b5" style={styles.address}>
        {getFormattedAddress({
          street: address.street[0] ?? '',
          externalNumber: external_number,
          internalNumber: internal_number,
          colony,
          municipality,
          state: address.region.region,
        })}
      </Text>
      {isSelected && (
        <Text category="b11" style={styles.estimate}>
          {formatDeliveryEstimates({ estimate })}
        </Text>
      )}
      {isSelected && warning?.show && Boolean(warning.text) && (
        <Text category="b11" style={styles.warning}>
          {warning.text}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flex: 1, gap: 4, marginLeft: 12 },
  favorite: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: Colors.GRAY_300,
  },
  address: { color: Colors.GRAY_800 },
  estimate: { color: Colors.BRAND_GREEN_700 },
  warning: { fontWeight: 'bold', color: Colors.BRAND_RED_600 },
});
