import type { RootState } from '@/state/store';

export const selectMenuState = ({ menu }: RootState) => menu;
