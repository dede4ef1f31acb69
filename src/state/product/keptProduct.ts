import type { KeptSlice } from '@/state/keptSlices';
import { resumeProduct } from './productPageOperations';
import { productResetState } from './productSlice';

/** A product's page is found as it was left, with the chosen size, though others were open meanwhile. */
export const keptProduct: KeptSlice = {
  slice: 'product',
  identify: ({ product }) => product.page,
  resume: resumeProduct,
  leave: () => (dispatch) => {
    dispatch(productResetState());
  },
};
