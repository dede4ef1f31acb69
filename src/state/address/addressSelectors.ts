import type { RootState } from '@/state/store';

export const selectAddressState = ({ address }: RootState) => address;
