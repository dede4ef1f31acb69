import type {
  ContestDetails,
  OrderDetails,
  OrderHistoryEntry,
  OrderHistoryPage,
} from '@/domain/orderHistory';
import type { OrderSchedule } from '@/domain/orderSchedule';
import type { Store } from '@/domain/store';
import { Status } from '@/utils/status';

export interface MyOrdersDataState {
  myOrders: {
    deliveryOrders: OrderHistoryPage;
    pickupOrders: OrderHistoryPage;
    apartadosOrders: OrderHistoryPage;
    pickitOrders: OrderHistoryPage;
    searchOrders: OrderHistoryPage;
    deliveryStatus: Status;
    pickupStatus: Status;
    apartadosStatus: Status;
    pickitStatus: Status;
    searchStatus: Status;
  };
  myOrderDetails: {
    /** Whose details these are, or will be. */
    orderId: OrderHistoryEntry['magento_order_id'] | null;
    selectedOrder: OrderDetails | null;
    selectedStore?: Store | null;
    orderSchedule: OrderSchedule | null;
    status: Status;
    /** Of the booking of an appointment. */
    orderScheduleState: Status;
  };
  myContestDetails: {
    status: Status;
    /** It has been read before, or that has failed: what is shown of it stays where it is. */
    isAnswered: boolean;
    details: ContestDetails;
  };
}

const noOrders: OrderHistoryPage = { total_count: 0, orders: [] };

export const myOrdersDataInitialState: MyOrdersDataState = {
  myOrders: {
    deliveryOrders: noOrders,
    pickupOrders: noOrders,
    apartadosOrders: noOrders,
    pickitOrders: noOrders,
    searchOrders: noOrders,
    deliveryStatus: Status.IDLE,
    pickupStatus: Status.IDLE,
    apartadosStatus: Status.IDLE,
    pickitStatus: Status.IDLE,
    searchStatus: Status.IDLE,
  },
  myOrderDetails: {
    orderId: null,
    selectedOrder: null,
    selectedStore: null,
    orderSchedule: null,
    status: Status.IDLE,
    orderScheduleState: Status.IDLE,
  },
  myContestDetails: {
    status: Status.IDLE,
    isAnswered: false,
    details: { customerId: 0, goal: 0, current: 0, missing: 0, updated_date: '', percentage: 0 },
  },
};
