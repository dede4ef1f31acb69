import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { CREDIT_CORVESSA_URL } from '@/config/buildSettings';
import { useHeldPage } from '@/utils/useHeldPage';

/** Where a member applies for her credit line: the credit service's own page. */
export const CreditRegistrationScreen = () => {
  // The page tells nobody how much of it she has filled in.
  useHeldPage(true);
  return (
    <EmbeddedPage url={CREDIT_CORVESSA_URL} title="Solicitud de crédito" isPrivate allowsCamera />
  );
};
