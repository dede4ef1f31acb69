import type { CartId, CartLine } from '@/domain/cart';
import { getCartItemInfoFromProduct } from '@/domain/cartLines';
import type { CustomerNumber } from '@/domain/customer';
import type { ProductFull } from '@/domain/product';
import type { ServerCartLine } from '@/services/cartService';
import { getProduct } from '@/services/productService';
import { isMissing } from '@/services/request';
import { logInfo } from '@/utils/logger';
import { CART } from '@/utils/logSteps';
import { readLeftPurchase } from './leftPurchase';

/** The SKU of a size is its product's, followed by two digits. */
const productOf = ({ sku }: Pick<ServerCartLine, 'sku'>) => sku.slice(0, -2);

/**
 * The whole bag waits for it, so a request that fails is tried once more. Only a 404 says that the
 * product is sold no more: a server that is busy knows nothing of it.
 */
const findProduct = async (sku: string, tries = 2): Promise<ProductFull | undefined> => {
  try {
    return await getProduct(sku);
  } catch (error) {
    if (isMissing(error)) return undefined;
    if (tries === 1) throw error;
    return findProduct(sku, tries - 1);
  }
};

/** A product that is sold no more is still in the bag, with what the server says of it. */
const describeByServer = (line: ServerCartLine): CartLine => ({
  productId: productOf(line),
  name: '',
  price: 0,
  model: '',
  thumbnail: '',
  division: '',
  imageUrls: [],
  priceCustomer: 0,
  priceMember: 0,
  attributes: { size: '' },
  ...line,
});

interface Owner {
  isSocia: boolean;
  customerId: CustomerNumber;
  cartId?: CartId;
}

/** The server's lines with what customers see of them. */
export const describeCartLines = async (
  lines: ServerCartLine[],
  { isSocia, ...owner }: Owner,
): Promise<CartLine[]> => {
  // The shop needn't describe memberships and subscriptions as products.
  const alone = (await readLeftPurchase()).map((sku) => productOf({ sku }));
  const products = await Promise.all(
    [...new Set(lines.map(productOf))].map((sku) =>
      findProduct(sku).catch((error) => {
        if (alone.includes(sku)) return undefined;
        throw error;
      }),
    ),
  );
  return lines.map((line) => {
    const product = products.find((candidate) => candidate?.sku === productOf(line));
    if (!product) return describeByServer(line);
    const step = CART.GET_CART_ITEM_INFO;
    logInfo({ message: 'Cart Item Iteration', item: product, ...owner, step });
    try {
      const { itemId, qty, sku } = line;
      return { ...getCartItemInfoFromProduct(product, isSocia, sku), itemId, qty };
    } catch {
      return describeByServer(line);
    }
  });
};
