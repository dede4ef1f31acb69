import { emptyProductRow, type ProductQuantityRow } from '@/domain/productRows';

export interface NewOrderValues {
  /** The client whom she has chosen; empty for one whom she types. */
  contact_id: string;
  name: string;
  last_name: string;
  phone_check: boolean;
  /** Ten digits. */
  phone: string;
  email_check: boolean;
  email: string;
  search: ProductQuantityRow[];
}

export const emptyOrder: NewOrderValues = {
  contact_id: '',
  name: '',
  last_name: '',
  phone_check: true,
  phone: '',
  email_check: false,
  email: '',
  search: [emptyProductRow],
};
