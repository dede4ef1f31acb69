import type { RootState } from '@/state/store';

export const selectSplashState = ({ splash }: RootState) => splash;
