import type { RootState } from '@/state/store';

export const selectMyMarginsDataState = ({ myMargins }: RootState) => myMargins;
export const selectMarginsType = ({ myMargins }: RootState) => myMargins.selectedMarginType;
export const selectLocalEarningsMargin = ({ myMargins }: RootState) =>
  myMargins.localEarningsMargin;
