import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { FlowHeader } from '@/components/kit/FlowHeader/FlowHeader';
import { CardPayment } from '@/components/PaymentOptions/CardPayment';
import { openInShop } from '@/routes/places';
import { OnboardingPackageList } from '@/screens/Affiliation/Packages/OnboardingPackageList';
import { ConfirmationStep } from '@/screens/Affiliation/Purchase/ConfirmationStep';
import { MembershipPayment } from '@/screens/Affiliation/Purchase/MembershipPayment';
import { useMembershipFlow } from '@/screens/Affiliation/Purchase/useMembershipFlow';
import { useProvenPhone } from '@/screens/Affiliation/Purchase/useProvenPhone';
import {
  convertToSociaOnboardingSteps as steps,
  titlesOf,
} from '@/screens/Affiliation/steps/affiliationSteps';
import { selectUserPersonalData } from '@/state/user/userSelectors';
import { whiteContainerStyles } from '@/theme/whiteContainerStyles';
import { logAnalyticsSignUp } from '@/utils/analytics';
import { getData } from '@/utils/storage';
import { ConvertIntoSociaContactStep } from './ConvertIntoSociaContactStep';

const events = ['afiliate_contact_details', 'afiliate_catalogs', 'afiliate_payment'];

const goHome = () => openInShop('Home', 'Home');

const start = async () => {
  const user_id = (await getData('username')) ?? '';
  logAnalyticsSignUp({ method: 'email', type_user: 'socio', user_id });
  goHome();
};

/** A customer's account becomes a member's. */
export const ConvertIntoSociaScreen = () => {
  const phone = useProvenPhone();
  const { firstName = '', fatherLastName = '', dob } = useSelector(selectUserPersonalData) ?? {};
  const { step, goTo, goBack } = useMembershipFlow({
    kind: 'membership',
    payment: steps.payment.stepNumber,
    confirmation: steps.confirmation.stepNumber,
    events,
  });

  return (
    <View style={whiteContainerStyles.container}>
      <FlowHeader
        title="Conviértete en soci@"
        current={step}
        stepsTitles={titlesOf(steps)}
        onClose={goHome}
      />
      {step === steps.contactInformation.stepNumber && (
        <ConvertIntoSociaContactStep
          phone={phone}
          onContinue={() => goTo(steps.catalogs.stepNumber)}
        />
      )}
      {step === steps.catalogs.stepNumber && (
        <OnboardingPackageList onChoose={() => goTo(steps.payment.stepNumber)} onGoBack={goBack} />
      )}
      {step === steps.payment.stepNumber && (
        <MembershipPayment
          kind="membership"
          title="Ya casi terminamos, revisa los datos de tu cuenta y selecciona la forma de pago para tus catálogos"
          label="Paquete de catálogos"
          fullName={`${firstName} ${fatherLastName}`.trim()}
          dob={dob}
          phone={phone}
          takesBalance
          onReturn={goBack}
        />
      )}
      {step === steps.confirmation.stepNumber && (
        <ConfirmationStep
          kind="membership"
          onStartPress={() => void start()}
          onReview={() => goTo(steps.payment.stepNumber)}
        />
      )}
      <CardPayment />
    </View>
  );
};
