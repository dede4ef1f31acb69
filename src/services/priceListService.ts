import { services } from '@/config/buildSettings';
import { readAnswer } from './answers';
import { fetcher } from './fetcher';

export interface PriceListFile {
  name: string;
  url: string;
}

/** Each store's files, by the store's name. */
export type PriceLists = Record<string, PriceListFile[]>;

export const getPriceLists = async (): Promise<PriceLists> =>
  readAnswer(
    await fetcher(`${services.url}/v1/stores/pricing-list`),
    'Failure getting price lists',
  );
