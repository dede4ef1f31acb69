import type { RootState } from '@/state/store';

export const selectAddressState = ({ addressOnboarding }: RootState) => addressOnboarding;
