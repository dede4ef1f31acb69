import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Card } from '@/assets/icons/Card';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Message } from '@/components/kit/Message/Message';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { TextLink } from '@/components/kit/TextLink/TextLink';
import { openFlow } from '@/routes/places';
import { CreditDetailLinks } from '@/screens/Credit/CreditDetailLinks';
import { CreditDivider } from '@/screens/Credit/CreditDivider';
import { getFinavelInformation, requestCreditIncrease } from '@/state/finavel/finavelOperations';
import { selectFinavelSummaryState } from '@/state/finavel/finavelSelectors';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { formatPrice } from '@/utils/formatting';
import { askToGoOn } from '@/utils/questions';
import { Status } from '@/utils/status';
import { useAppReturn } from '@/utils/useAppReturn';
import { AvailableCreditBar } from './AvailableCreditBar';
import { CreditLineInfo, type CreditLineInfoProps } from './CreditLineInfo';
import { CreditUnavailableMessage } from './CreditUnavailableMessage';
import { NextPaymentsSection } from './NextPaymentsSection';

/** What a member may still spend on credit, what she owes, and by when. */
export const FinavelScreen = () => {
  const dispatch = useDispatch<AppDispatch>();
  const isLogged = useSelector(selectIsLoggedUser);
  const { status, availability, maxCredit } = useSelector(selectFinavelSummaryState);
  const [loadingRequest, setLoadingRequest] = useState(false);

  useEffect(() => {
    if (isLogged) void dispatch(getFinavelInformation());
  }, [dispatch, isLogged]);
  // She may come back from paying, and looks here whether it counts.
  useAppReturn(() => isLogged && dispatch(getFinavelInformation({ isTold: false })));

  // A link leads here as well.
  if (!isLogged) {
    return (
      <Screen contentStyle={styles.waiting}>
        <Message
          icon={<Card width={56} height={56} color={Colors.BRAND_GREEN_700} />}
          title="Inicia sesión para ver tu crédito"
          action="Iniciar sesión"
          onPress={() => openFlow('Login')}
        />
      </Screen>
    );
  }
  // What home has loaded, or loads meanwhile, doesn't take away what she reads.
  const hasNoCredit = availability?.disponibilidad === false;
  const isThere = hasNoCredit || maxCredit !== undefined;
  if (!isThere && (status === Status.LOADING || status === Status.IDLE)) {
    return (
      <Screen testID="loadingSummaryID" contentStyle={styles.waiting}>
        <ActivityIndicator />
      </Screen>
    );
  }
  if (hasNoCredit) {
    return (
      <Screen>
        <CreditUnavailableMessage
          messages={availability.texto ?? []}
          value={availability.importe}
        />
      </Screen>
    );
  }

  const requestIncrease = async () => {
    // Nobody can take it back.
    const isSure = await askToGoOn({
      title: '¿Solicitar un incremento?',
      message: 'Pediremos a Finavel que aumente tu línea de crédito.',
      no: 'Cancelar',
      yes: 'Solicitar',
    });
    if (!isSure) return;
    setLoadingRequest(true);
    await dispatch(requestCreditIncrease());
    setLoadingRequest(false);
  };
  return <CreditSummary loadingRequest={loadingRequest} onPressApplyCredit={requestIncrease} />;
};

type CreditSummaryProps = Pick<CreditLineInfoProps, 'loadingRequest' | 'onPressApplyCredit'>;

const CreditSummary = (increase: CreditSummaryProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const summary = useSelector(selectFinavelSummaryState);
  const { availableCredit, maxCredit } = summary;
  return (
    <Screen>
      {summary.status === Status.FAILED && (
        <AlertContainer
          type="gray"
          style={styles.failure}
          message={
            <Text>
              No pudimos actualizar tu crédito.{' '}
              <TextLink
                role="button"
                label="Intentar de nuevo"
                category="b11"
                onPress={() => void dispatch(getFinavelInformation())}
              />
            </Text>
          }
        />
      )}
      <View style={styles.available}>
        <View accessible>
          <Text category="b5">Crédito disponible</Text>
          <Text category="t1" style={styles.amount}>
            {formatPrice(availableCredit || undefined, true)}
          </Text>
        </View>
        <AvailableCreditBar availableValue={availableCredit ?? 0} maxValue={maxCredit ?? 0} />
      </View>
      <CreditLineInfo
        maxCredit={maxCredit}
        balance={summary.balance}
        lineState={summary.lineState}
        paymentDate={summary.paymentDate}
        {...increase}
      />
      <CreditDivider />
      <NextPaymentsSection
        totalMinimum={summary.totalMinimalPayment}
        totalToSettle={summary.totalToSettle}
        totalToPay={summary.totalToPay}
      />
      <CreditDivider />
      <CreditDetailLinks />
    </Screen>
  );
};

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', justifyContent: 'center' },
  failure: { marginBottom: 16 },
  available: { ...panel, gap: 12, marginBottom: 16, backgroundColor: Colors.BRAND_GREEN_200 },
  amount: { fontVariant: ['tabular-nums'], color: Colors.BRAND_GREEN_700 },
});
