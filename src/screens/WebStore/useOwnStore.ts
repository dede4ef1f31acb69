import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { fetchCustomStoreData } from '@/state/sociaStore/sociaStoreOperations';
import {
  selectSociaStoreData,
  selectSociaStoreDataStatus,
} from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch } from '@/state/store';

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
