import { StyleSheet, View } from 'react-native';
import { Form } from '@/components/kit/Form/Form';
import { PhoneNumberInput } from '@/components/kit/PhoneNumberInput/PhoneNumberInput';
import { NO_CONNECTION_MESSAGE } from '@/services/connection';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { deliverRecord } from '@/utils/logger';
import { AUTH_STEPS } from '@/utils/logSteps';
import { showToastError, showToastSuccess } from '@/utils/toast';
import { phoneLengthValidation } from '@/utils/validationRules';

/** Without a number nothing is said; with a wrong one, nobody could call her. */
const canBeCalled = {
  minLength: phoneLengthValidation.minLength,
  maxLength: phoneLengthValidation.maxLength,
  validate: (phone: string) => Boolean(phone),
};

/** Lets her ask to be called. The support staff find such requests in the log. */
export const HelpPhoneInput = ({ customerId }: { customerId: string }) => {
  const askForCall = async ({ mobile_telephone: phone }: { mobile_telephone: string }) => {
    const request = {
      message: 'Customer got blocked answering security questions. Asked for help by phone',
      username: customerId,
      phone,
      status: 'BLOCKED',
      error: 'Answered wrong the security questions and got blocked',
      step: AUTH_STEPS.SECURITY_QUESTIONS,
    };
    if (await deliverRecord(request))
      showToastSuccess('Su solicitud ha sido enviada correctamente');
    else showToastError(NO_CONNECTION_MESSAGE);
  };

  return (
    <View style={styles.panel}>
      <Form defaultValues={{ mobile_telephone: '' }} formButtonLabel="Enviar" onSubmit={askForCall}>
        <PhoneNumberInput
          name="mobile_telephone"
          testID="mobilePhoneID"
          label="Déjanos tu número y nos pondremos en contacto contigo para ayudarte "
          validationRules={canBeCalled}
        />
      </Form>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { ...panel, alignSelf: 'stretch', backgroundColor: Colors.BRAND_BLUE_100 },
});
