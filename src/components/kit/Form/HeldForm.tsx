import { use, useEffect } from 'react';
import { useFormState } from 'react-hook-form';
import { HoldSheet } from '@/components/kit/BottomSheetModal/holdSheet';
import { useHeldPage } from '@/utils/useHeldPage';

/** In a form: once she has begun to fill it, no swipe, back key or message takes it away unasked. */
export const HeldForm = () => {
  const { isDirty } = useFormState();
  const holdSheet = use(HoldSheet);
  useHeldPage(isDirty);
  useEffect(() => {
    holdSheet(isDirty);
    return () => holdSheet(false);
  }, [holdSheet, isDirty]);
  return null;
};
