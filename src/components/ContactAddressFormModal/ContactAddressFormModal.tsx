import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AddressForm, type AddressValues } from '@/components/AddressForm/AddressForm';
import { BottomSheetModal } from '@/components/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/CustomScrollView/CustomScrollView';
import { validateZipCodeThunk } from '@/state/address/addressOperations';
import { selectAddressState } from '@/state/address/addressSelectors';
import { addressResetState } from '@/state/address/addressSlice';
import type { AppDispatch } from '@/state/store';

interface ContactAddressProps {
  title: string;
  formButtonLabel?: string;
  /** An address that is there already: its postal code is looked up at once. */
  formData?: Partial<AddressValues>;
  /** A promise keeps the form busy until it ends. */
  onSubmit: (address: AddressValues) => unknown;
}

interface ContactAddressFormModalProps extends ContactAddressProps {
  isVisible: boolean;
  /** Called with false by the close button, the back key and a swipe. */
  setIsVisible: (isVisible: boolean) => void;
}

/** Where a member's client receives what she buys. */
export const ContactAddressFormModal = ({
  isVisible,
  setIsVisible,
  ...form
}: ContactAddressFormModalProps) => (
  <BottomSheetModal
    isVisible={isVisible}
    handleClose={() => setIsVisible(false)}
    accessibilityLabel={form.title}
    fullScreen
    showCloseButton
  >
    <ContactAddressForm {...form} />
  </BottomSheetModal>
);

const ContactAddressForm = ({ formData, ...form }: ContactAddressProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const addressState = useSelector(selectAddressState);
  const zipCode = formData?.zip_code;

  // The lookup of another form says nothing about this one.
  useEffect(() => {
    dispatch(addressResetState());
    if (zipCode) void dispatch(validateZipCodeThunk(zipCode));
    return () => void dispatch(addressResetState());
  }, [dispatch, zipCode]);

  return (
    <CustomScrollView testID="addressFormTestId" contentContainerStyle={styles.content}>
      <AddressForm
        {...form}
        isForClient
        formData={formData}
        addressState={addressState}
        validateZipCode={(code) => void dispatch(validateZipCodeThunk(code))}
      />
    </CustomScrollView>
  );
};

const styles = StyleSheet.create({
  content: { paddingTop: 24, paddingHorizontal: 16, paddingBottom: 32 },
});
