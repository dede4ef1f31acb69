import { getMarginType } from '@/domain/margins';
import type { RootState } from '@/state/store';

export const selectMyMarginsDataState = ({ myMargins }: RootState) => myMargins;
/** The type that she is editing. */
export const selectMarginsType = ({ myMargins }: RootState) =>
  getMarginType(myMargins.localEarningsMargin);
export const selectCatalogMargins = ({ myMargins }: RootState) =>
  myMargins.catalogsConfigurationMargins;
export const selectLocalEarningsMargin = ({ myMargins }: RootState) =>
  myMargins.localEarningsMargin;

/** As they were read last. */
export const selectStoredMargins = ({ user }: RootState) => user.earningsMargin;

/** Whether she has changed what is saved. What is proposed where nothing is doesn't count. */
export const selectAreMarginsChanged = ({ myMargins, user }: RootState): boolean => {
  const edited: Record<string, unknown> = myMargins.localEarningsMargin;
  return (
    getMarginType(edited) !== getMarginType(user.earningsMargin) ||
    Object.entries(user.earningsMargin).some(
      ([field, saved]) => String(edited[field]) !== String(saved),
    )
  );
};
