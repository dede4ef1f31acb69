import type { RootState } from '@/state/store';

export const selectReturnsState = ({ returns }: RootState) => returns;
export const selectFileState = ({ returns }: RootState) => returns.fileStatus;
