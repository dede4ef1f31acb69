export interface PaymentMethodsProps {
  /** The order is put together with what she chose. */
  onFinishStep: () => void;
  /** On until the step opens: each time it begins anew. */
  reset: boolean;
}

/** With what the order is paid. */
export const PaymentMethods = (_props: PaymentMethodsProps) => null;
