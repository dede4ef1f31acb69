import { emptyProductRow, type ProductQuantityRow } from '@/domain/productRows';

export interface NewOrderValues {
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
  name: '',
  last_name: '',
  phone_check: true,
  phone: '',
  email_check: false,
  email: '',
  search: [emptyProductRow],
};
