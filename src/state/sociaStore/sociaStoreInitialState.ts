import type { CustomCart } from '@/domain/clientOrders';
import type { Contact } from '@/domain/customer';
import type { EarningsMargin } from '@/domain/margins';
import type { SociaStoreData, SociaStoreOwner } from '@/domain/sociaStore';
import { Status } from '@/utils/status';

/** All that she enters for a store of her own. */
export interface StoreDraft {
  owner: SociaStoreOwner;
  margins: Partial<EarningsMargin>;
  store: Pick<SociaStoreData, 'store_id' | 'welcome_message' | 'photo'>;
}

export interface SociaStoreState {
  /** Whose store it becomes, while she opens one. */
  userPersonalData: SociaStoreOwner | null;
  sociaStoreCreation: Status;
  /** The one that could not be opened: she need not enter it again. */
  unopenedStore: StoreDraft | null;
  sociaStoreDataStatus: Status;
  /** Null while she has none, or it isn't known yet. */
  sociaStoreData: SociaStoreData | null;
  sociaStoreUpdate: Status;

  /** Some client order still has products to buy. */
  hasPendingOrdersItems: boolean;
  hasPendingOrdersItemsStatus: Status;
  /** As far as the list is loaded. */
  orders: CustomCart[];
  ordersStatus: Status;
  moreOrdersStatus: Status;
  ordersTotalCount: number;
  /** The number of the last page; pages count from 0. */
  ordersTotalPages: number;

  /** The order on screen, known from its opening on. Answers about any other leave it alone. */
  openOrderId: CustomCart['cart_id'] | null;
  /** Null until it has been read. */
  orderDetails: CustomCart | null;
  /** Reading and changing it share one status, which lasts until the last of them has ended. */
  sociaStoreOrderDetailsLoading: Status;
  openOrderRequests: number;
  /** The client on screen, known from the first request on. */
  openContactId: Contact['contact_id'] | null;
  /** The client who was loaded last, with her addresses. */
  orderDetailsContact: Contact | null;
  sociaStoreOrderContactLoading: Status;

  /** What the member is writing for a client. */
  newOrder: {
    /** Tells one form from the next, also before the server has a cart for it. */
    draft: number | null;
    cart: CustomCart | null;
    loading: Status;
  };
  /** The one that she registered last: the list of orders lacks it. */
  lastPlacedOrder: CustomCart['cart_id'] | null;
}

export const sociaStoreInitialState: SociaStoreState = {
  userPersonalData: null,
  sociaStoreCreation: Status.IDLE,
  unopenedStore: null,
  sociaStoreDataStatus: Status.IDLE,
  sociaStoreData: null,
  sociaStoreUpdate: Status.IDLE,
  hasPendingOrdersItems: false,
  hasPendingOrdersItemsStatus: Status.IDLE,
  orders: [],
  ordersStatus: Status.IDLE,
  moreOrdersStatus: Status.IDLE,
  ordersTotalCount: 0,
  ordersTotalPages: 0,
  openOrderId: null,
  orderDetails: null,
  sociaStoreOrderDetailsLoading: Status.IDLE,
  openOrderRequests: 0,
  openContactId: null,
  orderDetailsContact: null,
  sociaStoreOrderContactLoading: Status.IDLE,
  newOrder: { draft: null, cart: null, loading: Status.IDLE },
  lastPlacedOrder: null,
};
