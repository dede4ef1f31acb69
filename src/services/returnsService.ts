import { services } from '@/config/buildSettings';
import type { CustomerNumber } from '@/domain/customer';
import { fetcher } from './fetcher';

/** As the backend sends it: the app reads none of its fields. */
export type ReturnGuide = Record<string, unknown>;

export const getDevolutionGuides = async (
  customerId: CustomerNumber,
): Promise<{ guides: ReturnGuide[] }> => {
  const response = await fetcher(
    `${services.url}/v1/devolution-guide/guides?customerId=${encodeURIComponent(customerId)}`,
  );
  if (response.status !== 200) throw new Error('Could not retrieve devolution guides');
  return response.json();
};
