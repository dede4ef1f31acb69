import { request } from './request';

export interface PriceListFile {
  name: string;
  url: string;
}

/** Each store's files, by the store's name. */
export type PriceLists = Record<string, PriceListFile[]>;

export const getPriceLists = (): Promise<PriceLists> =>
  request({ path: '/v1/stores/pricing-list', failure: 'Failure getting price lists' });
