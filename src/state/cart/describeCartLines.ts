import type { CartId, CartLine } from '@/domain/cart';
import { getCartItemInfoFromProduct } from '@/domain/cartLines';
import type { CustomerNumber } from '@/domain/customer';
import type { ProductFull } from '@/domain/product';
import type { ServerCartLine } from '@/services/cartService';
import { fewAtOnce } from '@/services/fewAtOnce';
import { getProduct } from '@/services/productService';
import { isMissing } from '@/services/request';
import { readBagNote } from '@/state/waitingGoods/waitingGoods';
import { logInfo } from '@/utils/logger';
import { CART } from '@/utils/logSteps';

/** The SKU of a size is its product's, followed by two digits. */
const productOf = ({ sku }: ServerCartLine) => sku.slice(0, -2);

/** Products hardly change while she shops: those in her bag are asked for once an hour. */
const FRESH_MS = 3_600_000;
const known = new Map<string, { product: ProductFull; readAt: number }>();

const recall = (sku: string): ProductFull | undefined => {
  const last = known.get(sku);
  return last && Date.now() - last.readAt < FRESH_MS ? last.product : undefined;
};

/** One that takes longer doesn't hold up the bag. It may have arrived when the bag is read next. */
const PATIENCE_MS = 8000;

/**
 * Only a 404 says that the product is sold no more: a server that is busy knows nothing of it. Until it
 * does, what it said last holds.
 */
const findProduct = async (sku: string): Promise<ProductFull | 'sold out' | 'unread'> => {
  const last = recall(sku);
  if (last) return last;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const patience = new Promise<undefined>((resolve) => {
    timer = setTimeout(resolve, PATIENCE_MS, undefined);
  });
  const product = await Promise.race([askFor(sku), patience]);
  clearTimeout(timer);
  return product ?? known.get(sku)?.product ?? 'unread';
};

const askFor = async (sku: string, tries = 2): Promise<ProductFull | 'sold out' | undefined> => {
  try {
    // The bag may have been read again while it waited for its turn.
    const product = await fewAtOnce(async () => recall(sku) ?? getProduct(sku));
    if (!recall(sku)) known.set(sku, { product, readAt: Date.now() });
    return product;
  } catch (error) {
    if (isMissing(error)) return 'sold out';
    return tries > 1 ? askFor(sku, tries - 1) : undefined;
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
  const { alone } = await readBagNote(owner.customerId);
  const skus = [...new Set(lines.map(productOf))];
  const products = await Promise.all(skus.map((sku) => findProduct(sku)));
  return lines.map((line) => {
    const product = products[skus.indexOf(productOf(line))];
    if (product === 'unread' && !alone.includes(line.sku)) {
      return { ...describeByServer(line), isUnread: true };
    }
    if (typeof product !== 'object') return describeByServer(line);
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
