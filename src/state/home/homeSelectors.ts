import type { RootState } from '@/state/store';

export const selectHomeState = (state: RootState) => state.home;
