import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { resetShareCatalog } from '@/state/catalogs/catalogsSlice';
import { resetLocalEarningsMargin } from '@/state/myMargins/myMarginsOperations';
import { Status } from '@/state/status';
import type { AppDispatch } from '@/state/store';
import { getEarningsMargin } from '@/state/user/userOperations';
import { selectAreMarginsKnown } from '@/state/user/userSelectors';

export interface MarginsReading {
  status: Status;
  retry: () => void;
}

/**
 * Begins a catalog with the margins that she has saved, and forgets it when she leaves. Until they are
 * there she can't change them: a late answer would undo what she has chosen by then.
 */
export const useCatalogMargins = (): MarginsReading => {
  const dispatch = useDispatch<AppDispatch>();
  const areKnown = useSelector(selectAreMarginsKnown);
  const [status, setStatus] = useState(Status.LOADING);

  const read = async () => {
    setStatus(Status.LOADING);
    const isRead = await dispatch(getEarningsMargin());
    // As she saved them last, and not as she changed them for another catalog.
    if (!isRead && areKnown) dispatch(resetLocalEarningsMargin());
    setStatus(isRead || areKnown ? Status.SUCCESS : Status.FAILED);
  };
  const begin = useEffectEvent(() => void read());
  useEffect(() => {
    begin();
    return () => {
      dispatch(resetShareCatalog());
    };
  }, [dispatch]);

  return { status, retry: () => void read() };
};
