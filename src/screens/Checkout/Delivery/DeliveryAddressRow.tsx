import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import type { CustomerAddress } from '@/domain/customer';
import { formatDeliveryEstimates } from '@/domain/delivery';
import { type AddressEstimate, tellAddress, tellRecipient } from '@/domain/deliveryAddresses';
import { Colors } from '@/theme/colors';
import { removeCountryNumber } from '@/utils/phoneNumbers';

interface DeliveryAddressRowProps {
  address: CustomerAddress;
  estimate?: AddressEstimate;
  /** No order can go there, so none has a date. */
  isOutOfReach: boolean;
  isSelected: boolean;
  isFavorite: boolean;
}

export const DeliveryAddressRow = ({
  address,
  estimate,
  isOutOfReach,
  isSelected,
  isFavorite,
}: DeliveryAddressRowProps) => (
  <View style={styles.row}>
    <Text category="b4" style={isOutOfReach && styles.unusable}>
      {tellRecipient(address)}
    </Text>
    {/* Clients who share a name are told apart by it. */}
    {address.contact_id !== undefined && Boolean(address.mobile_telephone) && (
      <Text category="b5" style={isOutOfReach ? styles.unusable : styles.address}>
        {removeCountryNumber(address.mobile_telephone)}
      </Text>
    )}
    {isFavorite && (
      <Text category="b13" style={styles.favorite}>
        Dirección preferida
      </Text>
    )}
    <Text category="b5" style={isOutOfReach ? styles.unusable : styles.address}>
      {tellAddress(address)}
    </Text>
    {/* It keeps its place, so that a row is as high chosen as not. */}
    {!isOutOfReach && (
      <Text
        category="b11"
        aria-hidden={!isSelected}
        style={[styles.estimate, !isSelected && styles.hidden]}
      >
        {formatDeliveryEstimates({ estimate })}
      </Text>
    )}
  </View>
);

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
  unusable: { color: Colors.GRAY_600 },
  estimate: { color: Colors.BRAND_GREEN_700 },
  hidden: { opacity: 0 },
});
