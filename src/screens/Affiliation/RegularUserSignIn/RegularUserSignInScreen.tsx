import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { FlowHeader } from '@/components/kit/FlowHeader/FlowHeader';
import type { AddressFormData } from '@/domain/addresses';
import { type AffiliateData, toNewCustomer } from '@/domain/onboarding';
import { openInShop } from '@/routes/places';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { AddressStep } from '@/screens/Affiliation/steps/AddressStep';
import { registerUserStepsTitles } from '@/screens/Affiliation/steps/affiliationSteps';
import { findAsker } from '@/screens/Auth/SignInStep/useReturn';
import {
  createCustomerThunk,
  isOwnAccount,
} from '@/state/addressOnboarding/addressOnboardingOperations';
import { addressResetState } from '@/state/addressOnboarding/addressOnboardingSlice';
import { affiliateResetState, affiliateStandby } from '@/state/affiliate/affiliateSlice';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { resetOTPState } from '@/state/otp/otpSlice';
import { logout } from '@/state/session/sessionEnd';
import type { AppDispatch } from '@/state/store';
import { whiteContainerStyles } from '@/theme/whiteContainerStyles';
import { showToastError, showToastSuccess } from '@/utils/toast';
import { leavePage, useHeldPage } from '@/utils/useHeldPage';
import { useLatest } from '@/utils/useLatest';
import { RegularUserPersonalDataStep } from './RegularUserPersonalDataStep';

/** An account for somebody who wants to buy, not to sell. */
export const RegularUserSignInScreen = ({
  navigation,
  route,
}: FlowScreenProps<AuthRoutes, 'RegularUserSignIn'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const isSomebodyIn = useSelector(selectIsLoggedUser);
  const creations = useLatest();
  const [step, setStep] = useState(0);
  const [data, setData] = useState<AffiliateData>({});
  // An earlier attempt may have made the account without telling.
  const [mayExist, setMayExist] = useState(false);

  useEffect(
    () => () => {
      dispatch(addressResetState());
      dispatch(affiliateResetState());
      dispatch(resetOTPState());
    },
    [dispatch],
  );

  const goBack = () => {
    dispatch(affiliateStandby());
    setStep(0);
  };
  useHeldPage(step > 0, goBack);
  useHeldPage(Object.values(data).some(Boolean));

  const create = async (address: AddressFormData) => {
    const isAwaited = creations.begin();
    const customer = toNewCustomer(data, address, address.mobile_telephone);
    const outcome = await dispatch(createCustomerThunk(customer));
    if (!isAwaited()) return true;
    if (outcome.how === 'unknown') setMayExist(true);
    if (outcome.how !== 'done') return false;
    // The network may have sent it twice: then the first one made it.
    const isHers = outcome.answer === 'created' || mayExist || (await isOwnAccount(customer));
    if (!isAwaited()) return true;
    if (!isHers) {
      showToastError('El email que intenta utilizar ya se encuentra registrado.');
      return false;
    }
    // A link can lead here while somebody else is signed in, whose account this customer mustn't use.
    if (isSomebodyIn) await dispatch(logout());
    // Who was asked to sign in, as by her bag, does so now, and goes on from there. What she had typed
    // before may name no account at all.
    if (findAsker(navigation)) {
      navigation.popTo(Routes.Login, { username: customer.email }, { merge: true });
    } else {
      openInShop('Home', 'Home');
    }
    showToastSuccess('Usuario creado exitosamente!');
    return true;
  };

  return (
    <View style={whiteContainerStyles.container}>
      <FlowHeader
        title="Crear cuenta"
        current={step}
        stepsTitles={registerUserStepsTitles}
        onClose={() => leavePage(route.key, navigation.goBack)}
      />
      {step === 0 ? (
        <RegularUserPersonalDataStep
          onContinue={setStep}
          affiliateFormData={data}
          setAffiliateFormData={setData}
        />
      ) : (
        <AddressStep submitLabel="Crear cuenta" onConfirm={create} onBack={goBack} />
      )}
    </View>
  );
};
