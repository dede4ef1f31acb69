import { services } from '@/config/buildSettings';
import { PICKIT } from '@/config/constants';
import type { Cart, PickitData } from '@/domain/cart';
import type { CustomerData } from '@/domain/customer';
import type { PickitPoint } from '@/domain/pickupPoint';
import { fetcher } from './fetcher';

const readEstimate = async <Answer>(response: Response): Promise<Answer> => {
  if (response.status > 204) {
    throw new Error(`Error getting Pickit estimate - Error code: ${response.status}`);
  }
  return response.json();
};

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
  const response = await fetcher(
    `${services.url}/v1/estimates/shipping`,
    'POST',
    JSON.stringify(body),
  );
  const { urlMap, uuid } = await readEstimate<{ urlMap?: string; uuid?: string }>(response);
  return { mapUrl: urlMap ?? '', uuid: uuid ?? '' };
};

/** The point that was chosen there; an empty record while none is. */
export const getPickitBudget = async (uuid: string): Promise<Partial<PickitPoint>> => {
  const response = await fetcher(
    `${services.url}/v1/estimates/shipping/pickit/budget/${encodeURIComponent(uuid)}`,
  );
  return (await readEstimate<{ point?: Partial<PickitPoint> }>(response)).point ?? {};
};
