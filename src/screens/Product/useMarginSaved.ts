import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { selectMyMarginsDataState } from '@/state/myMargins/myMarginsSelectors';
import { updateMyMarginsIdle } from '@/state/myMargins/myMarginsSlice';
import { Status } from '@/utils/status';

/** Tells when a margin that was changed on this page has been saved. */
export const useMarginSaved = (onSaved: () => void) => {
  const dispatch = useDispatch();
  const { status } = useSelector(selectMyMarginsDataState);
  const [isAwaited, setAwaited] = useState(false);
  const tell = useEffectEvent(onSaved);

  useEffect(() => {
    if (!isAwaited || status === Status.LOADING) return;
    setAwaited(false);
    if (status === Status.SUCCESS) tell();
  }, [isAwaited, status]);

  return {
    watch: () => setAwaited(true),
    forget: () => dispatch(updateMyMarginsIdle()),
  };
};
