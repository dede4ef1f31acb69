// How the failures of the payment providers begin.
const PAYMENT_FAILURES = ['preference', 'mpflow', 'strpflow'];

/** Tells a payment that didn't happen from an order that was refused. */
export const isPaymentFailure = (message: string): boolean =>
  PAYMENT_FAILURES.some((beginning) => message.startsWith(beginning));

/** Of the card sheet: she has closed it herself. */
export const isCancellation = (code: string): boolean => /cancell?ed/i.test(code);

const NO_TELEPHONE =
  'La dirección seleccionada no tiene número telefónico cargado. Por favor, ingrese a su perfil y complete esta información para continuar.';
const NOT_CREATED = 'Hubo un error al crear la orden. Por favor, vuelva a intentar más tarde.';

/** What the customer reads when her order was refused. The message is the backend's JSON. */
export const getTelephoneError = (error: unknown): string => {
  const isAboutTelephone = getRefusedFields(error).some(
    (field) =>
      field.includes('delivery.billingAddress.telephone') ||
      field.includes('delivery.shippingAddress.telephone'),
  );
  return isAboutTelephone ? NO_TELEPHONE : NOT_CREATED;
};

const getRefusedFields = (error: unknown): string[] => {
  try {
    const refusal: unknown = JSON.parse(error instanceof Error ? error.message : '{}');
    return typeof refusal === 'object' && refusal ? Object.keys(refusal) : [];
  } catch {
    return [];
  }
};
