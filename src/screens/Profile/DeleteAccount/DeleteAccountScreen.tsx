import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { BackHeader } from '@/components/kit/BackHeader/BackHeader';
import { Screen } from '@/components/kit/Screen/Screen';
import { StepsHeader } from '@/components/kit/StepsHeader/StepsHeader';
import { openInShop } from '@/routes/places';
import type { FlowScreenProps, ProfileRoutes } from '@/routes/routeParams';
import { logout } from '@/state/session/sessionEnd';
import type { AppDispatch } from '@/state/store';
import { deleteOwnAccount } from '@/state/user/accountOperations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { logInfo } from '@/utils/logger';
import { DELETE } from '@/utils/logSteps';
import { showToastSuccess } from '@/utils/toast';
import { useHeldPage } from '@/utils/useHeldPage';
import { DeleteConfirmationStep } from './DeleteConfirmationStep';
import { DeleteReasonStep } from './DeleteReasonStep';

const stepsTitles = ['Motivo', 'Confirmación'];

/** The last thing that she does here: she says why, and confirms it. */
export const DeleteAccountScreen = ({
  navigation,
}: FlowScreenProps<ProfileRoutes, 'DeleteAccount'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const customerId = useSelector(selectUserCustomerId);
  const [step, setStep] = useState(0);
  const [reason, setReason] = useState('');
  const [isDeleting, setDeleting] = useState(false);

  const report = useEffectEvent(() =>
    logInfo({ message: 'User init delete flow', step: DELETE.DELETE_FLOW_INIT, customerId }),
  );
  useEffect(() => report(), []);

  useHeldPage(step > 0, () => {
    if (!isDeleting) setStep(0);
  });

  const giveReason = (given: string) => {
    setReason(given);
    logInfo({
      message: 'User submit reason step',
      reason: given,
      step: DELETE.DELETE_FLOW_REASON,
      customerId,
    });
    setStep(1);
  };

  const deleteForGood = async () => {
    setDeleting(true);
    const { how } = await dispatch(deleteOwnAccount(reason));
    if (how !== 'done') return setDeleting(false);
    // Whatever signing out comes to, there is no account to go back to.
    void dispatch(logout());
    openInShop('Home', 'Home');
    showToastSuccess('Su cuenta ha sido borrada exitosamente');
  };

  return (
    <View style={styles.screen}>
      <Screen
        header={
          <>
            <BackHeader
              navigation={{ goBack: () => (step > 0 ? setStep(0) : navigation.goBack()) }}
              title="Eliminar cuenta"
            />
            <View style={styles.steps}>
              <StepsHeader current={step} stepsTitles={stepsTitles} />
            </View>
          </>
        }
      >
        {step === 0 ? (
          <DeleteReasonStep onContinue={giveReason} />
        ) : (
          <DeleteConfirmationStep onContinue={() => void deleteForGood()} />
        )}
      </Screen>
      {isDeleting && (
        <View style={[StyleSheet.absoluteFill, styles.busy]}>
          <ActivityIndicator />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  steps: { paddingTop: 12, paddingHorizontal: 16 },
  busy: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
});
