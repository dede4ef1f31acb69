import type { RootState } from '@/state/store';
import type { latest } from '@/utils/lateAnswers';

/** Begins a request for the product on show. On arrival, tells whether its answer is still wanted. */
export const beginForProduct = (
  requests: Pick<ReturnType<typeof latest>, 'begin'>,
  getState: () => RootState,
): (() => boolean) => {
  const isLatest = requests.begin();
  const readSku = () => getState().product.selectedProduct?.sku;
  const sku = readSku();
  return () => isLatest() && readSku() === sku;
};
