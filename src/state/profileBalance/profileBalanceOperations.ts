import { sum } from '@/domain/prices';
import { type BalanceAnswer, getBalance } from '@/services/accountService';
import { load } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import { PartialBalancesType, type ProfileBalance } from './profileBalanceInitialState';
import { getProfileBalanceSelector } from './profileBalanceSelectors';
import { balanceFailed, balanceLoading, balanceSuccess } from './profileBalanceSlice';

const requests = latestOfCustomer();

/** Behind what she sees, nothing says that it loads, or that it has failed. */
export const getProfileBalance = (isBehind = false) =>
  load(requests, {
    begin: isBehind ? undefined : balanceLoading,
    read: async (state) => groupByType(await getBalance(selectUserCustomerId(state))),
    done: balanceSuccess,
    fail: (): AppThunk => (dispatch, getState) => {
      const { status } = getProfileBalanceSelector(getState());
      if (status === Status.LOADING) dispatch(balanceFailed());
    },
  });

const groupByType = (answer: BalanceAnswer): ProfileBalance => {
  const entries = (answer.partial_balances ?? []).map(
    ({ expiration_date, store_name, ...entry }) => ({
      ...entry,
      expirationDate: expiration_date,
      store: store_name,
    }),
  );
  const balances = Object.values(PartialBalancesType).map((type) => {
    const partialBalances = entries.filter((entry) => entry.type === type);
    const total = sum(partialBalances.map(({ balance }) => balance));
    return { type, total, partialBalances };
  });
  return {
    total: Number(answer.total_balance ?? sum(balances.map(({ total }) => total))),
    balances,
  };
};
