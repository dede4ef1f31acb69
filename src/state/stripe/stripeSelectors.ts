import type { RootState } from '@/state/store';

export const selectStripeInfo = ({ stripe }: RootState) => stripe;
