import type { CustomerAddress } from '@/domain/customer';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import type { PaymentWishes } from '@/domain/payment';
import type { CartPickupStore } from '@/domain/pickupStores';

/**
 * What she has chosen for her bag, as she said it: prices and amounts follow from it. It stays until the
 * bag is ordered or emptied: the next one goes to her own door again, without a return guide. What can't be
 * had for now is shown as such, and not forgotten.
 */
export interface CheckoutChoicesState {
  type: DELIVERY_TYPE;
  /** One of her own addresses; without it, her default one. */
  ownAddressId?: CustomerAddress['id'];
  /** An address of one of her clients. */
  clientAddressId?: CustomerAddress['id'];
  storeId?: CartPickupStore['store_id'];
  hasReturnGuide: boolean;
  payment?: PaymentWishes;
  /** Which goods they were for, when the app has ended since. */
  skus?: string[];
}

export const checkoutChoicesInitialState: CheckoutChoicesState = {
  type: DELIVERY_TYPE.SOCIA_ADDRESS,
  hasReturnGuide: false,
};
