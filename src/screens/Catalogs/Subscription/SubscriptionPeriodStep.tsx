import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Radio } from '@/components/kit/Radio/Radio';
import { Screen } from '@/components/kit/Screen/Screen';
import { StepButtons } from '@/components/kit/StepButtons/StepButtons';
import { Text } from '@/components/kit/Text/Text';
import { SUBSCRIPTION_TYPES } from '@/domain/catalogs';
import { fullSubscriptionFilters } from '@/domain/subscriptionFilters';
import { fetchSubscriptionPeriods } from '@/state/catalogs/catalogsOperations';
import {
  selectSelectedSubscriptionPeriod,
  selectSubscriptionPeriods,
  selectSubscriptionPeriodsStatus,
} from '@/state/catalogs/catalogsSelectors';
import { updateSubscriptionPeriod } from '@/state/catalogs/catalogsSlice';
import type { AppDispatch } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { formatPrice } from '@/utils/formatting';
import { type ChoiceStepProps, useBagSubscriptions } from './useBagSubscriptions';

/** For how long she wants all catalogs. */
export const SubscriptionPeriodStep = ({ onContinue, onGoBack }: ChoiceStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isMember = useSelector(selectUserIsSocia);
  const periods = useSelector(selectSubscriptionPeriods);
  const status = useSelector(selectSubscriptionPeriodsStatus);
  const chosen = useSelector(selectSelectedSubscriptionPeriod);
  const { isBusy, proceed } = useBagSubscriptions(onContinue);
  const load = () =>
    void dispatch(
      fetchSubscriptionPeriods(fullSubscriptionFilters, SUBSCRIPTION_TYPES.SUBSCRIPTION_FULL),
    );

  useEffect(() => {
    void dispatch(
      fetchSubscriptionPeriods(fullSubscriptionFilters, SUBSCRIPTION_TYPES.SUBSCRIPTION_FULL),
    );
  }, [dispatch]);

  return (
    <Screen
      contentStyle={styles.content}
      footer={
        <StepButtons
          onGoBack={onGoBack}
          disabled={!chosen}
          isLoading={isBusy}
          onContinue={() => chosen && void proceed([chosen])}
        />
      }
    >
      <Text category="t1" role="heading">
        Selecciona la duración de tu suscripción todo incluido
      </Text>
      <Text category="b3">
        Podrás personalizar todos los catálogos digitales vigentes en el periodo que elijas
      </Text>
      <Loadable
        status={status}
        data={periods}
        onRetry={load}
        failure="No pudimos cargar las suscripciones"
      >
        {(all) => (
          <View role="radiogroup" aria-label="Duración" style={styles.periods}>
            {all.map((period) => {
              const { name, price_member, price_customer } = period._source;
              const isChosen = period._id === chosen?._id;
              return (
                <Radio
                  key={period._id}
                  checked={isChosen}
                  disabled={isBusy}
                  framed
                  onPress={() => dispatch(updateSubscriptionPeriod(period))}
                >
                  <Text category="b5" style={styles.name}>
                    {name}
                  </Text>
                  <Text category="b4">{formatPrice(isMember ? price_member : price_customer)}</Text>
                </Radio>
              );
            })}
          </View>
        )}
      </Loadable>
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16 },
  periods: { gap: 12 },
  name: { flex: 1, marginHorizontal: 12 },
});
