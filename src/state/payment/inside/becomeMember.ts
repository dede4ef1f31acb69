import { setPaymentStatus } from '@/state/order/orderSlice';
import type { SentOrder } from '@/state/order/sentOrder';
import { isOrderShown } from '@/state/payment/showOrder';
import { verifyUserRole } from '@/state/session/verifyUserRole';
import type { AppThunk } from '@/state/store';
import { getUserAffiliationMembershipInfoThunk } from '@/state/user/userOperations';
import { selectUserIsSocia } from '@/state/user/userSelectors';

/** Her membership is paid. Answers whether the shop has her as a member by now. */
export const becomeMember =
  ({ orderId }: SentOrder): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // Card sheets don't tell a card from a voucher.
    if (isOrderShown(getState(), orderId)) dispatch(setPaymentStatus('approved'));
    await dispatch(verifyUserRole());
    if (!selectUserIsSocia(getState())) return false;
    void dispatch(getUserAffiliationMembershipInfoThunk());
    return true;
  };
