import { use, useEffect } from 'react';
import { type FieldValues, useFormContext, useFormState } from 'react-hook-form';
import { HoldSheet } from '@/components/kit/BottomSheetModal/holdSheet';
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
  useEffect(() => {
    if (sent) resetDefaultValues(sent);
  }, [sent, resetDefaultValues]);
  useHeldPage(isDirty);
  useEffect(() => {
    holdSheet(isDirty);
    return () => holdSheet(false);
  }, [holdSheet, isDirty]);
  return null;
};
