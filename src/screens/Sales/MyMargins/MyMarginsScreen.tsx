import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Divider } from '@/components/kit/Divider/Divider';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { ToggleComponent } from '@/components/kit/ToggleComponent/ToggleComponent';
import { MarginTypeSelector } from '@/components/MarginTypeSelector/MarginTypeSelector';
import { checkMargins } from '@/state/myMargins/checkMargins';
import {
  selectAreMarginsChanged,
  selectMyMarginsDataState,
} from '@/state/myMargins/myMarginsSelectors';
import { useMargins, useSavedMargins } from '@/state/myMargins/useMargins';
import type { AppDispatch } from '@/state/store';
import { saveUserClientMode } from '@/state/user/userOperations';
import { selectUserClientMode, selectUserIsSocia } from '@/state/user/userSelectors';
import { Status } from '@/utils/status';
import { showToastSuccess } from '@/utils/toast';
import { useHeldPage } from '@/utils/useHeldPage';

interface MyMarginsScreenProps {
  navigation: { goBack: () => void; isFocused: () => boolean };
}

/** What a member earns on what she sells, and whether her clients may look at the app. */
export const MyMarginsScreen = ({ navigation }: MyMarginsScreenProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isMember = useSelector(selectUserIsSocia);
  const isClientMode = useSelector(selectUserClientMode);
  const { status } = useSelector(selectMyMarginsDataState);
  const { applyMargins, localEarningsMargin } = useMargins();
  const { status: reading, retry } = useSavedMargins();
  const areChanged = useSelector(selectAreMarginsChanged);
  useHeldPage(areChanged && reading === Status.SUCCESS && status !== Status.LOADING);

  const save = async () => {
    if (!checkMargins(localEarningsMargin)) return;
    const { how } = await applyMargins();
    if (how !== 'done') return;
    showToastSuccess('Márgenes guardados con éxito!');
    if (navigation.isFocused()) navigation.goBack();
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

const styles = StyleSheet.create({ content: { gap: 16 } });
