import type { RootState } from '@/state/store';
import type { latest } from '@/utils/lateAnswers';

type Requests = Pick<ReturnType<typeof latest>, 'begin'>;

/** Requests about the product on show: an answer also comes too late once another one is there. */
export const forProduct = (requests: Requests, getState: () => RootState): Requests => ({
  begin: () => {
    const isLatest = requests.begin();
    const readSku = () => getState().product.selectedProduct?.sku;
    const sku = readSku();
    return () => isLatest() && readSku() === sku;
  },
});
