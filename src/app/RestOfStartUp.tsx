import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { selectSplashState } from '@/state/splash/splashSelectors';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';
import { doTheRest } from './startUp';

/** Begins once the first screen has been drawn. */
export const RestOfStartUp = () => {
  const dispatch = useDispatch<AppDispatch>();
  const isOpen = useSelector(selectSplashState).status === Status.SUCCESS;
  useEffect(() => {
    if (isOpen) void dispatch(doTheRest());
  }, [dispatch, isOpen]);
  return null;
};
