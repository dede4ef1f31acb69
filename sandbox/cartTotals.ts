import type { Carrier, Cart, CartLine, TotalsOptions } from './carts';
import { CREDIT_FEE_SKU, creditFeeOf, creditLineOf } from './creditLines';
import { customersOf, isMember } from './customers';
import { type Coupon, findCoupon } from './data/coupons';
import { isoDay } from './data/days';
import type { Promotion } from './data/offers';
import { findPackage } from './data/onboardingPackages';
import type { Product } from './data/productRecord';
import { productBySizeSku } from './data/products';
import type { ProductSize } from './data/sizes';
import type { World } from './world';

/** Amounts are in cents until the answer is written. */
interface Piece {
  line: CartLine;
  price: number;
  /** What is left of the price after promotions and the coupon. */
  adjusted: number;
  bundle?: Promotion;
}

const SECOND_AT_HALF = 'Promo 2do al 50%';
const RETURN_GUIDE = 30_00;
const HOME_DELIVERY = 79_00;
/** What the app's texts say of large orders. */
const PIECES_INCLUDED = 10;
const MORE_PIECES = 8_00;

const deliveryPrices: Record<Carrier, number> = {
  flatrateone: HOME_DELIVERY,
  flatratetwo: HOME_DELIVERY,
  flatratethree: 0,
  flatratefour: 49_00,
  flatratefive: HOME_DELIVERY,
};

const cents = (pesos: number) => Math.round(pesos * 100);
const pesos = (amount: number) => amount / 100;
const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

const promotionFor = ({ promotions }: Product, member: boolean): Promotion | undefined =>
  promotions.find(
    ({ client_type, end_date }) =>
      Date.parse(end_date.replace('.000Z', '-06:00')) >= Date.now() &&
      (client_type === 'ANY' || client_type === (member ? 'MEMBER' : 'CUSTOMER')),
  );

/** A promotion that needs no second piece is in the price already. */
const offerOf = (product: Product, size: ProductSize, member: boolean) => {
  const promotion = promotionFor(product, member);
  const bundle = promotion && promotion.required_quantity > 1 ? promotion : undefined;
  const listPrice = member ? size.price.member : size.price.customer;
  return { bundle, price: promotion && !bundle ? promotion.discounted_price : listPrice };
};

/** What one piece costs in the bag. */
export const priceInBag = (product: Product, size: ProductSize, member: boolean): number =>
  offerOf(product, size, member).price;

const piecesOf = (line: CartLine, member: boolean): Piece[] => {
  const { product, size } = productBySizeSku(line.sku) ?? {};
  if (!product || !size) return [];
  const offer = offerOf(product, size, member);
  const price = cents(offer.price);
  const piece = { line, price, adjusted: price, ...(offer.bundle && { bundle: offer.bundle }) };
  return Array.from({ length: line.qty }, () => ({ ...piece }));
};

/** All that is under the second at half counts together; of packages, the colours of one design. */
const bundleOf = ({ bundle }: Piece) =>
  bundle?.name === SECOND_AT_HALF
    ? bundle.name
    : bundle && `${bundle.name} ${bundle.applicable_product_ids}`;

/** Of every two pieces the cheaper one costs half, or both cost what the package says. */
const applyBundles = (pieces: Piece[]) => {
  for (const key of new Set(pieces.map(bundleOf))) {
    if (!key) continue;
    const together = pieces
      .filter((piece) => bundleOf(piece) === key)
      .sort((a, b) => b.price - a.price);
    together.forEach((piece, at) => {
      const isSecond = at % 2 === 1;
      const hasPartner = isSecond || at + 1 < together.length;
      if (piece.bundle?.name === SECOND_AT_HALF) {
        if (isSecond) piece.adjusted = Math.round(piece.price / 2);
      } else if (piece.bundle && hasPartner) {
        piece.adjusted = cents(piece.bundle.discounted_price);
      }
    });
  }
};

const promotionRows = (pieces: Piece[]) =>
  [...new Set(pieces.map(({ bundle }) => bundle?.name))].flatMap((title) => {
    const saved = pieces
      .filter(({ bundle }) => title && bundle?.name === title)
      .map(({ price, adjusted }) => adjusted - price);
    const value = pesos(sum(saved));
    return title && value ? [{ promo_id: title, title, value }] : [];
  });

const isValid = ({ endsOn, minimum }: Coupon, total: number) =>
  endsOn >= isoDay(0) && total >= cents(minimum);

/** Takes an amount off all pieces in proportion, to the last cent. */
const spread = (discount: number, pieces: Piece[]) => {
  let left = discount;
  let rest = sum(pieces.map(({ adjusted }) => adjusted));
  for (const piece of pieces) {
    const share = rest && Math.round((left * piece.adjusted) / rest);
    rest -= piece.adjusted;
    left -= share;
    piece.adjusted -= share;
  }
};

/** Together, the catalogs of a package cost what it says. */
const priceAsPackage = ({ carrier }: Cart, pieces: Piece[]) => {
  const ids = pieces.map(({ line }) => productBySizeSku(line.sku)?.product.id ?? '');
  const bought = findPackage(ids, carrier === 'flatratethree');
  if (!bought) return;
  spread(sum(pieces.map(({ adjusted }) => adjusted)) - cents(bought.price), pieces);
  for (const piece of pieces) piece.price = piece.adjusted;
};

const lineOf = (sku: string, name: string, prices: { price: number; adjusted: number }[]) => ({
  sku,
  name,
  qty: prices.length,
  price: pesos(prices[0]?.price ?? 0),
  adjusted_prices: prices.map(({ adjusted }) => pesos(adjusted)),
});

/** Paid with credit, an order bears the half-yearly fee of the credit line when that is due. */
const creditFee = (world: World, { owner = '' }: Cart) => {
  const creditLine = creditLineOf(world, owner);
  const amount = creditLine ? cents(creditFeeOf(creditLine)) : 0;
  if (!amount) return undefined;
  const name = productBySizeSku(CREDIT_FEE_SKU)?.product.name ?? '';
  return { amount, line: lineOf(CREDIT_FEE_SKU, name, [{ price: amount, adjusted: amount }]) };
};

const deliveryOf = (cart: Cart, pieces: number) => {
  const isSent = cart.lines.some(
    ({ sku }) => productBySizeSku(sku)?.product.division !== 'SERVICIOS',
  );
  const price = cart.carrier && isSent ? deliveryPrices[cart.carrier] : 0;
  const additional = isSent ? Math.max(0, pieces - PIECES_INCLUDED) * MORE_PIECES : 0;
  return { price: price === HOME_DELIVERY ? price + additional : price, additional };
};

/** What the products come to before any coupon: what the coupons' minimum is about. */
const priceProducts = (world: World, cart: Cart) => {
  const owner = cart.owner === undefined ? undefined : customersOf(world).get(cart.owner);
  const member = owner !== undefined && isMember(owner);
  const pieces = cart.lines.flatMap((line) => piecesOf(line, member));
  applyBundles(pieces);
  // Only whoever joins buys catalogs without being a member.
  if (owner && !member) priceAsPackage(cart, pieces);
  return { pieces, total: sum(pieces.map(({ adjusted }) => adjusted)) };
};

/** The coupon with this code, if the cart may have it now. */
export const couponFor = (world: World, cart: Cart, code: string): Coupon | undefined => {
  const coupon = findCoupon(code);
  return coupon && isValid(coupon, priceProducts(world, cart).total) ? coupon : undefined;
};

/** What the cart costs, as the backend answers it; without options, as the customer saw it last. */
export const totalsOf = (world: World, cart: Cart, options: TotalsOptions = cart.options) => {
  const { pieces, total } = priceProducts(world, cart);
  const promotions = promotionRows(pieces);
  const coupon = cart.coupon === undefined ? undefined : couponFor(world, cart, cart.coupon);
  const { percentOff = 0, pesosOff = 0 } = coupon ?? {};
  const discount = Math.min(total, Math.round((total * percentOff) / 100) + cents(pesosOff));
  spread(discount, pieces);

  const fee = options.usesCredit ? creditFee(world, cart) : undefined;
  const feeAmount = fee?.amount ?? 0;
  const delivery = deliveryOf(cart, pieces.length);
  const guide = options.hasReturnGuide ? RETURN_GUIDE : 0;
  const products = total - discount + feeAmount;
  return {
    subtotal: pesos(sum(pieces.map(({ price }) => price)) + feeAmount),
    items_qty: pieces.length,
    discount_amount: discount && pesos(-discount),
    coupon_code: coupon?.code ?? null,
    coupon_id: coupon?.id ?? null,
    subtotal_with_discount: pesos(products),
    shipping_amount: pesos(delivery.price),
    additional_shipping_amount: pesos(delivery.additional),
    items: [
      ...cart.lines.map((line) => {
        const name = productBySizeSku(line.sku)?.product.name ?? '';
        return lineOf(
          line.sku,
          name,
          pieces.filter((piece) => piece.line === line),
        );
      }),
      ...(fee ? [fee.line] : []),
    ],
    custom_totals: {
      grand_total: pesos(products + delivery.price + guide),
      devolution_guide_price: pesos(guide),
      promotions,
    },
  };
};

export type CartTotals = ReturnType<typeof totalsOf>;

/** The value of the header that an order has to send back. */
export const cartTotalHeader = ({ custom_totals }: CartTotals) =>
  custom_totals.grand_total.toFixed(2);
