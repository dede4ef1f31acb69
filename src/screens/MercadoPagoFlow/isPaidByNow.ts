import type { CustomerNumber } from '@/domain/customer';
import { isPaid } from '@/domain/orderProgress';
import { getOrderDetails } from '@/services/orderHistoryService';
import { RefusedRequest } from '@/services/request';
import type { OrderId } from '@/state/order/orderInitialState';

/** Whether the shop has an order's money. Fails when that can't be found out. */
export const isPaidByNow = async (customerId: CustomerNumber, orderId: OrderId) => {
  try {
    return isPaid(await getOrderDetails(customerId, orderId));
  } catch (error) {
    // An order may have no details before it is paid.
    if (error instanceof RefusedRequest && error.status === 404) return false;
    throw error;
  }
};
