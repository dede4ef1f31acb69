import { isConnectionFailure } from '@/services/connection';
import { getScannedProduct } from '@/services/productService';

/** Some labels add two signs and a "$" to the code that the shop knows. */
const ADDED = 3;

/** The URL key of the product that carries the label. */
export const findScannedProduct = async (code: string): Promise<string> => {
  try {
    return await getScannedProduct({ barcode: code });
  } catch (error) {
    const isLonger = code.endsWith('$') && code.length > ADDED;
    if (!isLonger || isConnectionFailure(error)) throw error;
    return getScannedProduct({ barcode: code.slice(0, -ADDED) });
  }
};
