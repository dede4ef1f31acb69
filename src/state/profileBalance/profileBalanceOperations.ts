import { toCents } from '@/domain/prices';
import { type BalanceAnswer, getBalance } from '@/services/accountService';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { PartialBalancesType, type ProfileBalance } from './profileBalanceInitialState';
import { balanceFailed, balanceLoading, balanceSuccess } from './profileBalanceSlice';

const requests = latestOfCustomer();

export const getProfileBalance = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isAwaited = requests.begin();
  dispatch(balanceLoading());
  try {
    const balance = await getBalance(selectUserCustomerId(getState()));
    if (isAwaited()) dispatch(balanceSuccess(groupByType(balance)));
  } catch {
    if (isAwaited()) dispatch(balanceFailed());
  }
};

const groupByType = (answer: BalanceAnswer | null): ProfileBalance => {
  if (!answer) return { total: 0, balances: [] };
  const entries = answer.partial_balances.map(({ expiration_date, store_name, ...entry }) => ({
    ...entry,
    expirationDate: expiration_date,
    store: store_name,
  }));
  const balances = Object.values(PartialBalancesType).map((type) => {
    const partialBalances = entries.filter((entry) => entry.type === type);
    const cents = partialBalances.reduce((sum, { balance }) => sum + toCents(balance), 0);
    return { type, total: cents / 100, partialBalances };
  });
  return { total: answer.total_balance, balances };
};
