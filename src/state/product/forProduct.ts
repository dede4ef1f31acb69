import type { RootState } from '@/state/store';
import { latest } from '@/utils/lateAnswers';

type Requests = Pick<ReturnType<typeof latest>, 'begin'>;

/**
 * Requests about the product on show, of which each page has its own latest one. An answer also comes
 * too late once another product is there:  `load(stockRequests(getState), …)`
 */
export const forProduct = (create: () => Requests = latest) => {
  const pages = new WeakMap<() => RootState, Requests>();
  return (getState: () => RootState): Requests => {
    const requests = pages.get(getState) ?? create();
    pages.set(getState, requests);
    return {
      begin: () => {
        const isLatest = requests.begin();
        const readSku = () => getState().product.selectedProduct?.sku;
        const sku = readSku();
        return () => isLatest() && readSku() === sku;
      },
    };
  };
};
