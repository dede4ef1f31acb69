import { services } from '@/config/buildSettings';
import type { CustomerNumber } from '@/domain/customer';
import { fetcher } from './fetcher';

export interface LocationTrackingEvent {
  customer_id: CustomerNumber;
  /** The position is missing while it isn't known. */
  latitude?: number;
  longitude?: number;
  flow: 'login' | 'checkout';
  channel: 'app';
  ip_address: string;
  app_version: string;
  user_agent: 'android' | 'ios';
}

export const trackLocation = async (event: LocationTrackingEvent): Promise<void> => {
  const { status } = await fetcher(`${services.url}/v1/locations`, 'POST', JSON.stringify(event));
  if (status !== 204) throw new Error(`Error tracking user location - Error code: ${status}`);
};
