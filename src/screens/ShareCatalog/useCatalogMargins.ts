import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { resetShareCatalog } from '@/state/catalogs/catalogsSlice';
import type { AppDispatch } from '@/state/store';
import { getEarningsMargin } from '@/state/user/userOperations';

/**
 * Begins a catalog with the margins that she has saved, and forgets it when she leaves. True once
 * they are there, or out of reach: a late answer would undo what she has chosen by then.
 */
export const useCatalogMargins = (): boolean => {
  const dispatch = useDispatch<AppDispatch>();
  const [areRead, setRead] = useState(false);
  useEffect(() => {
    void dispatch(getEarningsMargin()).then(() => setRead(true));
    return () => {
      dispatch(resetShareCatalog());
    };
  }, [dispatch]);
  return areRead;
};
