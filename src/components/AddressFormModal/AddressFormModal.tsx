import { type ReactNode, useEffect } from 'react';
import { useFormContext } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AddressForm, type AddressFormProps } from '@/components/AddressForm/AddressForm';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { KeptForm } from '@/components/kit/Form/KeptForm';
import { Text } from '@/components/kit/Text/Text';
import type { AddressValues } from '@/domain/addresses';
import { validateZipCodeThunk } from '@/state/address/addressOperations';
import { selectAddressState } from '@/state/address/addressSelectors';
import { addressResetState } from '@/state/address/addressSlice';
import type { AppDispatch } from '@/state/store';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';
import { useLatest } from '@/utils/useLatest';

/** No client's id. */
export const OWN_ADDRESS = 'Own';

interface SheetFormProps extends Pick<AddressFormProps, 'isForClient' | 'below'> {
  formButtonLabel?: string;
  /** An address that is there already: its postal code is looked up at once. */
  formData?: Partial<AddressValues>;
  /** Takes only postal codes to which an order can be delivered. */
  mustValidateZipCodeCoverage?: boolean;
  /** The client whose new address it is, or OWN_ADDRESS: it waits after the phone has ended the app. */
  keptFor?: string;
  /** Answers whether it is saved, and the sheet closes. Until then the form is busy. */
  onSubmit: (address: AddressValues) => Promise<boolean>;
  /** Once it is saved and its sheet is closed: what follows may take the page away. */
  onSave?: () => void;
  /** Fields above those of the address. */
  children?: ReactNode;
}

interface AddressFormModalProps extends SheetFormProps {
  title: string;
  isVisible: boolean;
  /** Called by the close button, the back key and a swipe. */
  handleClose: () => void;
  /** null: what she has typed can't be swiped away. */
  swipeDirection?: null;
}

/** An address, new or to be changed, without leaving the screen that needs it. */
export const AddressFormModal = ({
  title,
  isVisible,
  handleClose,
  swipeDirection,
  ...form
}: AddressFormModalProps) => (
  <BottomSheetModal
    isVisible={isVisible}
    handleClose={handleClose}
    swipeDirection={swipeDirection}
    accessibilityLabel={title}
    fullScreen
    showCloseButton
  >
    <Text category="t1" role="heading" style={styles.title}>
      {title}
    </Text>
    <SheetForm {...form} onClose={handleClose} />
  </BottomSheetModal>
);

const SheetForm = ({
  formData,
  mustValidateZipCodeCoverage,
  keptFor,
  children,
  onSubmit,
  onSave,
  onClose,
  ...form
}: SheetFormProps & { onClose: () => void }) => {
  const dispatch = useDispatch<AppDispatch>();
  const saves = useLatest();
  const addressState = useSelector(selectAddressState);
  const zipCode = formData?.zip_code;

  // The lookup of another form says nothing about this one.
  useEffect(() => {
    dispatch(addressResetState());
    if (zipCode) void dispatch(validateZipCodeThunk(zipCode));
    return () => void dispatch(addressResetState());
  }, [dispatch, zipCode]);

  const lookUp = (code: string) =>
    void dispatch(validateZipCodeThunk(code, mustValidateZipCodeCoverage));

  const save = async (address: AddressValues) => {
    // She may have closed it meanwhile, and be typing the next one.
    const isHere = saves.begin();
    if (!(await onSubmit(address))) return;
    if (isHere()) onClose();
    onSave?.();
  };

  return (
    <CustomScrollView testID="addressFormTestId" contentContainerStyle={styles.content}>
      <AddressForm
        {...form}
        formData={formData}
        addressState={addressState}
        validateZipCode={lookUp}
        onSubmit={save}
      >
        <HeldForm />
        {keptFor !== undefined && <KeptAddress owner={keptFor} validateZipCode={lookUp} />}
        {children}
      </AddressForm>
    </CustomScrollView>
  );
};

interface KeptAddressProps extends Pick<AddressFormProps, 'validateZipCode'> {
  owner: string;
}

/** Its fields only open once its postal code has been looked up again. */
const KeptAddress = ({ owner, validateZipCode }: KeptAddressProps) => {
  const { getValues } = useFormContext<AddressValues>();
  const lookUp = () => {
    const zipCode = getValues('zip_code');
    if (zipCode) validateZipCode(zipCode);
  };
  return (
    <KeptForm storageKey={`${STORAGE_IDENTIFIERS.UNSENT_ADDRESS}${owner}`} onGiveBack={lookUp} />
  );
};

const styles = StyleSheet.create({
  // Beside the button that closes the sheet; the form scrolls below both.
  title: { marginTop: 24, marginBottom: 8, marginLeft: 16, marginRight: 56 },
  content: { paddingTop: 8, paddingHorizontal: 16, paddingBottom: 32 },
});
