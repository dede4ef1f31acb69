import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { FlowHeader } from '@/components/kit/FlowHeader/FlowHeader';
import { AddressStep } from '@/screens/Affiliation/steps/AddressStep';
import {
  affiliationOnboardingSteps as steps,
  titlesOf,
} from '@/screens/Affiliation/steps/affiliationSteps';
import { ContactInformationStep } from '@/screens/Affiliation/steps/ContactInformationStep';
import { PersonalDataStep } from '@/screens/Affiliation/steps/PersonalDataStep';
import { PhoneVerificationStep } from '@/screens/Affiliation/steps/PhoneVerificationStep';
import {
  addressResetState,
  addressStandBy,
} from '@/state/addressOnboarding/addressOnboardingSlice';
import { selectAffiliateData } from '@/state/affiliate/affiliateSelectors';
import {
  affiliateResetState,
  setAffiliateContactInformation,
  setAffiliateData,
} from '@/state/affiliate/affiliateSlice';
import type { AppDispatch } from '@/state/store';
import { whiteContainerStyles } from '@/theme/whiteContainerStyles';

/** From a visitor to a member, in one sitting. */
export const AffiliationFlow = ({ onClose }: { onClose: () => void }) => {
  const dispatch = useDispatch<AppDispatch>();
  const data = useSelector(selectAffiliateData);
  const [step, setStep] = useState(0);

  useEffect(
    () => () => {
      dispatch(addressStandBy());
      dispatch(affiliateResetState());
      dispatch(addressResetState());
    },
    [dispatch],
  );

  return (
    <View style={whiteContainerStyles.container}>
      <FlowHeader
        title="Conviértete en soci@"
        current={step}
        stepsTitles={titlesOf(steps)}
        onClose={onClose}
      />
      {step === steps.contactInformation.stepNumber && (
        <ContactInformationStep
          onContinue={setStep}
          affiliateFormData={data}
          setAffiliateFormData={(changes) => dispatch(setAffiliateContactInformation(changes))}
        />
      )}
      {step === steps.verification.stepNumber && (
        <PhoneVerificationStep
          onContinue={setStep}
          affiliateForm={data}
          setAffiliateFormData={(changed) => dispatch(setAffiliateData(changed))}
          sendOtp
        />
      )}
      {step === steps.personalData.stepNumber && (
        <PersonalDataStep
          onContinue={setStep}
          affiliateFormData={data}
          setAffiliateFormData={(changed) => dispatch(setAffiliateData(changed))}
        />
      )}
      {step === steps.address.stepNumber && (
        <AddressStep
          phone={data.mobile_telephone}
          onConfirm={() => setStep(steps.catalogs.stepNumber)}
          onBack={() => setStep(steps.personalData.stepNumber)}
        />
      )}
    </View>
  );
};
