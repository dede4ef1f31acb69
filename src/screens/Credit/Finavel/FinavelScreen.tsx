import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { TextLink } from '@/components/kit/TextLink/TextLink';
import { CreditDetailLinks } from '@/screens/Credit/CreditDetailLinks';
import { CreditDivider } from '@/screens/Credit/CreditDivider';
import { getFinavelInformation, requestCreditIncrease } from '@/state/finavel/finavelOperations';
import { selectFinavelSummaryState } from '@/state/finavel/finavelSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { FLOATING_HEIGHT_WITHOUT_TABS } from '@/utils/floatingRoom';
import { formatPrice } from '@/utils/formatting';
import { Status } from '@/utils/status';
import { AvailableCreditBar } from './AvailableCreditBar';
import { CreditLineInfo } from './CreditLineInfo';
import { CreditUnavailableMessage } from './CreditUnavailableMessage';
import { NextPaymentsSection } from './NextPaymentsSection';

/** What a member may still spend on credit, what she owes, and by when. */
export const FinavelScreen = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { status, availability } = useSelector(selectFinavelSummaryState);

  // Before the first draw, which would show what home has loaded and then take it away.
  useLayoutEffect(() => void dispatch(getFinavelInformation()), [dispatch]);

  if (status === Status.LOADING) {
    return (
      <Screen testID="loadingSummaryID" contentStyle={styles.waiting}>
        <ActivityIndicator />
      </Screen>
    );
  }
  if (availability?.disponibilidad === false) {
    return (
      <Screen>
        <CreditUnavailableMessage messages={availability.texto} value={availability.importe} />
      </Screen>
    );
  }
  return <CreditSummary />;
};

const CreditSummary = () => {
  const dispatch = useDispatch<AppDispatch>();
  const summary = useSelector(selectFinavelSummaryState);
  const [loadingRequest, setLoadingRequest] = useState(false);
  const { availableCredit, maxCredit } = summary;

  const requestIncrease = async () => {
    setLoadingRequest(true);
    await dispatch(requestCreditIncrease());
    setLoadingRequest(false);
  };

  return (
    <Screen contentStyle={styles.content}>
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
        loadingRequest={loadingRequest}
        onPressApplyCredit={requestIncrease}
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
  content: { paddingBottom: FLOATING_HEIGHT_WITHOUT_TABS },
  failure: { marginBottom: 16 },
  available: { ...panel, gap: 12, marginBottom: 16, backgroundColor: Colors.BRAND_GREEN_200 },
  amount: { fontVariant: ['tabular-nums'], color: Colors.BRAND_GREEN_700 },
});
