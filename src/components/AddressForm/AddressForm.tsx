import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorMessageBanner } from '@/components/kit/ErrorMessageBanner/ErrorMessageBanner';
import { Form, type FormProps } from '@/components/kit/Form/Form';
import { Text } from '@/components/kit/Text/Text';
import { useSpoken } from '@/components/kit/Text/useSpoken';
import type { AddressValues } from '@/domain/addresses';
import type { AddressState } from '@/state/address/addressInitialState';
import type { TextCategory } from '@/theme/textCategories';
import { Status } from '@/utils/status';
import { AddressFormFields } from './AddressFormFields';
import { explainZipCodeError } from './explainZipCodeError';

export interface AddressFormProps
  extends Pick<FormProps<AddressValues>, 'onSubmit' | 'onLeave' | 'onBack' | 'formButtonLabel'> {
  title?: string;
  titleCategory?: TextCategory;
  /** The owner's: where the postal code lies, and how far looking it up and saving have come. */
  addressState: Omit<AddressState, 'error'> & { error?: string | null };
  /** Looks a postal code of five digits up and puts the answer into `addressState`. */
  validateZipCode: (zipCode: string) => void;
  /** What the fields start with. */
  formData?: Partial<AddressValues>;
  /** A client's address: her phone number is known, and nobody needs a reference. */
  isForClient?: boolean;
  /** Fields above those of the address. */
  children?: ReactNode;
  /** What stands below the fields of the address. */
  below?: ReactNode;
}

/** An address in Mexico. Its fields open once the postal code has been looked up. */
export const AddressForm = ({
  title,
  titleCategory = 't1',
  addressState,
  validateZipCode,
  formData,
  formButtonLabel = 'Continuar',
  isForClient = false,
  children,
  below,
  onSubmit,
  ...form
}: AddressFormProps) => {
  const { status, zipCodeStatus } = addressState;
  // Another postal code has to be looked up anew. That of a saved address is, without her asking.
  const [isEdited, setEdited] = useState<boolean>();
  const place = zipCodeStatus === Status.SUCCESS && !isEdited ? addressState.address : undefined;
  const names = [place?.municipality?.name, place?.state?.name].filter(Boolean).join(', ');
  // A screen reader doesn't tell of fields that are filled and open now.
  useSpoken(isEdited === false ? names : '');

  return (
    <View testID="address-form">
      {title && (
        <Text category={titleCategory} role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      {status === Status.FAILED && (
        <ErrorMessageBanner
          testID="address-form-error"
          errorMessage={`Tuvimos un problema para guardar tu registro. Vuelve a presionar ${formButtonLabel} para intentarlo de nuevo`}
        />
      )}
      <Text category="b2" style={styles.note}>
        * Campos obligatorios
      </Text>
      <Form
        {...form}
        formButtonLabel={formButtonLabel}
        // A postal code outside of cities names none, but nobody delivers to an address without one.
        onSubmit={(values: AddressValues) =>
          onSubmit({ ...values, city: values.city || values.municipality })
        }
        defaultValues={formData}
        disabled={!place}
        isLoading={status === Status.LOADING}
      >
        {children}
        <AddressFormFields
          isForClient={isForClient}
          place={place}
          zipCodeError={
            zipCodeStatus === Status.FAILED && !isEdited
              ? explainZipCodeError(addressState.error)
              : undefined
          }
          isLoading={[status, zipCodeStatus].includes(Status.LOADING)}
          isEdited={isEdited === true}
          onZipCodeChange={() => setEdited(true)}
          validateZipCode={(zipCode) => {
            setEdited(false);
            validateZipCode(zipCode);
          }}
        />
        {below}
      </Form>
    </View>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 16 },
  note: { marginBottom: 16 },
});
