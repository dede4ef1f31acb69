import { useEffect } from 'react';
import { FormProvider, useForm, useFormState, useWatch } from 'react-hook-form';
import { Keyboard, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { FormArea } from '@/components/kit/Form/FormArea';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { SubmitForm } from '@/components/kit/Form/submitForm';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { RepeatedInput } from '@/components/kit/FormInput/RepeatedInput';
import { Text } from '@/components/kit/Text/Text';
import { LengthMark } from '@/components/PasswordForm/LengthMark';
import { newPasswordInput } from '@/components/PasswordForm/newPasswordInput';
import { updatePasswordThunk } from '@/state/personalData/personalDataOperations';
import { personalDataReset } from '@/state/personalData/personalDataSlice';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { sheetPadding } from '@/theme/sheetPadding';
import { showToastSuccess } from '@/utils/toast';
import { useLatest } from '@/utils/useLatest';
import { passwordConfirm, passwordVal } from '@/utils/validationRules';

interface UpdatePasswordModalProps {
  isVisible: boolean;
  toggleVisible: () => void;
}

export const UpdatePasswordModal = ({ isVisible, toggleVisible }: UpdatePasswordModalProps) => (
  <BottomSheetModal
    accessibilityLabel="Editar Contraseña"
    isVisible={isVisible}
    handleClose={toggleVisible}
    showCloseButton
  >
    <PasswordChange onSaved={toggleVisible} />
  </BottomSheetModal>
);

const noPasswords = { currentPassword: '', password: '', passwordRepeat: '' };

const PasswordChange = ({ onSaved }: { onSaved: () => void }) => {
  const dispatch = useDispatch<AppDispatch>();
  const form = useForm({ defaultValues: noPasswords, mode: 'onChange' });
  const saves = useLatest();
  const { errors, isSubmitting } = useFormState({ control: form.control });
  const { currentPassword, password, passwordRepeat } = {
    ...noPasswords,
    ...useWatch({ control: form.control }),
  };
  useEffect(() => () => void dispatch(personalDataReset()), [dispatch]);

  const canSave =
    Object.keys(errors).length === 0 &&
    currentPassword !== '' &&
    password !== '' &&
    password === passwordRepeat;

  const save = form.handleSubmit(async () => {
    const isAwaited = saves.begin();
    Keyboard.dismiss();
    const outcome = await dispatch(
      updatePasswordThunk({
        current_password: currentPassword,
        new_password: password,
        new_password_verification: passwordRepeat,
      }),
    );
    if (outcome.how !== 'done') return;
    // She may have closed the sheet, and opened it again.
    if (isAwaited()) onSaved();
    // Over the screen, not over the sheet that is going.
    setTimeout(() => showToastSuccess('Su contraseña se actualizó correctamente'), 100);
  });
  const submit = () => {
    if (canSave && !isSubmitting) void save();
  };

  return (
    <CustomScrollView contentContainerStyle={styles.content}>
      <Text category="t2" role="heading" style={styles.title}>
        Editar Contraseña
      </Text>
      <Text category="b3" style={styles.text}>
        Recuerde que le pediremos esta contraseña cada vez que inicie sesión
      </Text>
      <FormProvider {...form}>
        <SubmitForm value={submit}>
          <HeldForm />
          <FormArea>
            <FormInput
              {...newPasswordInput}
              name="currentPassword"
              testID="currentPassword"
              label="Contraseña actual *"
              validationRules={passwordVal}
              validateOnBlur
              textInputProps={{
                ...newPasswordInput.textInputProps,
                autoComplete: 'current-password',
                textContentType: 'password',
              }}
            />
            <FormInput
              {...newPasswordInput}
              name="password"
              testID="password"
              label="Nueva contraseña *"
              validationRules={passwordVal}
              validateOnBlur
              showError={false}
              customContainerStyle={styles.password}
            />
            {password !== '' && <LengthMark password={password} />}
            <RepeatedInput
              {...newPasswordInput}
              name="passwordRepeat"
              of="password"
              testID="passwordRepeat"
              label="Re-ingrese nueva contraseña *"
              rules={passwordConfirm}
              customContainerStyle={styles.repeated}
            />
            <Button
              size="large"
              testID="resetPassSubmitButton"
              disabled={!canSave}
              isLoading={isSubmitting}
              onPress={submit}
            >
              Guardar
            </Button>
          </FormArea>
        </SubmitForm>
      </FormProvider>
    </CustomScrollView>
  );
};

const styles = StyleSheet.create({
  content: sheetPadding,
  title: { paddingRight: 40 },
  text: { marginTop: 8, marginBottom: 24, color: Colors.GRAY_800 },
  password: { marginBottom: 8 },
  repeated: { marginTop: 12, marginBottom: 24 },
});
