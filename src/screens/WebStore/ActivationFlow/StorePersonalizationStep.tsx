import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { StyleSheet, type TextInput, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Camera } from '@/assets/icons/Camera';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Form } from '@/components/kit/Form/Form';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { Picture } from '@/components/kit/Picture/Picture';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { Routes } from '@/routes/routes';
import { PhotoPicker } from '@/screens/WebStore/PhotoPicker/PhotoPicker';
import { WelcomeMessageInput } from '@/screens/WebStore/StoreForm/WelcomeMessageInput';
import type { StoreDraft } from '@/state/sociaStore/sociaStoreInitialState';
import { createSociaStoreThunk } from '@/state/sociaStore/sociaStoreOperations';
import {
  selectSociaCreationLoading,
  selectUnopenedStore,
} from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserPersonalData } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { getCustomStoreUrl } from '@/utils/formatting';
import { useStoreName } from './useStoreName';

/** The name of her store, her picture and a greeting. Then it opens. */
export const StorePersonalizationStep = ({ goToStep }: { goToStep: (index: number) => void }) => {
  const dispatch = useDispatch<AppDispatch>();
  const navigation = useNavigation();
  const { firstName = '', fatherLastName = '' } = useSelector(selectUserPersonalData) ?? {};
  const isCreating = useSelector(selectSociaCreationLoading);
  const names = useStoreName();
  const unopened = useSelector(selectUnopenedStore)?.store;
  const [store, setStore] = useState<Partial<StoreDraft['store']>>(unopened ?? {});
  const change = (changes: typeof store) => setStore((before) => ({ ...before, ...changes }));
  // Two first names have a blank between them, and an address has none.
  const name = store.store_id ?? `${firstName}${fatherLastName}`.replace(/\s/g, '');
  const { photo } = store;
  const message = store.welcome_message ?? '';
  const [isMessageMissing, setMessageMissing] = useState(false);
  const messageField = useRef<TextInput>(null);

  const changeName = (next: string) => {
    change({ store_id: next });
    names.change(next);
  };
  const checkFirstName = useEffectEvent(() => names.change(name));
  useEffect(() => checkFirstName(), []);

  const submit = async ({ store_id }: { store_id: string }) => {
    if (!message.trim()) {
      setMessageMissing(true);
      // It may be below what she sees.
      messageField.current?.focus();
      return;
    }
    if (!(await names.confirm(store_id))) return;
    void dispatch(createSociaStoreThunk({ store_id, welcome_message: message.trim(), photo }));
    // Whoever doesn't want to wait goes back to her tools, not into these steps again.
    navigation.dispatch((state) =>
      CommonActions.reset({
        ...state,
        index: 1,
        routes: [...state.routes.slice(0, 1), { name: Routes.CreatingSociaStore }],
      }),
    );
  };

  return (
    <Form
      defaultValues={{ store_id: name }}
      isLoading={isCreating}
      onBack={() => goToStep(1)}
      onSubmit={submit}
      frame={(fields, buttons) => (
        <Screen testID="viewAffiliate" contentStyle={styles.content} footer={buttons}>
          {fields}
        </Screen>
      )}
    >
      <Text category="t2" role="heading">
        Personaliza tu tienda
      </Text>
      <StoreNameField names={names} defaultValue={name} onChange={changeName} />
      <View style={styles.link}>
        <Text category="b2">Este será el link de tu tienda:</Text>
        <Text category="b9" style={styles.address}>
          {getCustomStoreUrl(name)}
        </Text>
      </View>
      <Text category="b1">
        Agrega una foto y un mensaje de bienvenida para que tus clientes puedan identificarte
      </Text>
      <View style={styles.photoRow}>
        <View style={[styles.badge, photo !== undefined && styles.loaded]}>
          {photo ? (
            <Picture uri={photo} fit="cover" isUrgent />
          ) : (
            <Camera width={26} height={26} color={Colors.WHITE} />
          )}
        </View>
        <View style={styles.photoTexts}>
          <Text category="b4">Foto</Text>
          {photo && (
            <Text category="b5" style={styles.success}>
              Foto cargada correctamente
            </Text>
          )}
        </View>
        <PhotoPicker
          isSelected={photo !== undefined}
          onSelect={(next) => change({ photo: next })}
        />
      </View>
      <WelcomeMessageInput
        ref={messageField}
        value={message}
        isMissing={isMessageMissing}
        onChange={(next) => {
          change({ welcome_message: next });
          setMessageMissing(false);
        }}
      />
    </Form>
  );
};

interface StoreNameFieldProps {
  names: ReturnType<typeof useStoreName>;
  defaultValue: string;
  onChange: (name: string) => void;
}

const StoreNameField = ({ names, defaultValue, onChange }: StoreNameFieldProps) => {
  const { trigger } = useFormContext();
  const { rules, checked, isChecking } = names;

  useEffect(() => {
    // What is known of the name now is told at once.
    if (checked) void trigger('store_id');
  }, [checked, trigger]);

  return (
    <FormInput
      name="store_id"
      label="Nombre de la tienda personalizada*"
      defaultValue={defaultValue}
      autoCapitalize={false}
      validationRules={rules}
      validateOnChange
      validateOnBlur
      accessoryRight={isChecking && <ActivityIndicator size={6} />}
      customContainerStyle={styles.name}
      onChangeText={onChange}
    />
  );
};

const styles = StyleSheet.create({
  content: { gap: 16 },
  name: { marginBottom: 0 },
  link: { ...panel, gap: 4 },
  address: { color: Colors.BRAND_BLUE_500 },
  photoRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 20,
    backgroundColor: Colors.TEXT_BLACK_500,
  },
  loaded: { backgroundColor: Colors.BRAND_GREEN_600 },
  photoTexts: { flex: 1 },
  success: { color: Colors.BRAND_GREEN_700 },
});
