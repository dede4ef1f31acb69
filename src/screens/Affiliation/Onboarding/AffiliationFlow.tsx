/*
 * Leads a visitor through contact details, phone verification, personal data and address, then
 * opens her account and goes on to catalogs, payment and confirmation. What she types is kept in
 * the affiliate slice, while the current step comes from useMembershipFlow and decides which part
 * is drawn. Opening the account is the turning point: before it she can start over with another
 * e-mail address, after it the first step moves to personal data and the page is no longer held.
 * One account object serves opening, signing in and closing, and leaving the flow resets both
 * slices.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { FlowHeader } from '@/components/kit/FlowHeader/FlowHeader';
import { Message } from '@/components/kit/Message/Message';
import { CardPayment } from '@/components/PaymentOptions/CardPayment';
import type { AddressFormData } from '@/domain/addresses';
import { toNewCustomer } from '@/domain/onboarding';
import { openInShop } from '@/routes/places';
import { OnboardingPackageList } from '@/screens/Affiliation/Packages/OnboardingPackageList';
import { ConfirmationStep } from '@/screens/Affiliation/Purchase/ConfirmationStep';
import { MembershipPayment } from '@/screens/Affiliation/Purchase/MembershipPayment';
import { useMembershipFlow } from '@/screens/Affiliation/Purchase/useMembershipFlow';
import { useProvenPhone } from '@/screens/Affiliation/Purchase/useProvenPhone';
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
  affiliateStandby,
  setAffiliateContactInformation,
  setAffiliateData,
} from '@/state/affiliate/affiliateSlice';
import { keepReferralCode, newAccount } from '@/state/session/newAccount';
import type { AppDispatch } from '@/state/store';
import { whiteContainerStyles } from '@/theme/whiteContainerStyles';
import { getValidPhoneFormat } from '@/utils/phoneNumbers';
import { useHeldPage } from '@/utils/useHeldPage';

/**
 * Six names in the order in which the steps are drawn below; the confirmation has none.
 */
const events = [
  'afiliate_contact_details',
  'afiliate_verification',
  'afiliate_personal_details',
  'afiliate_address',
  'afiliate_catalogs',
  'afiliate_payment',
];

const goHome = () => openInShop('Home', 'Home');

interface AffiliationFlowProps {
  /** Of whoever invited her. */
  referralCode?: string;
  /**
   * Used by the header up to the confirmation, where goHome takes its place.
   */
  onClose: () => void;
}

/** From a visitor to a member, in one sitting. */
export const AffiliationFlow = ({ referralCode, onClose }: AffiliationFlowProps) => {
  // The store's own type lets the results of account.open and account.enter be awaited and checked
  // below.
  const dispatch = useDispatch<AppDispatch>();
  const data = useSelector(selectAffiliateData);
  // Shared by three steps: verification sets it, the contact step asks it whether the number may
  // skip verification, and the payment receives it whole.
  const phone = useProvenPhone();
  // newAccount is handed over uncalled, so React runs it for the first render and keeps the
  // result. Written as newAccount(), it would make a new account on each render.
  const [account] = useState(newAccount);
  const [isTaken, setTaken] = useState(false);
  const [isOpen, setOpen] = useState(false);
  // Starts as false, so the catalogs are shown while the sign-in is still running and the message
  // appears only once it has failed.
  const [hasNotEntered, setNotEntered] = useState(false);
  const { step, goTo, goBack } = useMembershipFlow({
    kind: 'membership',
    payment: steps.payment.stepNumber,
    confirmation: steps.confirmation.stepNumber,
    proof: steps.verification.stepNumber,
    // Her e-mail address would now count as taken.
    first: isOpen ? steps.personalData.stepNumber : steps.contactInformation.stepNumber,
    events,
  });

  // Her account has it all.
  useHeldPage(!isOpen && Object.values(data).some(Boolean));

  // Does not hold up the flow: the promise is not awaited, and without a code nothing is kept.
  useEffect(() => {
    if (referralCode) void keepReferralCode(referralCode);
  }, [referralCode]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: how far a step has come ends with it
  useEffect(() => {
    // Runs on mounting and after each change of step, though `step` is not read here. React runs
    // the effects of children first, so these dispatches come after whatever a new step dispatches
    // in its own mount effect.
    dispatch(affiliateStandby());
    dispatch(addressStandBy());
  }, [step, dispatch]);

  // Does nothing on mounting; the inner function is the cleanup. Neither dependency changes while
  // the flow is open, so it runs on leaving. Adding `step` or `data` to the list would close the
  // account halfway.
  useEffect(
    () => () => {
      dispatch(account.close());
      dispatch(addressStandBy());
      dispatch(affiliateResetState());
      dispatch(addressResetState());
    },
    [dispatch, account],
  );

  // Clears the flag first, so that pressing the retry button swaps the message for the catalogs
  // while the next attempt runs.
  const enter = async () => {
    setNotEntered(false);
    if (!(await dispatch(account.enter()))) setNotEntered(true);
  };

  // Answers AddressStep with true only when the account is open. On 'taken' she is sent back to
  // the contact step with isTaken set, and on another answer she stays at the address; both give
  // false.
  const openAccount = async (address: AddressFormData) => {
    // The address comes as an argument from the step, the rest from the slice.
    const customer = toNewCustomer(data, address, getValidPhoneFormat(data.mobile_telephone ?? ''));
    const opening = await dispatch(account.open(customer));
    // No return here: 'taken' goes on to the next check, which gives false.
    if (opening === 'taken') {
      setTaken(true);
      goTo(steps.contactInformation.stepNumber);
    }
    if (opening !== 'open') return false;
    setOpen(true);
    goTo(steps.catalogs.stepNumber);
    // Not awaited, so she moves on at once. A failed sign-in does not undo the account; it shows
    // up as the message on the catalogs step.
    void enter();
    return true;
  };

  const isConfirmed = step === steps.confirmation.stepNumber;
  // join turns a missing name into an empty piece, and trim takes off the space this leaves at the
  // end: "Ana", "Luna" and undefined give "Ana Luna".
  const fullName = [data.first_name, data.father_last_name, data.mother_last_name].join(' ').trim();

  // CardPayment stands outside the step conditions, so it stays mounted from step to step. A
  // failed payment also leads to the confirmation step, whose onReview goes back to the payment.
  return (
    <View style={whiteContainerStyles.container}>
      <FlowHeader
        title="Conviértete en soci@"
        current={step}
        stepsTitles={titlesOf(steps)}
        onClose={isConfirmed ? goHome : onClose}
      />
      {step === steps.contactInformation.stepNumber && (
        <ContactInformationStep
          isTaken={isTaken}
          onContinue={(next) => {
            setTaken(false);
            // She has shown that she reads what is sent to it.
            goTo(phone.isProven(data.mobile_telephone) ? steps.personalData.stepNumber : next);
          }}
          affiliateFormData={data}
          setAffiliateFormData={(changes) => dispatch(setAffiliateContactInformation(changes))}
        />
      )}
      {step === steps.verification.stepNumber && (
        <PhoneVerificationStep
          onContinue={goTo}
          onVerified={phone.setProven}
          affiliateForm={data}
          setAffiliateFormData={(changed) => dispatch(setAffiliateData(changed))}
          sendOtp
        />
      )}
      {step === steps.personalData.stepNumber && (
        <PersonalDataStep
          onContinue={goTo}
          affiliateFormData={data}
          setAffiliateFormData={(changed) => dispatch(setAffiliateData(changed))}
        />
      )}
      {step === steps.address.stepNumber && (
        <AddressStep phone={data.mobile_telephone} onConfirm={openAccount} onBack={goBack} />
      )}
      {step === steps.catalogs.stepNumber &&
        (hasNotEntered ? (
          <Message
            title="Tu cuenta ya está creada"
            text="Solo falta iniciar tu sesión para elegir tus catálogos."
            action="Intentar de nuevo"
            onPress={() => void enter()}
            style={{ flex: 1 }}
          />
        ) : (
          <OnboardingPackageList
            onChoose={() => goTo(steps.payment.stepNumber)}
            onGoBack={goBack}
          />
        ))}
      {step === steps.payment.stepNumber && (
        <MembershipPayment
          kind="membership"
          title="Ya casi terminamos, revisa los datos de tu cuenta y selecciona la forma de pago para tus catálogos"
          label="Paquete de catálogos"
          fullName={fullName}
          dob={data.dob}
          phone={phone}
          onFailure={() => goTo(steps.confirmation.stepNumber)}
          onReturn={goBack}
        />
      )}
      {isConfirmed && (
        <ConfirmationStep
          kind="membership"
          onStartPress={goHome}
          onReview={() => goTo(steps.payment.stepNumber)}
        />
      )}
      <CardPayment />
    </View>
  );
};
