import { PICKIT } from '@/config/constants';
import type { Cart, PickitData } from '@/domain/cart';
import type { CustomerData } from '@/domain/customer';
import type { PickitPoint } from '@/domain/pickupPoint';
import { request } from './request';

const ESTIMATES = '/v1/estimates/shipping';
const failure = ({ status }: { status: number }) =>
  `Error getting Pickit estimate - Error code: ${status}`;

/** The page on which this bag's pickup point is chosen. */
export const getPickitEstimate = async (
  cart: Cart,
  { customerData }: { customerData: Partial<CustomerData> },
): Promise<Pick<PickitData, 'mapUrl' | 'uuid'>> => {
  const cart_id = String(cart.id ?? '');
  const body = {
    cart_id,
    delivery_method: PICKIT,
    cart_totals: { cart: { ...cart, cart_id }, customer: customerData },
  };
  const { urlMap, uuid } = await request<{ urlMap?: string; uuid?: string }>({
    method: 'POST',
    path: ESTIMATES,
    body,
    failure,
  });
  return { mapUrl: urlMap ?? '', uuid: uuid ?? '' };
};

/** The point that was chosen there; an empty record while none is. */
export const getPickitBudget = async (uuid: string): Promise<Partial<PickitPoint>> => {
  const { point } = await request<{ point?: Partial<PickitPoint> }>({
    path: `${ESTIMATES}/pickit/budget/${encodeURIComponent(uuid)}`,
    failure,
  });
  if (!point?.postalCode) return point ?? {};
  // As a number, it has lost its first zero.
  return { ...point, postalCode: String(point.postalCode).padStart(5, '0') };
};
