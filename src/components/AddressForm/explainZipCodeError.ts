import { TRY_LATER_MESSAGE } from '@/services/connection';

/** The state keeps a refused lookup in the words of the log. */
export const explainZipCodeError = (error?: string | null): string | null | undefined => {
  const status = error?.match(/(?:response status |^)(\d{3})\b/)?.[1];
  if (!status) return error;
  return status === '404'
    ? 'No encontramos este código postal. Revísalo e inténtalo de nuevo.'
    : TRY_LATER_MESSAGE;
};
