import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AddressForm, type AddressValues } from '@/components/AddressForm/AddressForm';
import { Screen } from '@/components/kit/Screen/Screen';
import type { PostalCodeRecord } from '@/domain/addresses';
import type { AddressFormData } from '@/domain/onboarding';
import {
  addressUpdateCustomFormData,
  validateZipCodeThunk,
} from '@/state/addressOnboarding/addressOnboardingOperations';
import { selectAddressState } from '@/state/addressOnboarding/addressOnboardingSelectors';
import { zipCodeResetStatus } from '@/state/addressOnboarding/addressOnboardingSlice';
import type { AppDispatch } from '@/state/store';
import { useBackKey } from '@/utils/useBackKey';

interface AddressStepProps {
  submitLabel?: string;
  /** Gets the address when she has confirmed it; answers false if that came to nothing. */
  onConfirm: (address: AddressFormData) => unknown;
  onBack: () => void;
  /** Her number so far. */
  phone?: string;
}

/** Where her orders will go. */
export const AddressStep = ({ submitLabel, onConfirm, onBack, phone }: AddressStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const page = useRef<ScrollView>(null);
  const addressState = useSelector(selectAddressState);
  const { address, addressFormData } = addressState;
  const [isSending, setSending] = useState(false);
  // Who changes something while her account is made would be told that somebody else has it.
  useBackKey(isSending, () => {});

  const lookUp = (zipCode: string) => {
    if (zipCode.trim()) void dispatch(validateZipCodeThunk(zipCode.trim()));
  };
  // Back at an address that she has confirmed, she can change it at once.
  const open = useEffectEvent(() => lookUp(addressFormData.zip_code));
  useEffect(() => {
    open();
    return () => {
      dispatch(zipCodeResetStatus());
    };
  }, [dispatch]);

  const submit = async (values: AddressValues) => {
    const confirmed = toAddressFormData(values, address);
    dispatch(addressUpdateCustomFormData(confirmed));
    setSending(true);
    const hasFailed = (await onConfirm(confirmed)) === false;
    setSending(false);
    if (hasFailed) page.current?.scrollTo({ y: 0, animated: true });
  };

  return (
    <Screen ref={page}>
      <AddressForm
        title="Ahora agrega el domicilio donde se enviarán tus pedidos"
        titleCategory="t2"
        addressState={addressState}
        formButtonLabel={submitLabel}
        formData={{
          ...addressFormData,
          mobile_telephone: addressFormData.mobile_telephone || phone,
          colony: addressFormData.colony?.name,
          state: addressFormData.state.name,
          municipality: addressFormData.municipality.name,
        }}
        validateZipCode={lookUp}
        onBack={onBack}
        onSubmit={submit}
      />
    </Screen>
  );
};

/** The postal code knows more of a place than its name, unless she had to type it. */
export const toAddressFormData = (
  { state, municipality, colony, ...values }: AddressValues,
  place: PostalCodeRecord,
): AddressFormData => ({
  ...values,
  mobile_telephone: values.mobile_telephone ?? '',
  state: place.state?.name ? place.state : { name: state },
  municipality: place.municipality?.name ? place.municipality : { name: municipality },
  colony: place.colonies.find(({ name }) => name === colony),
});
