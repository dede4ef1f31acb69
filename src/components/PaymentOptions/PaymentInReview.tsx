import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';

/** Her bank may charge her yet, so nothing else should be paid for the same order. */
export const PaymentInReview = () => (
  <AlertContainer
    type="info"
    message="Tu pago está en revisión. No pagues otra vez, tampoco con una referencia: si no se aprueba, te avisaremos."
  />
);
