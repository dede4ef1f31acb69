import { CART_PRODUCT_MAX_QUANTITY } from '@/config/buildSettings';
import { remoteConfigs } from '@/config/remoteConfig';
import type { CartLine } from './cart';

/** A limit of the bag. Its message is meant for the customer. */
export class CartError extends Error {
  override name = 'CartError';
}

/** The shop takes no more of them into the bag: that is how it says that they are sold out. */
export const tellTooMany = (name?: string): string =>
  `No hay tantas piezas disponibles${name ? ` de ${name}` : ''}.`;

type Pieces = Pick<CartLine, 'sku' | 'qty'>;

/** Whether a bag with these lines can't take so many more of one size. */
export const isTooManyOfOne = (added: { sku: string; qty: number }, lines: Pieces[]): boolean => {
  const held = lines.find(({ sku }) => sku === added.sku)?.qty || 0;
  // A build without this limit gives no number, which nothing exceeds.
  return held + added.qty > Number.parseInt(CART_PRODUCT_MAX_QUANTITY, 10);
};

/** Throws a `CartError` when the bag can't take the pieces that are to be added. */
export const checkCartRestrictions = (
  added: { sku: string; qty: number }[],
  piecesInCart = 0,
  lines: Pieces[] = [],
): void => {
  const maxItems = remoteConfigs.cartMaxItems();
  const total = added.reduce((sum, { qty }) => sum + qty, piecesInCart);
  if (total > maxItems) {
    throw new CartError(
      `Ya no se puede agregar más mercancía a tu carrito. El límite es ${maxItems} piezas.`,
    );
  }
  if (added.some((item) => isTooManyOfOne(item, lines))) {
    throw new CartError(
      `No se pueden agregar mas de ${CART_PRODUCT_MAX_QUANTITY} items del mismo producto.`,
    );
  }
};
