import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { resetShareCatalog } from '@/state/catalogs/catalogsSlice';
import { type MarginsReading, useSavedMargins } from '@/state/myMargins/useMargins';
import type { AppDispatch } from '@/state/store';

/** Begins a catalog with the margins that she has saved, and forgets it when she leaves. */
export const useCatalogMargins = (): MarginsReading => {
  const dispatch = useDispatch<AppDispatch>();
  useEffect(
    () => () => {
      dispatch(resetShareCatalog());
    },
    [dispatch],
  );
  return useSavedMargins({ isFresh: true });
};
