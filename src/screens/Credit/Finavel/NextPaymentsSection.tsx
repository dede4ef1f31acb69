import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { CreditState } from '@/domain/credit';
import { Routes } from '@/routes/routes';
import { CreditRow } from '@/screens/Credit/CreditRow';
import { useCreditNavigation } from '@/screens/Credit/useCreditNavigation';
import { recallPaymentReference } from '@/state/finavel/finavelOperations';
import type { AppDispatch } from '@/state/store';
import { formatPrice } from '@/utils/formatting';

interface NextPaymentsSectionProps {
  totalMinimum?: number;
  totalToSettle?: number;
  totalToPay?: number;
}

/** What she owes, and the way to pay it. */
export const NextPaymentsSection = ({
  totalMinimum,
  totalToSettle,
  totalToPay,
}: NextPaymentsSectionProps) => {
  const navigation = useCreditNavigation();
  const dispatch = useDispatch<AppDispatch>();
  const [hasReference, setHasReference] = useState(false);
  useEffect(() => void dispatch(recallPaymentReference()).then(setHasReference), [dispatch]);
  // At the till, where there may be no signal, she still needs the codes that she has got today.
  const isUseful = totalMinimum == null ? hasReference : Number(totalMinimum) > 0;
  return (
    <View>
      <Text category="t2" role="heading" style={styles.title}>
        Próximos pagos
      </Text>
      <CreditRow isMain label="Total de pagos mínimos" value={formatPrice(totalMinimum, true)} />
      <CreditRow label="Total para liquidar" value={formatPrice(totalToSettle, true)} />
      {totalToPay != null && (
        <CreditRow label="Saldo total" value={formatPrice(totalToPay, true)} />
      )}
      <Button
        size="large"
        disabled={!isUseful}
        style={styles.button}
        onPress={() => navigation.navigate(Routes.FinavelPaymentReference)}
      >
        Generar referencia de pago
      </Button>
      <LinkButton
        label="Ver detalle de próximos pagos"
        category="b14"
        style={styles.link}
        onPress={() =>
          navigation.navigate(Routes.FinavelDetails, { state: CreditState.NEXT_PAYMENTS })
        }
      />
    </View>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  button: { marginTop: 12 },
  link: { alignSelf: 'center', marginTop: 20 },
});
