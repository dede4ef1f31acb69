import type { RootState } from '@/state/store';

export const selectCache = ({ cache }: RootState) => cache.cache;
