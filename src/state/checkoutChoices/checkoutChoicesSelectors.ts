import type { RootState } from '@/state/store';

export const selectCheckoutChoices = ({ checkoutChoices }: RootState) => checkoutChoices;
