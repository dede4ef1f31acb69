import { Status } from '@/utils/status';

interface OrdersOfAKind {
  status: Status;
  data: { total_count: number };
}

/**
 * Whoever has nothing sent home would read that she has no orders. Answers nothing while a list that may
 * be the first to have some is on its way; one that couldn't be read may have some, too. Orders that are
 * `shown` stay, whatever comes later.
 */
export const findFirstFilled = (lists: OrdersOfAKind[], shown: number): number | undefined => {
  if (lists[shown]?.data.total_count) return shown;
  if (lists[0]?.status !== Status.SUCCESS) return 0;
  const next = lists.findIndex(
    ({ status, data }) => data.total_count > 0 || status === Status.LOADING,
  );
  if (next >= 0) return lists[next]?.data.total_count ? next : undefined;
  return Math.max(
    0,
    lists.findIndex(({ status }) => status === Status.FAILED),
  );
};
