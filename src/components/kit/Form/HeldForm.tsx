import { use, useEffect, useLayoutEffect } from 'react';
import { type FieldValues, useFormContext, useFormState } from 'react-hook-form';
import { HoldSheet, IsSheetLeaving } from '@/components/kit/BottomSheetModal/holdSheet';
import { useHeldPage } from '@/utils/useHeldPage';

interface HeldFormProps {
  /** What the fields held when they were sent, on a page that stays: it isn't lost any more. */
  sent?: FieldValues;
}

/** In a form: once she has begun to fill it, no swipe, back key or message takes it away unasked. */
export const HeldForm = ({ sent }: HeldFormProps) => {
  const { resetDefaultValues } = useFormContext();
  const { isDirty } = useFormState();
  const holdSheet = use(HoldSheet);
  const isHeld = !use(IsSheetLeaving) && isDirty;
  useEffect(() => {
    if (sent) resetDefaultValues(sent);
  }, [sent, resetDefaultValues]);
  useHeldPage(isHeld);
  useLayoutEffect(() => {
    holdSheet(isHeld);
    return () => holdSheet(false);
  }, [holdSheet, isHeld]);
  return null;
};
