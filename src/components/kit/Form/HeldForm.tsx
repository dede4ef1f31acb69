import { useFormState } from 'react-hook-form';
import { useHeldPage } from '@/utils/useHeldPage';

/** In a form: once she has begun to fill it, no swipe, back key or message takes it away unasked. */
export const HeldForm = () => {
  useHeldPage(useFormState().isDirty);
  return null;
};
