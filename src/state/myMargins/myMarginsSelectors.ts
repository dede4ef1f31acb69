import { createSelector } from '@reduxjs/toolkit';
import { findEditedMargins, getMarginType, withProposedTerms } from '@/domain/margins';
import type { RootState } from '@/state/store';

export const selectMyMarginsDataState = ({ myMargins }: RootState) => myMargins;
export const selectCatalogMargins = ({ myMargins }: RootState) =>
  myMargins.catalogsConfigurationMargins;

/** As they were read last. */
export const selectStoredMargins = ({ user }: RootState) => user.earningsMargin;

/**
 * What an edit begins with. Weekly payments are proposed for a new store; one that is open shows whether it has
 * them.
 */
export const selectMarginsToEdit = createSelector(
  [selectStoredMargins, ({ sociaStore }: RootState) => Boolean(sociaStore.sociaStoreData)],
  (saved, hasStore) => (hasStore ? saved : withProposedTerms(saved)),
);

/** The margins as she is editing them. */
export const selectLocalEarningsMargin = createSelector(
  [selectMarginsToEdit, ({ myMargins }: RootState) => myMargins.editedMargins],
  (saved, edited) => ({ ...saved, ...edited }),
);
export const selectMarginsType = (state: RootState) =>
  getMarginType(selectLocalEarningsMargin(state));

/** What is proposed where nothing is saved isn't her edit. */
export const selectEditedMargins = createSelector(
  [selectLocalEarningsMargin, selectMarginsToEdit],
  findEditedMargins,
);

/** Whether she has edited what she earns. Weekly payments are proposed until her store has been read. */
export const selectAreMarginsChanged = (state: RootState): boolean =>
  'earnings_margin' in selectEditedMargins(state);

/** Whether the catalog that she is making gets other margins than those that she has saved. */
export const selectAreCatalogMarginsChanged = (state: RootState): boolean =>
  Object.keys(findEditedMargins(selectCatalogMargins(state), selectStoredMargins(state))).length >
  0;
