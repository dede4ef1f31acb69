import { verifyUserRole } from '@/state/session/verifyUserRole';
import type { AppThunk } from '@/state/store';
import { getUserAffiliationMembershipInfoThunk } from '@/state/user/userOperations';
import { selectUserIsSocia } from '@/state/user/userSelectors';

/** Her membership is paid. Answers whether the shop has her as a member by now. */
export const becomeMember = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await dispatch(verifyUserRole());
  if (!selectUserIsSocia(getState())) return false;
  void dispatch(getUserAffiliationMembershipInfoThunk());
  return true;
};
