import { AddressFormModal } from '@/components/AddressFormModal/AddressFormModal';
import type { AddressValues } from '@/domain/addresses';
import type { Contact } from '@/domain/customer';
import { ContactFields } from './ContactFields';

/** With the client's own data, where the form asks for them. */
export interface ContactAddressValues extends AddressValues {
  firstname?: string;
  lastname?: string;
  mobile_telephone?: string;
  /** Of the client that was picked from the list. */
  contact_id?: Contact['contact_id'];
}

interface ContactAddressFormModalProps {
  isVisible: boolean;
  /** Called with false by the close button, the back key and a swipe. */
  setIsVisible: (isVisible: boolean) => void;
  title: string;
  formButtonLabel?: string;
  /** An address that is there already: its postal code is looked up at once. */
  formData?: Partial<ContactAddressValues>;
  /** Whose address it is can't be chosen any more. */
  isEditing?: boolean;
  /** The client is known: only her address is asked for. */
  disableContactEdition?: boolean;
  /** Takes only postal codes to which an order can be delivered. */
  mustValidateZipCodeCoverage?: boolean;
  /** Whose new address it is, where it waits for her after the phone has ended the app. */
  keptFor?: string;
  /** null: what she has typed can't be swiped away. */
  swipeDirection?: null;
  /** Answers whether it is saved, and the sheet closes. Until then the form is busy. */
  onSubmit: (address: ContactAddressValues) => Promise<boolean>;
  onSave?: () => void;
}

/** Where a member's client receives what she buys. */
export const ContactAddressFormModal = ({
  setIsVisible,
  isEditing = false,
  disableContactEdition = false,
  ...form
}: ContactAddressFormModalProps) => (
  <AddressFormModal {...form} isForClient handleClose={() => setIsVisible(false)}>
    {!disableContactEdition && <ContactFields canSearch={!isEditing} />}
  </AddressFormModal>
);
