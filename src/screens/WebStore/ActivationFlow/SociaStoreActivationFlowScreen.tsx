import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BackComponent } from '@/components/kit/BackComponent/BackComponent';
import { Screen } from '@/components/kit/Screen/Screen';
import { StepsHeader } from '@/components/kit/StepsHeader/StepsHeader';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { useSavedMargins } from '@/state/myMargins/useMargins';
import { selectUnopenedStore } from '@/state/sociaStore/sociaStoreSelectors';
import { leavePage, useHeldPage } from '@/utils/useHeldPage';
import { EarningsPercentageStep } from './EarningsPercentageStep';
import { PersonalInformationStep } from './PersonalInformationStep';
import { StorePersonalizationStep } from './StorePersonalizationStep';

const TITLE = 'Activar tienda personalizada';
const stepsTitles = ['Información personal', 'Porcentaje de ganancia', 'Personaliza tu tienda'];

/** In three steps a member opens a web store of her own. Nothing is sent before the last one. */
export const SociaStoreActivationFlowScreen = ({
  navigation,
  route,
}: TabScreenProps<SalesRoutes, 'SociaStoreActivationFlow'>) => {
  const [current, setCurrent] = useState(0);
  const [furthest, setFurthest] = useState(0);
  const [enteredMargins] = useState(useSelector(selectUnopenedStore)?.margins);
  const marginsReading = useSavedMargins(enteredMargins);

  const goToStep = (step: number) => {
    // The field that it writes into stays, out of sight.
    Keyboard.dismiss();
    setCurrent(step);
    setFurthest(Math.max(step, furthest));
  };
  const goBack = () =>
    current > 0 ? goToStep(current - 1) : leavePage(route.key, navigation.goBack);
  useHeldPage(current > 0, goBack);
  const pressArrow = useEffectEvent(goBack);
  useEffect(() => {
    navigation.setOptions({
      headerLeft: () => (
        <BackComponent navigation={navigation} title={TITLE} onGoBack={() => pressArrow()} />
      ),
    });
  }, [navigation]);

  const steps = [
    <PersonalInformationStep key="person" goToStep={goToStep} onBack={goBack} />,
    <EarningsPercentageStep key="margins" goToStep={goToStep} marginsReading={marginsReading} />,
    <StorePersonalizationStep key="store" goToStep={goToStep} />,
  ];

  return (
    <Screen
      scrolls={false}
      header={
        <View style={styles.header}>
          <StepsHeader current={current} stepsTitles={stepsTitles} />
        </View>
      }
    >
      {/* The others stay as she has left them. */}
      {steps.slice(0, furthest + 1).map((step, index) => (
        <View key={step.key} style={index === current ? styles.step : styles.away}>
          {step}
        </View>
      ))}
    </Screen>
  );
};

const styles = StyleSheet.create({
  header: { paddingTop: 8, paddingHorizontal: 16 },
  step: { flex: 1 },
  away: { display: 'none' },
});
