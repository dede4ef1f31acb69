import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Divider } from '@/components/kit/Divider/Divider';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { ToggleComponent } from '@/components/kit/ToggleComponent/ToggleComponent';
import { MarginTypeSelector } from '@/components/MarginTypeSelector/MarginTypeSelector';
import { selectMyMarginsDataState } from '@/state/myMargins/myMarginsSelectors';
import { updateMyMarginsIdle } from '@/state/myMargins/myMarginsSlice';
import { useMargins, useSavedMargins } from '@/state/myMargins/useMargins';
import type { AppDispatch } from '@/state/store';
import { saveUserClientMode } from '@/state/user/userOperations';
import { selectUserClientMode, selectUserIsSocia } from '@/state/user/userSelectors';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { Status } from '@/utils/status';
import { showToastSuccess } from '@/utils/toast';

interface MyMarginsScreenProps {
  navigation: { goBack: () => void };
}

/** What a member earns on what she sells, and whether her clients may look at the app. */
export const MyMarginsScreen = ({ navigation }: MyMarginsScreenProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isMember = useSelector(selectUserIsSocia);
  const isClientMode = useSelector(selectUserClientMode);
  const { status } = useSelector(selectMyMarginsDataState);
  const { applyMargins } = useMargins();
  // Other screens save margins, too.
  const isSaving = useRef(false);

  const { status: reading, retry } = useSavedMargins();

  useEffect(() => {
    if (!isSaving.current || status === Status.LOADING || status === Status.IDLE) return;
    isSaving.current = false;
    dispatch(updateMyMarginsIdle());
    if (status !== Status.SUCCESS) return;
    showToastSuccess('Márgenes guardados con éxito!');
    navigation.goBack();
  }, [dispatch, navigation, status]);

  const save = () => {
    isSaving.current = true;
    applyMargins();
  };

  return (
    <Screen
      contentStyle={styles.content}
      footer={
        <Button
          size="large"
          disabled={reading !== Status.SUCCESS}
          isLoading={status === Status.LOADING}
          onPress={save}
        >
          Continuar
        </Button>
      }
    >
      {isMember && (
        <>
          <ToggleComponent
            title="Modo cliente"
            subtitle="Actívalo para ver la tienda en línea con los precios del cliente final"
            checked={isClientMode}
            onChange={(isOn) => void dispatch(saveUserClientMode(isOn))}
          />
          <Divider />
        </>
      )}
      <Loadable
        status={reading}
        data={reading === Status.SUCCESS || null}
        failure="No pudimos cargar tus márgenes"
        onRetry={retry}
      >
        {() => (
          <MarginTypeSelector title="Selecciona el tipo de ganancia que deseas agregar a los productos del catálogo" />
        )}
      </Loadable>
    </Screen>
  );
};

const styles = StyleSheet.create({ content: { gap: 16, paddingBottom: FLOATING_HEIGHT } });
