import { useFormState } from 'react-hook-form';
import { useHeldSwipe } from '@/utils/useHeldSwipe';

/** In a form: once she has begun to fill it, neither a swipe nor a message takes it away unasked. */
export const HeldForm = () => {
  useHeldSwipe(useFormState().isDirty);
  return null;
};
