import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { resetShareCatalog } from '@/state/catalogs/catalogsSlice';
import { updatecatalogsConfigurationMargins } from '@/state/myMargins/myMarginsSlice';
import { type MarginsReading, useMarginsReading } from '@/state/myMargins/useMargins';
import type { AppDispatch, RootState } from '@/state/store';
import { Status } from '@/utils/status';

/** Begins a catalog with the margins that she has saved, and forgets it when she leaves. */
export const useCatalogMargins = (): MarginsReading => {
  const dispatch = useDispatch<AppDispatch>();
  const saved = useSelector(({ user }: RootState) => user.earningsMargin);
  const reading = useMarginsReading();
  const { status } = reading;

  useEffect(
    () => () => {
      dispatch(resetShareCatalog());
    },
    [dispatch],
  );
  // Those that are known, until they have been read anew. From then on they are the catalog's own,
  // whatever she edits elsewhere.
  const begin = useEffectEvent(() => {
    dispatch(updatecatalogsConfigurationMargins(saved));
  });
  useEffect(() => {
    if (status !== Status.FAILED) begin();
  }, [status]);
  return reading;
};
