import { useFormContext } from 'react-hook-form';
import { KeptForm } from '@/components/kit/Form/KeptForm';
import type { AddressValues } from '@/domain/addresses';
import type { AddressFormProps } from './AddressForm';

interface KeptAddressProps extends Pick<AddressFormProps, 'validateZipCode'> {
  storageKey: string;
}

/** Its fields only open once its postal code has been looked up again. */
export const KeptAddress = ({ storageKey, validateZipCode }: KeptAddressProps) => {
  const { getValues } = useFormContext<AddressValues>();
  const lookUp = () => {
    const zipCode = getValues('zip_code');
    if (zipCode) validateZipCode(zipCode);
  };
  return <KeptForm storageKey={storageKey} onGiveBack={lookUp} />;
};
