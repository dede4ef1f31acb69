import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BackComponent } from '@/components/kit/BackComponent/BackComponent';
import { KeptForm } from '@/components/kit/Form/KeptForm';
import { Screen } from '@/components/kit/Screen/Screen';
import { StepsHeader } from '@/components/kit/StepsHeader/StepsHeader';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { selectEditedMargins } from '@/state/myMargins/myMarginsSelectors';
import { useSavedMargins } from '@/state/myMargins/useMargins';
import type { StoreDraft } from '@/state/sociaStore/sociaStoreInitialState';
import { selectUnopenedStore } from '@/state/sociaStore/sociaStoreSelectors';
import { Status } from '@/utils/status';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';
import { leavePage, useHeldPage } from '@/utils/useHeldPage';
import { EarningsPercentageStep } from './EarningsPercentageStep';
import { PersonalInformationStep } from './PersonalInformationStep';
import { StorePersonalizationStep } from './StorePersonalizationStep';

const TITLE = 'Activar tienda personalizada';
const stepsTitles = ['Información personal', 'Porcentaje de ganancia', 'Personaliza tu tienda'];

/** What she enters after the first step, whose form keeps it. */
type LaterSteps = Partial<Pick<StoreDraft, 'margins'>> & { store: Partial<StoreDraft['store']> };

/** In three steps a member opens a web store of her own. Nothing is sent before the last one. */
export const SociaStoreActivationFlowScreen = ({
  navigation,
  route,
}: TabScreenProps<SalesRoutes, 'SociaStoreActivationFlow'>) => {
  const [current, setCurrent] = useState(0);
  const [furthest, setFurthest] = useState(0);
  const unopened = useSelector(selectUnopenedStore);
  const [enteredMargins, setEnteredMargins] = useState(unopened?.margins);
  const [store, setStore] = useState<Partial<StoreDraft['store']>>(unopened?.store ?? {});
  const marginsReading = useSavedMargins(enteredMargins);
  const editedMargins = useSelector(selectEditedMargins);

  const takeUp = (kept?: LaterSteps) => {
    setEnteredMargins(kept?.margins);
    setStore(kept?.store ?? {});
  };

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
    <PersonalInformationStep key="person" goToStep={goToStep} onBack={goBack}>
      <KeptForm<LaterSteps>
        storageKey={STORAGE_IDENTIFIERS.UNOPENED_STORE}
        choice={{
          margins: marginsReading.status === Status.SUCCESS ? editedMargins : enteredMargins,
          store,
        }}
        onGiveBack={takeUp}
      />
    </PersonalInformationStep>,
    <EarningsPercentageStep key="margins" goToStep={goToStep} marginsReading={marginsReading} />,
    <StorePersonalizationStep
      key="store"
      goToStep={goToStep}
      store={store}
      onChange={(changes) => setStore((before) => ({ ...before, ...changes }))}
    />,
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
