import type { RootState } from '@/state/store';

export const getProfileBalanceSelector = ({ profileBalance }: RootState) => profileBalance;
