import { customerGroupId, sociaGroupId } from '@/config/buildSettings';
import { findCustomAttribute } from './attributes';
import type { CartLine } from './cart';
import type { ProductFull, ProductSize } from './product';

/** The bag line of one size of a product. Throws when the size can't be sold to this customer. */
export const getCartItemInfoFromProduct = (
  product: ProductFull,
  isSocia: boolean,
  sizeSku: string,
): CartLine => {
  const size = product.children.find(({ sku }) => sku === sizeSku);
  if (!size) throw new Error(`Product ${product.sku} has no size ${sizeSku}`);
  const priceMember = getGroupPrice(size, sociaGroupId);
  const priceCustomer = getGroupPrice(size, customerGroupId);
  const usualPrice = isSocia ? priceMember : priceCustomer;
  const imageUrls = findCustomAttribute('image_urls', product)?.split(',') ?? [];
  const sizeLabel = findCustomAttribute('size_label', size) ?? '';
  return {
    productId: findCustomAttribute('id_art', product) ?? '',
    sku: size.sku,
    name: size.name,
    price: usualPrice,
    usualPrice,
    model: findCustomAttribute('modelo', product) ?? '',
    thumbnail: imageUrls[0] ?? '',
    division: findCustomAttribute('division', product) ?? '',
    imageUrls,
    priceCustomer,
    priceMember,
    attributes: {
      color: findCustomAttribute('color', product) ?? '',
      size: getSizeCode(sizeLabel, findCustomAttribute('size_list', product)),
      sizeLabel,
      corrida: findCustomAttribute('tipo_corrida', product) ?? '',
    },
  };
};

const getGroupPrice = (size: ProductSize, groupId: string): number => {
  const price = size.tier_prices.find((tier) => tier.customer_group_id === Number(groupId));
  if (!price) throw new Error(`Size ${size.sku} has no price for group ${groupId}`);
  return price.value;
};

/** The stock knows sizes by codes: a size list of "47|23.5,48|24" names 23.5 by 47. */
const getSizeCode = (label: string, sizeList: string | null): string => {
  const entries = sizeList?.split(',') ?? [];
  const entry =
    entries.find((candidate) => candidate.split('|')[1] === label) ??
    entries.find((candidate) => candidate.includes(`/${label}/`));
  return entry?.split('|')[0] || label;
};

/** The bag as analytics events list it. */
export const productsFromCartItems = (lines: CartLine[]) =>
  lines.map(({ sku, name, price, qty }) => ({
    id: sku,
    name: name?.toLowerCase() ?? '',
    price,
    quantity: qty,
  }));
