import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider, useDispatch, useSelector } from 'react-redux';
import { Shoe } from '@/assets/icons/Shoe';
import { Store } from '@/assets/icons/Store';
import { TShirt } from '@/assets/icons/TShirt';
import { AddressForm } from '@/components/AddressForm/AddressForm';
import { EditableContactField } from '@/components/EditableContactField/EditableContactField';
import { GridOptionItem } from '@/components/GridOptionItem/GridOptionItem';
import { BirthDateInput } from '@/components/kit/BirthDateInput/BirthDateInput';
import { Button } from '@/components/kit/Button/Button';
import { Dropdown } from '@/components/kit/Dropdown/Dropdown';
import { Form } from '@/components/kit/Form/Form';
import { FormCheckbox } from '@/components/kit/FormCheckbox/FormCheckbox';
import { FormDropDownInput } from '@/components/kit/FormDropDownInput/FormDropDownInput';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { PhoneNumberInput } from '@/components/kit/PhoneNumberInput/PhoneNumberInput';
import { SelectModal } from '@/components/kit/SelectModal/SelectModal';
import { Text } from '@/components/kit/Text/Text';
import { ToggleComponent } from '@/components/kit/ToggleComponent/ToggleComponent';
import { OTPComponent } from '@/components/OTPComponent/OTPComponent';
import { TabsComponent } from '@/components/TabsComponent/TabsComponent';
import { validateZipCodeThunk } from '@/state/address/addressOperations';
import { selectAddressState } from '@/state/address/addressSelectors';
import { sendOTPToPhone } from '@/state/otp/otpOperations';
import { validateToken } from '@/state/session/restoreSession';
import { type AppDispatch, stateStore } from '@/state/store';
import { selectUserPersonalData } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import {
  emailVal,
  passwordVal,
  personalInfoValidators,
  phoneLengthValidation,
} from '@/utils/validationRules';
import { Section } from './Section';

/** A form that shows below what it sent. */
const Sample = ({ title, children }: { title: string; children: ReactNode }) => {
  const [sent, setSent] = useState('');
  return (
    <Section title={title}>
      <Form onSubmit={(values) => setSent(JSON.stringify(values))}>{children}</Form>
      <Text category="b12" role="status" aria-label={title}>
        {sent}
      </Text>
    </Section>
  );
};

const Account = () => (
  <Sample title="Cuenta">
    <FormInput
      name="firstName"
      label="Nombre *"
      validationRules={personalInfoValidators.firstName}
    />
    <FormInput
      name="email"
      label="Correo electrónico *"
      keyboardType="email-address"
      autoCapitalize={false}
      validateOnBlur
      validationRules={emailVal}
      textInputProps={{ placeholder: 'nombre@correo.com', autoComplete: 'email' }}
    />
    <FormInput
      name="password"
      label="Contraseña *"
      secureTextEntry
      secureInput
      autoCapitalize={false}
      validationRules={passwordVal}
    />
    <FormInput name="state" label="Estado" defaultValue="Jalisco" disabled />
    <FormInput
      name="message"
      label="Mensaje"
      multiline
      textInputProps={{
        placeholder: 'Cuéntales a tus clientas qué hay de nuevo',
        numberOfLines: 4,
      }}
    />
  </Sample>
);

const Person = () => (
  <Sample title="Persona">
    <PhoneNumberInput
      name="phone"
      defaultValue="525512345678"
      validationRules={phoneLengthValidation}
    />
    <BirthDateInput
      name="dob"
      label="Fecha de nacimiento *"
      validationRules={personalInfoValidators.birthDay}
    />
    <FormDropDownInput
      name="gender"
      label="Género *"
      options={[{ name: 'Masculino' }, { name: 'Femenino' }]}
      validationRules={personalInfoValidators.gender}
    />
    <FormCheckbox name="terms" validationRules={personalInfoValidators.termsAndConditions}>
      <View style={styles.terms}>
        <Text category="b2">Acepto los </Text>
        <LinkButton label="términos y condiciones" underline />
      </View>
    </FormCheckbox>
  </Sample>
);

const clients = [
  { name: 'Rosa', phone: '525512345678' },
  { name: 'Lucía', phone: '' },
];

const Client = () => {
  const [shown, setShown] = useState(0);
  return (
    <Sample title="Clienta">
      <PhoneNumberInput
        name="phone"
        label={`Teléfono de ${clients[shown]?.name}`}
        defaultValue={clients[shown]?.phone}
      />
      <Button appearance="filled-inv" onPress={() => setShown(1 - shown)}>
        Otra clienta
      </Button>
    </Sample>
  );
};

/** Saves to her account when somebody is signed in. */
const Contact = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { mobileTelephone, email } = useSelector(selectUserPersonalData) ?? {};
  const [proven, setProven] = useState('ana@correo.mx');
  useEffect(() => void dispatch(validateToken()), [dispatch]);
  return (
    <Section title="EditableContactField">
      <Form onSubmit={() => {}}>
        <EditableContactField type="phone" defaultValue={mobileTelephone || '5512345678'} />
        <EditableContactField type="email" name="email" defaultValue={email || 'ana@correo.mx'} />
        <EditableContactField
          type="email"
          name="other"
          defaultValue={proven}
          showEditButton={false}
          pointerEvents="box-only"
          onChangeValue={setProven}
        />
      </Form>
    </Section>
  );
};

const Code = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [step, setStep] = useState('');
  return (
    <Section title="OTPComponent">
      {step === 'code' ? (
        <OTPComponent
          number="5512345678"
          onReturn={() => setStep('')}
          onSubmit={() => setStep('Código aceptado')}
        />
      ) : (
        <Button
          appearance="filled-inv"
          onPress={async () => {
            await dispatch(sendOTPToPhone('5512345678'));
            setStep('code');
          }}
        >
          {step || 'Enviar código'}
        </Button>
      )}
    </Section>
  );
};

const Address = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [sent, setSent] = useState('');
  return (
    <Section title="AddressForm">
      <AddressForm
        title="Dirección de entrega"
        addressState={useSelector(selectAddressState)}
        validateZipCode={(zipCode) => dispatch(validateZipCodeThunk(zipCode))}
        onBack={() => setSent('')}
        onSubmit={(values) => setSent(JSON.stringify(values))}
      />
      <Text category="b12" role="status" aria-label="Dirección">
        {sent}
      </Text>
    </Section>
  );
};

const sizes = ['22', '22.5', '23', '23.5', '24', '24.5', '25', '25.5', '26'].map((name) => ({
  id: name,
  name,
}));

const Choices = () => {
  const [isOn, setOn] = useState(true);
  return (
    <Section title="SelectModal, ToggleComponent, Dropdown">
      <SelectModal
        title="Selecciona una talla"
        subtitle="Tallas en centímetros"
        placeholder="Talla"
        accessibilityLabel="Talla"
        items={sizes}
        onSelect={() => {}}
      />
      <ToggleComponent
        checked={isOn}
        onChange={setOn}
        title="Mostrar precios de clienta"
        subtitle="Tus clientas verán sus precios cuando les enseñes la app."
      />
      <View style={styles.wide}>
        <Dropdown header="Detalles del producto" customExpanded>
          <Text category="b2" style={styles.details}>
            Piel genuina, suela de hule y plantilla acojinada.
          </Text>
        </Dropdown>
        <Dropdown header="Ubicación en tienda" titleCategory="b4" usePlusAndMinus>
          <Text category="b2" style={styles.details}>
            Pasillo 4
          </Text>
        </Dropdown>
      </View>
    </Section>
  );
};

const Layout = () => (
  <Section title="TabsComponent, GridOptionItem">
    <View style={styles.wide}>
      <TabsComponent
        title="Direcciones"
        firstTabTitle="De mis clientes"
        secondTabTitle="Mías"
        thirdTabTitle="Otras"
        defaultTab={2}
        FirstTabComponent={<Text style={styles.details}>Ana, Berta</Text>}
        SecondTabComponent={<Text style={styles.details}>Casa</Text>}
        ThirdTabComponent={<Text style={styles.details}>Oficina</Text>}
      />
      <TabsComponent firstTabTitle="Digital" secondTabTitle="Impreso" disabledSecondTab />
    </View>
    <View style={styles.grid}>
      <GridOptionItem text="Mis pedidos" icon={<Shoe width={32} height={32} />} isAvailable />
      <GridOptionItem
        text="Catálogos personalizados"
        icon={<TShirt width={32} height={32} />}
        isAvailable
        applyMarginLeft
        showBadge
      />
      <GridOptionItem
        text="Mi tienda"
        icon={<Store width={32} height={32} color={Colors.GRAY_600} />}
        applyMarginLeft
      />
    </View>
  </Section>
);

export const Forms = () => (
  <Provider store={stateStore}>
    <Account />
    <Person />
    <Client />
    <Contact />
    <Code />
    <Address />
    <Choices />
    <Layout />
  </Provider>
);

const styles = StyleSheet.create({
  terms: { flexDirection: 'row', flexWrap: 'wrap' },
  wide: { marginHorizontal: -16 },
  details: { padding: 16 },
  grid: { flexDirection: 'row', padding: 8, backgroundColor: Colors.GRAY_200 },
});
