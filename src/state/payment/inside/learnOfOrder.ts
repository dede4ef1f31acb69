import { isMembership } from '@/domain/purchaseKinds';
import { findPaidHere } from '@/routes/confirmations';
import { updateCart } from '@/state/cart/cartReading';
import { returnGoods } from '@/state/checkout/returnGoods';
import { fetchOrderDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import { selectOpenOrderId } from '@/state/myOrdersData/myOrdersDataSelectors';
import {
  isOver,
  isStanding,
  type OrderEnd,
  type OrderStanding,
  type SentOrder,
  toPaymentStatus,
} from '@/state/order/orderCourse';
import { orderPaymentLoadingSelector } from '@/state/order/orderSelectors';
import { setPaymentStatus } from '@/state/order/orderSlice';
import { isOfOtherPhone, sentOrdersOf } from '@/state/order/sentOrder';
import { hearOfOrder } from '@/state/payment/hearOfOrder';
import { isOrderShown } from '@/state/payment/showOrder';
import { fillNextBag, giveBagBack, takeGoodsOut } from '@/state/payment/unpaidBag';
import { verifyUserRole } from '@/state/session/verifyUserRole';
import type { AppThunk } from '@/state/store';
import { getUserAffiliationMembershipInfoThunk } from '@/state/user/userOperations';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { reportPurchase } from './purchaseReport';

/**
 * What follows from how an order stands happens here, once, and its record goes when there is nothing more to
 * hear. Call it in the orders' turn. Answers what she is still to be told.
 */
export const learnOfOrder =
  (sent: SentOrder, standing: OrderStanding): AppThunk<Promise<OrderEnd>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(sent.customerId);
    const heard = await dispatch(hearOfOrder(sent, standing));
    // Somebody else may have heard of it first.
    if (!heard || !orders.isHere()) return 'over';
    const { sent: last, end } = heard;
    if (standing.how === 'placed' && isOrderShown(getState(), last.orderId)) {
      dispatch(setPaymentStatus(toPaymentStatus(last)));
    }
    // It is tried again. Her confirmation needn't wait for that.
    const isFollowed = await dispatch(followWithBag(last, standing)).catch(() => false);
    if (!isFollowed) return end === 'confirmed' ? end : 'open';
    // She may be looking up how to pay it: it had no voucher there yet, or is paid by now.
    const isNews = standing.how === 'placed' && standing.isFinal;
    if (isNews && selectOpenOrderId(getState()) === standing.sent.orderId) {
      void dispatch(fetchOrderDetails(standing.sent.orderId, { isTold: false }));
    }
    const isPaid = standing.how === 'placed' && standing.isPaid;
    const isJoined = isPaid && isMembership(last) && isOver(end);
    if (isJoined && !(await dispatch(becomeMember()))) return 'open';
    // Ordered on another phone, it may have been her membership as well: only the shop can tell.
    if (isPaid && isOfOtherPhone(last)) void dispatch(becomeMember());
    if (isOver(end)) await orders.forget(last);
    void dispatch(returnGoods());
    // Her other tries count again.
    for (const other of standing.how === 'none' ? await orders.read() : []) {
      if (other.replacedBy === last.orderId) await orders.update(other, { replacedBy: undefined });
    }
    // Only now is it sure that her goods are still in it.
    if (end === 'failed' || end === 'unpaid') void dispatch(updateCart());
    return end;
  };

/** Her membership is paid. Answers whether the shop has her as a member by now. */
const becomeMember = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await dispatch(verifyUserRole());
  if (!selectUserIsSocia(getState())) return false;
  void dispatch(getUserAffiliationMembershipInfoThunk());
  return true;
};

/** Her bag holds what she hasn't bought, and nothing that she has. Answers or fails when that isn't so yet. */
const followWithBag =
  (sent: SentOrder, standing: OrderStanding): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (standing.how !== 'placed') {
      const isPaying = orderPaymentLoadingSelector(getState()) || findPaidHere() !== undefined;
      // She may have paid since the shop was asked.
      const isUnpaid = standing.how === 'unpaid' && !isStanding(sent);
      const isLeft = standing.how === 'none' || (isUnpaid && !isPaying);
      return !isLeft || dispatch(giveBagBack(sent));
    }
    await dispatch(takeGoodsOut(sent));
    if (!standing.isFinal || sent.isRegistered) return true;
    const registered = { ...sent, orderId: standing.sent.orderId };
    await dispatch(fillNextBag(registered));
    await sentOrdersOf(sent.customerId).update(sent, { isRegistered: true });
    dispatch(reportPurchase(registered));
    return true;
  };
