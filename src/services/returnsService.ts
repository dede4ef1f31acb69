import type { CustomerNumber } from '@/domain/customer';
import { request } from './request';

/** As the backend sends it: the app reads none of its fields. */
export type ReturnGuide = Record<string, unknown>;

export const getDevolutionGuides = (
  customerId: CustomerNumber,
): Promise<{ guides: ReturnGuide[] }> =>
  request({
    path: `/v1/devolution-guide/guides?customerId=${encodeURIComponent(customerId)}`,
    failure: 'Could not retrieve devolution guides',
  });
