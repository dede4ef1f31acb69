import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { FlowHeader } from '@/components/kit/FlowHeader/FlowHeader';
import { CardPayment } from '@/components/PaymentOptions/CardPayment';
import { openInShop } from '@/routes/places';
import { RenewalPackageList } from '@/screens/Affiliation/Packages/RenewalPackageList';
import { ConfirmationStep } from '@/screens/Affiliation/Purchase/ConfirmationStep';
import { MembershipPayment } from '@/screens/Affiliation/Purchase/MembershipPayment';
import { useMembershipFlow } from '@/screens/Affiliation/Purchase/useMembershipFlow';
import { useProvenPhone } from '@/screens/Affiliation/Purchase/useProvenPhone';
import {
  affiliationRenewOnboardingSteps as steps,
  titlesOf,
} from '@/screens/Affiliation/steps/affiliationSteps';
import { selectorRenewCatalogSelected } from '@/state/catalogOnboarding/catalogOnboardingSelectors';
import { selectUserPersonalData } from '@/state/user/userSelectors';
import { whiteContainerStyles } from '@/theme/whiteContainerStyles';
import { RenewalPersonalDataStep } from './RenewalPersonalDataStep';

const events = [
  'renew_afiliate_personal_details',
  'renew_afiliate_catalogs_and_benefits',
  'renew_afiliate_payment',
];

const goHome = () => openInShop('Home', 'Home');

/** A member stays one. */
export const RenewalFlow = () => {
  const phone = useProvenPhone();
  const { firstName = '', fatherLastName = '' } = useSelector(selectUserPersonalData) ?? {};
  const chosen = useSelector(selectorRenewCatalogSelected);
  const { step, goTo, goBack } = useMembershipFlow({
    kind: 'renewal',
    payment: steps.payment.stepNumber,
    confirmation: steps.confirmation.stepNumber,
    events,
  });

  return (
    <View style={whiteContainerStyles.container}>
      <FlowHeader
        title="Renueva tu vigencia"
        current={step}
        stepsTitles={titlesOf(steps)}
        onClose={goHome}
      />
      {step === steps.personalData.stepNumber && (
        <RenewalPersonalDataStep phone={phone} onContinue={() => goTo(steps.catalogs.stepNumber)} />
      )}
      {step === steps.catalogs.stepNumber && (
        <RenewalPackageList onChoose={() => goTo(steps.payment.stepNumber)} onGoBack={goBack} />
      )}
      {step === steps.payment.stepNumber && (
        <MembershipPayment
          kind="renewal"
          title="Ya casi terminamos, revisa los datos y selecciona la forma de pago para tu renovación"
          label={chosen?.title ?? ''}
          fullName={`${firstName} ${fatherLastName}`.trim()}
          phone={phone}
          onFailure={() => goTo(steps.confirmation.stepNumber)}
          onReturn={goBack}
        />
      )}
      {step === steps.confirmation.stepNumber && (
        <ConfirmationStep
          kind="renewal"
          onStartPress={goHome}
          onReview={() => goTo(steps.payment.stepNumber)}
        />
      )}
      <CardPayment />
    </View>
  );
};
