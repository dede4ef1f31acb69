import { Delivery } from '@/config/delivery';

/** Working days until an order arrives. A postal code that isn't served has no `id`. */
export interface DeliveryEstimate {
  id?: number | string;
  minimumDays: number;
  maximumDays: number;
}

export const formatDeliveryEstimates = ({
  estimate,
  useDefault = false,
}: {
  estimate?: Partial<DeliveryEstimate> | null;
  useDefault?: boolean;
}): string =>
  `Entrega estimada: ${(!useDefault && getDays(estimate)) || Delivery.DEFAULT_DELIVERY_ESTIMATE}`;

const getDays = (estimate?: Partial<DeliveryEstimate> | null): string | null => {
  if (!estimate?.minimumDays || !estimate.maximumDays) return null;
  const { minimumDays, maximumDays } = estimate;
  const days = minimumDays === maximumDays ? maximumDays : `${minimumDays} a ${maximumDays}`;
  return `${days} días hábiles`;
};
