import type { CustomerNumber } from '@/domain/customer';
import { send } from './request';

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
  await send({
    method: 'POST',
    path: '/v1/locations',
    body: event,
    answers: [204],
    failure: ({ status }) => `Error tracking user location - Error code: ${status}`,
  });
};
