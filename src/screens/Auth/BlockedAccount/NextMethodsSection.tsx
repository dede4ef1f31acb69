import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { openInShop } from '@/routes/places';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { CodeVerification } from '@/screens/Auth/CodeVerification/CodeVerification';
import { MethodBox } from '@/screens/Auth/MethodBox/MethodBox';
import { describeMethod, sendsCode } from '@/screens/Auth/MethodBox/verificationMethods';
import { userAuthStatusSelector } from '@/state/login/loginSelectors';
import { setChoosenValidation } from '@/state/login/loginSlice';
import { createOTPThunk } from '@/state/otp/otpOperations';
import { selectOTPCreationStatus } from '@/state/otp/otpSelectors';
import { resetOTPState } from '@/state/otp/otpSlice';
import { leaveAccount } from '@/state/session/signIn';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';

interface NextMethodsSectionProps {
  navigation: FlowScreenProps<AuthRoutes, 'BlockedAccount'>['navigation'];
  /** Says that a store can help as well. */
  showAlert?: boolean;
}

/** What she can do without the security questions: prove with a code who she is, or leave. */
export const NextMethodsSection = ({ navigation, showAlert = true }: NextMethodsSectionProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { validations } = useSelector(userAuthStatusSelector).userStatus;
  const isSending = useSelector(selectOTPCreationStatus) === Status.LOADING;
  const [chosen, setChosen] = useState<{ type: 'email' | 'phone'; value: string }>();
  const [isSheetOpen, setSheetOpen] = useState(false);
  if (!validations) return null;

  const closeSheet = () => setSheetOpen(false);

  const goHome = () => {
    dispatch(leaveAccount());
    openInShop('Home', 'Home');
  };
  const changeAccount = () => {
    dispatch(leaveAccount());
    navigation.popToTop();
  };

  return (
    <View style={styles.section}>
      <View style={styles.separator}>
        <Divider style={styles.line} />
        <Text category="b3" style={styles.or}>
          o
        </Text>
        <Divider style={styles.line} />
      </View>
      <Text category="b3" style={styles.centred}>
        Si ya actualizaste tu información de contacto, elige un método para verificar tu identidad
      </Text>
      {validations.filter(sendsCode).map((method) => (
        <MethodBox
          key={method.type}
          {...describeMethod(method)}
          disabled={isSending}
          onSelect={() => {
            setChosen(method);
            dispatch(setChoosenValidation(method));
            void dispatch(createOTPThunk(method.type));
            setSheetOpen(true);
          }}
        />
      ))}
      {showAlert && (
        <AlertContainer
          type="info"
          message="También puedes acudir a tu tienda Corvessa con tu identificación para activar tu cuenta digital"
        />
      )}
      <Button
        appearance="filled-inv"
        size="large"
        testID="go-to-home-button-test-ID"
        onPress={goHome}
      >
        Ir a la página de inicio
      </Button>
      <Button appearance="link" testID="change-account-button-test-ID" onPress={changeAccount}>
        Ingresar con otra cuenta
      </Button>
      {chosen && (
        <BottomSheetModal
          isVisible={isSheetOpen}
          handleClose={closeSheet}
          fullScreen
          scrollable
          showCloseButton
          accessibilityLabel="Verificación de identidad"
        >
          <View style={styles.sheet}>
            <CodeVerification
              {...chosen}
              onReturn={() => {
                closeSheet();
                dispatch(resetOTPState());
              }}
              onSubmit={() => {
                closeSheet();
                navigation.navigate(Routes.AccountActivation, { step: 2 });
              }}
            />
          </View>
        </BottomSheetModal>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { alignSelf: 'stretch', gap: 16 },
  separator: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  line: { flex: 1, backgroundColor: Colors.GRAY_500 },
  or: { color: Colors.GRAY_800 },
  centred: { textAlign: 'center' },
  sheet: { paddingTop: 40, paddingHorizontal: 16 },
});
