import { sum } from '@/domain/prices';
import { type BalanceAnswer, getBalance } from '@/services/accountService';
import { load, loadBehind } from '@/state/operations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { PartialBalancesType, type ProfileBalance } from './profileBalanceInitialState';
import { balanceFailed, balanceLoading, balanceSuccess } from './profileBalanceSlice';

const requests = latestOfCustomer();

export const getProfileBalance = (isBehind = false) =>
  (isBehind ? loadBehind : load)(requests, {
    begin: balanceLoading,
    read: async (state) => groupByType(await getBalance(selectUserCustomerId(state))),
    done: balanceSuccess,
    fail: balanceFailed,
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
