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
  `Entrega estimada: ${(!useDefault && formatDays(estimate)) || Delivery.DEFAULT_DELIVERY_ESTIMATE}`;

/** "2 a 4 días hábiles"; nothing where the days aren't known. */
export const formatDays = (
  estimate?: Partial<Pick<DeliveryEstimate, 'minimumDays' | 'maximumDays'>> | null,
): string | undefined => {
  if (!estimate?.minimumDays || !estimate.maximumDays) return undefined;
  const { minimumDays, maximumDays } = estimate;
  const days = minimumDays === maximumDays ? maximumDays : `${minimumDays} a ${maximumDays}`;
  return `${days} días hábiles`;
};
