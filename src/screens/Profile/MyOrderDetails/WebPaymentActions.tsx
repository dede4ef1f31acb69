import { StyleSheet, View } from 'react-native';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Button } from '@/components/kit/Button/Button';
import type { OrderDetails } from '@/domain/orderHistory';
import { getMercadoPagoPaymentRef } from '@/services/paymentsService';
import { usePaymentAnswer } from './usePaymentAnswer';

export interface WebPaymentActionsProps {
  order: OrderDetails;
  /** At the provider; none while she hasn't chosen there how to pay. */
  reference?: string | null;
  /** What she reads beside a voucher. */
  voucherNote?: string;
  isPaying: boolean;
  onPay: () => void;
  onShowReference: (url: string) => void;
}

/** An order that waits for its payment at the web checkout can be paid there in another way. */
export const WebPaymentActions = ({
  order,
  reference,
  voucherNote,
  isPaying,
  onPay,
  onShowReference,
}: WebPaymentActionsProps) => {
  const url = usePaymentAnswer(getMercadoPagoPaymentRef, order, reference)?.external_resource_url;
  return (
    <>
      {url && voucherNote && <AlertContainer type="info" message={voucherNote} />}
      <View style={styles.row}>
        <Button
          appearance="outline"
          style={styles.button}
          disabled={!url}
          onPress={() => url && onShowReference(url)}
        >
          Ver referencia de pago
        </Button>
        <Button style={styles.button} isLoading={isPaying} onPress={onPay}>
          Cambiar método de pago
        </Button>
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
