import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { LegalTextSheet } from '@/components/InfoTexts/LegalTextSheet';
import { Divider } from '@/components/kit/Divider/Divider';
import { Form } from '@/components/kit/Form/Form';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { FormCheckbox } from '@/components/kit/FormCheckbox/FormCheckbox';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import type { SociaStoreOwner } from '@/domain/sociaStore';
import { StoreContact } from '@/screens/WebStore/StoreForm/StoreContact';
import { offersSomething, StoreOffers } from '@/screens/WebStore/StoreForm/StoreOffers';
import { selectUnopenedStore } from '@/state/sociaStore/sociaStoreSelectors';
import { setUserPersonalData } from '@/state/sociaStore/sociaStoreSlice';
import { selectUserCustomerId, selectUserPersonalData } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import { personalInfoValidators } from '@/utils/validationRules';

interface PersonalInformation extends Required<Omit<SociaStoreOwner, 'customer_id'>> {
  phone_check: boolean;
  email_check: boolean;
  terms_and_conditions_accepted: boolean;
}

const firstOffers = { display_inventory_darkstore: true, display_inventory_favorite_store: false };

interface PersonalInformationStepProps {
  goToStep: (index: number) => void;
  onBack: () => void;
}

/** Who she is, how her clients reach her, and where what she offers them comes from. */
export const PersonalInformationStep = ({ goToStep, onBack }: PersonalInformationStepProps) => {
  const dispatch = useDispatch();
  const customer_id = useSelector(selectUserCustomerId);
  const {
    firstName = '',
    fatherLastName = '',
    mobileTelephone,
    email = '',
  } = useSelector(selectUserPersonalData) ?? {};
  const phone = removeCountryNumber(mobileTelephone);
  const entered = useSelector(selectUnopenedStore)?.owner;
  const names = {
    first_name: entered?.first_name ?? firstName,
    last_name: entered?.last_name ?? fatherLastName,
  };
  const [areTermsOpen, setTermsOpen] = useState(false);

  const submit = (values: PersonalInformation) => {
    if (!offersSomething(values)) return;
    dispatch(
      setUserPersonalData({
        customer_id,
        first_name: values.first_name,
        last_name: values.last_name,
        ...(values.email_check && values.email && { email: values.email }),
        ...(values.phone_check && values.phone && { phone: values.phone }),
        display_inventory_darkstore: values.display_inventory_darkstore,
        display_inventory_favorite_store: values.display_inventory_favorite_store,
      }),
    );
    goToStep(1);
  };

  return (
    <Screen testID="viewAffiliate" contentStyle={styles.content}>
      <Form<PersonalInformation>
        defaultValues={{ ...names, phone, email }}
        onBack={onBack}
        onSubmit={submit}
      >
        <HeldForm />
        <Text category="t2" role="heading">
          Verifica que tus datos sean correctos
        </Text>
        <Text category="b2" style={[styles.note, styles.beforeField]}>
          Usaremos tu nombre y apellido para crear el enlace de tu tienda
        </Text>
        <FormInput
          name="first_name"
          label="Nombre *"
          defaultValue={names.first_name}
          validationRules={personalInfoValidators.firstName}
          validateOnBlur
        />
        <FormInput
          name="last_name"
          label="Apellido paterno *"
          defaultValue={names.last_name}
          validationRules={personalInfoValidators.fatherLastName}
          validateOnBlur
        />
        <Divider style={styles.divider} />
        <Text category="b1">
          Selecciona el método de contacto que quieres mostrar en tu Tienda personalizada
        </Text>
        <Text category="b2" style={[styles.note, styles.beforeField]}>
          A través de este medio tus clientes podrán contactarte si tienen dudas
        </Text>
        <StoreContact type="phone" value={phone} isShown={!entered || Boolean(entered.phone)} />
        <StoreContact type="email" value={email} isShown={!entered || Boolean(entered.email)} />
        <Divider style={styles.divider} />
        <StoreOffers defaults={entered ?? firstOffers} />
        <Divider style={styles.divider} />
        <FormCheckbox
          name="terms_and_conditions_accepted"
          validationRules={personalInfoValidators.termsAndConditions}
          testID="checkBoxID"
        >
          <View style={styles.terms}>
            <Text category="b2">He leído y acepto los </Text>
            <LinkButton
              label="Términos y Condiciones."
              underline
              testID="toggleTermsAndConditionsID"
              onPress={() => setTermsOpen(true)}
            />
          </View>
        </FormCheckbox>
      </Form>
      <LegalTextSheet
        text="terms"
        isVisible={areTermsOpen}
        handleClose={() => setTermsOpen(false)}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { gap: 8 },
  note: { color: Colors.GRAY_800 },
  beforeField: { marginTop: 4, marginBottom: 16 },
  divider: { marginVertical: 16 },
  terms: { flexDirection: 'row', flexWrap: 'wrap' },
});
