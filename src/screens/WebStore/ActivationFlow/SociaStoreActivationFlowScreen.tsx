import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Screen } from '@/components/kit/Screen/Screen';
import { StepsHeader } from '@/components/kit/StepsHeader/StepsHeader';
import { holdBackKey } from '@/platform/backKey';
import { updateLocalEarningMargins } from '@/state/myMargins/myMarginsSlice';
import { useSavedMargins } from '@/state/myMargins/useMargins';
import { selectUnopenedStore } from '@/state/sociaStore/sociaStoreSelectors';
import { Status } from '@/utils/status';
import { EarningsPercentageStep } from './EarningsPercentageStep';
import { PersonalInformationStep } from './PersonalInformationStep';
import { StorePersonalizationStep } from './StorePersonalizationStep';

const stepsTitles = ['Información personal', 'Porcentaje de ganancia', 'Personaliza tu tienda'];

/** In three steps a member opens a web store of her own. Nothing is sent before the last one. */
export const SociaStoreActivationFlowScreen = () => {
  const [current, setCurrent] = useState(0);
  const marginsReading = useSavedMargins();
  const isFocused = useIsFocused();
  const dispatch = useDispatch();
  const entered = useSelector(selectUnopenedStore)?.margins;

  const takeUpMargins = useEffectEvent(() => {
    if (entered) dispatch(updateLocalEarningMargins(entered));
  });
  useEffect(() => {
    if (marginsReading.status === Status.SUCCESS) takeUpMargins();
  }, [marginsReading.status]);

  useEffect(() => {
    // Android's back key would throw away what she has entered.
    if (current > 0 && isFocused) return holdBackKey();
  }, [current, isFocused]);

  return (
    <Screen
      scrolls={false}
      header={
        <View style={styles.header}>
          <StepsHeader current={current} stepsTitles={stepsTitles} />
        </View>
      }
    >
      {current === 0 && <PersonalInformationStep goToStep={setCurrent} />}
      {current === 1 && (
        <EarningsPercentageStep goToStep={setCurrent} marginsReading={marginsReading} />
      )}
      {current === 2 && <StorePersonalizationStep goToStep={setCurrent} />}
    </Screen>
  );
};

const styles = StyleSheet.create({ header: { paddingTop: 8, paddingHorizontal: 16 } });
