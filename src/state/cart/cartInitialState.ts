import type { AnalyticsCart, Cart, NewCartItem, PickitData } from '@/domain/cart';
import { emptyPickitPoint } from '@/domain/pickupPoint';
import { Status } from '@/utils/status';

export interface CartState {
  applyCartToUserLoading: Status;
  itemLoading: Status;
  listLoading: Status;
  couponLoading: Status;
  removeCoupon: Status;
  totalLoading: Status;
  cart: Cart;
  /** What the product screen is putting together; afterwards what was added last. */
  newCartItem: NewCartItem | null;
  addingMultipleItemsStatus: Status;
  removingAllCartItemsStatus: Status;
  pickitData: PickitData;
  analytics: {
    cartInfo: AnalyticsCart;
    /** From where the product on screen was opened. */
    carrousel: boolean;
    fast_view: boolean;
    pop_up: boolean;
  };
}

export const emptyCart: Cart = { items: [], total: 0, itemsQty: 0 };

export const cartInitialState: CartState = {
  applyCartToUserLoading: Status.IDLE,
  itemLoading: Status.IDLE,
  listLoading: Status.IDLE,
  couponLoading: Status.IDLE,
  removeCoupon: Status.IDLE,
  totalLoading: Status.IDLE,
  cart: emptyCart,
  newCartItem: null,
  addingMultipleItemsStatus: Status.IDLE,
  removingAllCartItemsStatus: Status.IDLE,
  pickitData: { mapUrl: '', uuid: '', point: emptyPickitPoint },
  analytics: {
    cartInfo: { currency: 'MXN', value: 0, items: [] },
    carrousel: false,
    fast_view: false,
    pop_up: false,
  },
};
