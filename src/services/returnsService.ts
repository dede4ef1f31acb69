import { services } from '@/config/buildSettings';
import type { CustomerNumber } from '@/domain/customer';
import { readOk } from './answers';
import { fetcher } from './fetcher';

/** As the backend sends it: the app reads none of its fields. */
export type ReturnGuide = Record<string, unknown>;

export const getDevolutionGuides = async (
  customerId: CustomerNumber,
): Promise<{ guides: ReturnGuide[] }> => {
  const response = await fetcher(
    `${services.url}/v1/devolution-guide/guides?customerId=${encodeURIComponent(customerId)}`,
  );
  return readOk(response, 'Could not retrieve devolution guides');
};
