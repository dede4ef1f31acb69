import { StyleSheet, View } from 'react-native';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import type { OrderDetails } from '@/domain/orderHistory';
import { getDetailStripe } from '@/services/paymentsService';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { openLink } from '@/utils/links';
import { usePaymentAnswer } from './usePaymentAnswer';

const types: Record<string, string | undefined> = {
  OXXO: 'oxxo',
  DEBIT_CARD: 'Tarjeta de débito',
  CREDIT_CARD: 'Tarjeta de crédito',
};

interface StripePaymentDetailsProps {
  order: OrderDetails;
  reference: string;
  /** Off where the voucher can be opened beside it, and once there is nothing to pay with it. */
  showsVoucher: boolean;
  /** What she reads beside it. */
  voucherNote?: string;
}

/** With what a payment was made at its provider. */
export const StripePaymentDetails = ({
  order,
  reference,
  showsVoucher,
  voucherNote,
}: StripePaymentDetailsProps) => {
  const { type, brand, voucher_url } =
    usePaymentAnswer(getDetailStripe, order, reference)?.payment_method ?? {};
  const label = types[type?.toUpperCase() ?? ''];
  const isOxxo = label === types.OXXO;
  return (
    <View style={styles.card}>
      {label && <Text category="b5">Tipo: {label}</Text>}
      {brand && !isOxxo && <Text category="b5">Marca: {brand}</Text>}
      <Text category="b5" selectable style={styles.quiet}>
        Identificador de pago: {reference}
      </Text>
      {isOxxo && showsVoucher && voucher_url && (
        <>
          <Button appearance="outline" onPress={() => void openLink(voucher_url)}>
            Ver referencia de pago
          </Button>
          {voucherNote && <AlertContainer type="info" message={voucherNote} />}
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { ...panel, gap: 4 },
  quiet: { color: Colors.GRAY_800 },
});
