import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { CREDIT_CORVESSA_URL } from '@/config/buildSettings';

/** Where a member applies for her credit line: the credit service's own page. */
export const CreditRegistrationScreen = () => (
  <EmbeddedPage url={CREDIT_CORVESSA_URL} title="Solicitud de crédito" isPrivate allowsCamera />
);
