import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';

/** Her bank may charge her yet; if it refuses, she pays another way. */
export const PaymentInReview = () => (
  <AlertContainer
    type="info"
    message="Tu pago está en revisión. Si pagas otra vez, aunque sea con una referencia, podrías pagar dos veces."
  />
);
