import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { fetchCustomStoreData } from '@/state/sociaStore/sociaStoreOperations';
import {
  selectSociaStoreData,
  selectSociaStoreDataStatus,
  selectSociaStoreUpdateLoading,
} from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';

/** Her store, as the sales hub has loaded it. A page that is opened by itself loads it first. */
export const useOwnStore = () => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useSelector(selectSociaStoreData);
  const status = useSelector(selectSociaStoreDataStatus);
  const read = () => void dispatch(fetchCustomStoreData());
  const readIfMissing = useEffectEvent(() => {
    if (!store) read();
  });
  useEffect(() => readIfMissing(), []);
  return { data: store, status, onRetry: read };
};

/** Her store as it is by now, to edit it: from older texts she would undo what another phone has saved. */
export const useStoreToEdit = () => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useSelector(selectSociaStoreData);
  // She may have left while it was saved, and come back before that has ended.
  const isSaving = useSelector(selectSociaStoreUpdateLoading);
  const [status, setStatus] = useState(Status.LOADING);
  const read = async () => {
    setStatus(Status.LOADING);
    const { how } = await dispatch(fetchCustomStoreData());
    setStatus(how === 'failed' ? Status.FAILED : Status.SUCCESS);
  };
  const readFirst = useEffectEvent(() => {
    if (status === Status.LOADING) void read();
  });
  useEffect(() => {
    if (!isSaving) readFirst();
  }, [isSaving]);
  return {
    data: status === Status.SUCCESS ? store : null,
    status,
    onRetry: () => void read(),
  };
};
