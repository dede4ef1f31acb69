import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Barcode } from '@/components/kit/Barcode/Barcode';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { CUSTOMER_SERVICE_PHONE, WEB_URL } from '@/config/buildSettings';
import { type AffiliationInformation, toDay } from '@/domain/customer';
import { getUserSelector, selectAffiliationInfo } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { formatStringDate } from '@/utils/dates';
import { callPhoneNumber } from '@/utils/links';
import { card } from './card';

export const CardBack = () => {
  const { user } = useSelector(getUserSelector);
  const validity = tellValidity(useSelector(selectAffiliationInfo));
  const { firstname, lastname } = user.customerData;
  const customerId = String(user.customerId);
  const name = [firstname, lastname].map((part) => part?.toUpperCase() ?? '').join(' ');
  return (
    <View style={[card, styles.back]}>
      <Barcode value={customerId} />
      <Text category="b4" style={styles.name}>
        {name}
      </Text>
      {Boolean(validity) && <Text category="b5">{validity}</Text>}
      <Divider style={styles.half} />
      <View style={styles.contact}>
        <LinkButton
          label={CUSTOMER_SERVICE_PHONE}
          category="b12"
          onPress={() => void callPhoneNumber(CUSTOMER_SERVICE_PHONE)}
        />
        <Text category="b12">{`  ${WEB_URL}`}</Text>
      </View>
      <Text category="b12" style={styles.note}>
        La presente tarjeta es de afiliación no es de crédito, es intransferible.
      </Text>
      <Divider style={styles.whole} />
      <View style={styles.foot}>
        <Text category="b12">SOCIO: {customerId}</Text>
        <Text category="b12">TITULAR</Text>
      </View>
    </View>
  );
};

/** Until when she can buy as a member; nothing when nobody knows. */
const tellValidity = (information: AffiliationInformation | null | undefined): string => {
  const status = information?.affiliation_status;
  if (information?.socia && status?.employee) return 'Vigencia de empleado';
  const day = toDay(status?.consolidated_affiliation_end_date);
  return day ? `Vigencia hasta ${formatStringDate(day, 'yyyy-MM-dd')}` : '';
};

const styles = StyleSheet.create({
  back: {
    alignItems: 'center',
    gap: 6,
    padding: 16,
    borderWidth: 1,
    borderColor: Colors.GRAY_500,
    backgroundColor: Colors.WHITE,
  },
  half: { width: '50%', marginVertical: 4 },
  whole: { alignSelf: 'stretch', marginVertical: 4 },
  contact: { flexDirection: 'row', alignItems: 'center' },
  name: { textAlign: 'center' },
  note: { textAlign: 'center', color: Colors.GRAY_800 },
  foot: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
});
