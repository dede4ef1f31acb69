import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AddressForm } from '@/components/AddressForm/AddressForm';
import { toAddressValues } from '@/components/AddressForm/toAddressValues';
import { Screen } from '@/components/kit/Screen/Screen';
import type { AddressFormData, AddressValues, PostalCodeRecord } from '@/domain/addresses';
import {
  addressUpdateCustomFormData,
  validateZipCodeThunk,
} from '@/state/addressOnboarding/addressOnboardingOperations';
import { selectAddressState } from '@/state/addressOnboarding/addressOnboardingSelectors';
import {
  addressUpdateFormData,
  zipCodeResetStatus,
} from '@/state/addressOnboarding/addressOnboardingSlice';
import type { AppDispatch } from '@/state/store';
import { useHeldPage } from '@/utils/useHeldPage';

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
  const isSent = useRef(false);
  const [isSending, setSending] = useState(false);
  // Who changes something while her account is made would be told that somebody else has it.
  useHeldPage(isSending, () => {});

  const lookUp = (zipCode: string) => void dispatch(validateZipCodeThunk(zipCode.trim()));
  // Back at an address whose place was found, she can go on at once.
  const open = useEffectEvent(() => {
    if (addressFormData.state.name) lookUp(addressFormData.zip_code);
  });
  useEffect(() => {
    open();
    return () => {
      dispatch(zipCodeResetStatus());
    };
  }, [dispatch]);

  const leave = (values: AddressValues) => {
    if (isSent.current) return;
    // Another postal code that she hasn't had looked up lies elsewhere.
    const place = values.state ? address : { colonies: [] };
    dispatch(addressUpdateFormData(toAddressFormData(values, place)));
  };

  const submit = async (values: AddressValues) => {
    const confirmed = toAddressFormData(values, address);
    dispatch(addressUpdateCustomFormData(confirmed));
    setSending(true);
    isSent.current = true;
    const hasFailed = (await onConfirm(confirmed)) === false;
    isSent.current = !hasFailed;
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
          ...toAddressValues(addressFormData),
          mobile_telephone: addressFormData.mobile_telephone || phone,
        }}
        validateZipCode={lookUp}
        onBack={onBack}
        onSubmit={submit}
        onLeave={leave}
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
  colony: place.colonies?.find(({ name }) => name === colony),
});
