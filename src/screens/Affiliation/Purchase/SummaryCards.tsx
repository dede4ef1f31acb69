import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShieldCheck } from '@/assets/icons/ShieldCheck';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import type { CustomerAddress } from '@/domain/customer';
import { getFormAddressFromCustomerAddress } from '@/domain/deliveryAddresses';
import type { SelectedDelivery } from '@/domain/deliveryMethods';
import { Colors } from '@/theme/colors';
import { getFormattedAddress } from '@/utils/formatting';

// What goes with her purchase, to be looked over before she pays.

interface CheckoutPersonalDataProps {
  fullName: string;
  email: string;
  /** 2001-06-30 */
  dob?: string;
  /** Ten digits. */
  mobileTelephone: string;
  /** She has just proven that the number is hers. */
  isVerified: boolean;
  showUpdatePhoneModal: () => void;
}

export const CheckoutPersonalData = ({
  fullName,
  email,
  dob,
  mobileTelephone,
  isVerified,
  showUpdatePhoneModal,
}: CheckoutPersonalDataProps) => (
  <Card title="Datos personales">
    <Datum label="Nombre" value={fullName} />
    {email !== '' && <Datum label="Correo electrónico" value={email} />}
    {dob && <Datum label="Fecha de nacimiento" value={dob} />}
    <View style={styles.row}>
      <Datum label="Teléfono" value={mobileTelephone} />
      <View style={styles.side}>
        {isVerified && (
          <View style={styles.badge}>
            <ShieldCheck width={15} height={15} color={Colors.BRAND_GREEN_700} />
            <Text category="b13" style={styles.verified}>
              Verificado
            </Text>
          </View>
        )}
        <LinkButton label="Editar teléfono" onPress={showUpdatePhoneModal} />
      </View>
    </View>
  </Card>
);

interface CheckoutDeliveryAddressProps {
  address: CustomerAddress;
  /** The order is on its way to this one, or being priced for it. */
  disabled: boolean;
  toggleUpdateAddressVisible: () => void;
}

export const CheckoutDeliveryAddress = ({
  address,
  disabled,
  toggleUpdateAddressVisible,
}: CheckoutDeliveryAddressProps) => {
  const values = getFormAddressFromCustomerAddress(address);
  return (
    <Card
      title="Dirección de envíos"
      action={
        <LinkButton
          label="Editar dirección"
          disabled={disabled}
          onPress={toggleUpdateAddressVisible}
        />
      }
    >
      <Text category="b2" style={styles.quiet}>
        {getFormattedAddress({
          street: values.street,
          externalNumber: values.external_number,
          internalNumber: values.internal_number,
          colony: values.colony?.name,
          municipality: values.municipality.name || values.city,
          state: values.state.name,
          zipCode: values.zip_code,
        })}
      </Text>
    </Card>
  );
};

export const DeliveryMethod = ({ delivery }: { delivery: SelectedDelivery | null }) => (
  <Card title="Método de envío">
    <Text category="b1">Mensajeria</Text>
    {delivery?.maximumDays && <Text category="b2">{`Llega ${getDeliveryDays(delivery)}`}</Text>}
  </Card>
);

export const getDeliveryDays = ({ minimumDays, maximumDays }: SelectedDelivery): string =>
  `entre ${minimumDays} a ${maximumDays} días`;

interface CardProps {
  title: string;
  action?: ReactNode;
  children: ReactNode;
}

const Card = ({ title, action, children }: CardProps) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <Text category="t2" role="heading">
        {title}
      </Text>
      {action}
    </View>
    {children}
  </View>
);

const Datum = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.datum}>
    <Text category="b12" style={styles.quiet}>
      {label}
    </Text>
    <Text category="b2">{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: 12,
    paddingBottom: 16,
    borderBottomWidth: 1,
    borderBottomColor: Colors.GRAY_300,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  datum: { flexShrink: 1 },
  side: { alignItems: 'flex-end', gap: 4 },
  badge: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  verified: { color: Colors.BRAND_GREEN_700 },
  quiet: { color: Colors.GRAY_800 },
});
