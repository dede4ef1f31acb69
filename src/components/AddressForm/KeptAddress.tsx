import { useFormContext } from 'react-hook-form';
import { KeptForm } from '@/components/kit/Form/KeptForm';
import type { AddressValues } from '@/domain/addresses';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';
import type { AddressFormProps } from './AddressForm';

/** No client's id. */
export const OWN_ADDRESS = 'Own';

interface KeptAddressProps extends Pick<AddressFormProps, 'validateZipCode'> {
  /** The client whose address it is, or OWN_ADDRESS. */
  owner: string;
}

/** Its fields only open once its postal code has been looked up again. */
export const KeptAddress = ({ owner, validateZipCode }: KeptAddressProps) => {
  const { getValues } = useFormContext<AddressValues>();
  const lookUp = () => {
    const zipCode = getValues('zip_code');
    if (zipCode) validateZipCode(zipCode);
  };
  return (
    <KeptForm storageKey={`${STORAGE_IDENTIFIERS.UNSENT_ADDRESS}${owner}`} onGiveBack={lookUp} />
  );
};
