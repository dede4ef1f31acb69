import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Button } from '@/components/kit/Button/Button';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import {
  type CreditPaymentChoices,
  choiceFor,
  isMistyped,
  isOverdue,
  mustPayOverdueFirst,
  toPaymentPromise,
} from '@/domain/creditPayment';
import { CreditDetailLinks } from '@/screens/Credit/CreditDetailLinks';
import { CreditDivider } from '@/screens/Credit/CreditDivider';
import {
  createPaymentReferenceThunk,
  getUserCreditsInformation,
} from '@/state/finavel/finavelOperations';
import { selectUserCredits } from '@/state/finavel/finavelSelectors';
import { findLastDay } from '@/state/finavel/rememberReference';
import type { AppDispatch } from '@/state/store';
import { formatPrice } from '@/utils/formatting';
import { useSheet } from '@/utils/useSheet';
import { CreditPaymentOption } from './CreditPaymentOption';
import { QuestionSheet } from './QuestionSheet';

/** What she will pay on each of her credits. */
export const PaymentAmountSelection = ({ onNext }: { onNext: () => void }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { credits, status, isLoading } = useSelector(selectUserCredits);
  const [choices, setChoices] = useState<CreditPaymentChoices>({});
  const warning = useSheet();
  const [isInTime, setInTime] = useState(true);

  const all = credits.data ?? [];
  const isLocked = mustPayOverdueFirst(all, choices);
  const { lines, total } = toPaymentPromise(all, choices);
  const isWrong = all.some((credit) => isMistyped(credit, choiceFor(all, choices, credit)));

  const warn = () => {
    setInTime(findLastDay() !== undefined);
    warning.open();
  };

  const generate = () => {
    warning.close();
    void dispatch(createPaymentReferenceThunk(lines, total));
    onNext();
  };

  return (
    <Screen
      footer={
        <View style={styles.footer}>
          <Text category="b4" style={styles.total}>
            Total a pagar: {formatPrice(total)}
          </Text>
          <Button size="large" disabled={isLoading || total === 0 || isWrong} onPress={warn}>
            Generar referencia de pago
          </Button>
        </View>
      }
    >
      <Text category="b3" style={styles.lead}>
        Selecciona el tipo de pago que realizarás para cada uno de tus créditos activos
      </Text>
      {isLocked && !isLoading && all.some((credit) => !isOverdue(credit)) && (
        <AlertContainer
          type="warning"
          style={styles.hint}
          message="Cubre primero el pago mínimo de tus créditos con retraso para elegir los demás."
        />
      )}
      {isLoading ? (
        <View style={styles.waiting}>
          <ActivityIndicator />
        </View>
      ) : (
        <Loadable
          status={status}
          data={all}
          failure="No pudimos cargar tus créditos"
          onRetry={() => void dispatch(getUserCreditsInformation())}
          empty={<Text category="b2">No tienes créditos activos.</Text>}
        >
          {() =>
            all.map((credit, index) => (
              <CreditPaymentOption
                key={credit.id_credito}
                credit={credit}
                choice={choiceFor(all, choices, credit)}
                disabled={isLocked && !isOverdue(credit)}
                divider={index < all.length - 1}
                onChoose={(choice) =>
                  setChoices((before) => ({ ...before, [credit.id_credito]: choice }))
                }
              />
            ))
          }
        </Loadable>
      )}
      <CreditDivider />
      <CreditDetailLinks />
      <QuestionSheet
        isVisible={warning.isOpen}
        title="Advertencia"
        text={
          isInTime
            ? 'Recuerde que la referencia de pago es válida hasta las 10pm del día de hoy.'
            : 'Ya pasó la hora límite de hoy (10pm) para pagar con una referencia. Te recomendamos generarla mañana.'
        }
        action="Generar"
        onClose={warning.close}
        onPress={generate}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({
  lead: { marginBottom: 12 },
  hint: { marginBottom: 12 },
  waiting: { minHeight: 200, alignItems: 'center', justifyContent: 'center' },
  footer: { gap: 12 },
  total: { fontVariant: ['tabular-nums'] },
});
