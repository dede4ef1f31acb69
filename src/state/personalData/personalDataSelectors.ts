import type { RootState } from '@/state/store';

export const selectPersonalDataState = ({ personalData }: RootState) => personalData;
