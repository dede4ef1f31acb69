import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { resetShareCatalog } from '@/state/catalogs/catalogsSlice';
import { resetCatalogMargins } from '@/state/myMargins/myMarginsOperations';
import { type MarginsReading, useMarginsReading } from '@/state/myMargins/useMargins';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';

/** Begins a catalog with the margins that she has saved, and forgets it when she leaves. */
export const useCatalogMargins = (): MarginsReading => {
  const dispatch = useDispatch<AppDispatch>();
  const reading = useMarginsReading();
  const { status } = reading;

  useEffect(
    () => () => {
      dispatch(resetShareCatalog());
    },
    [dispatch],
  );
  // The margins that are known, until they have been read anew. From then on they are the catalog's own,
  // whatever she edits elsewhere.
  useEffect(() => {
    if (status !== Status.FAILED) dispatch(resetCatalogMargins());
  }, [status, dispatch]);
  return reading;
};
