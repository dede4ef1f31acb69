import type { OrderHistoryPage } from '@/domain/orderHistory';
import { isBrokenOff } from '@/domain/orderProgress';
import { Status } from '@/utils/status';

interface OrdersOfAKind {
  status: Status;
  data: OrderHistoryPage;
}

/**
 * Whoever has nothing sent home would read that she has no orders, and whose card was refused for that, that
 * the one she paid afterwards has failed. Answers nothing while a list that may be the first to have some is
 * on its way; one that couldn't be read may have some, too. Orders that are `shown` stay, whatever comes later.
 */
export const findFirstFilled = (lists: OrdersOfAKind[], shown: number): number | undefined => {
  const hasLiving = (list?: OrdersOfAKind) =>
    list?.data.orders.some((order) => !isBrokenOff(order)) ?? false;
  if (hasLiving(lists[shown])) return shown;
  if (lists[0]?.status !== Status.SUCCESS) return 0;
  const next = lists.findIndex((list) => hasLiving(list) || list.status === Status.LOADING);
  if (next >= 0) return hasLiving(lists[next]) ? next : undefined;
  const other = lists.findIndex(({ data }) => data.total_count > 0);
  return Math.max(
    0,
    other >= 0 ? other : lists.findIndex(({ status }) => status === Status.FAILED),
  );
};
