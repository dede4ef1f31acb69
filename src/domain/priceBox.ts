import { CREDIT_PERCENT, QUOTE_NUMBER, SEGUNDO_AL_50 } from '@/config/constants';
import { upperCasetoCamelCase } from '@/utils/formatting';
import { getSuggestedSellingPrice } from './margins';
import { getSpecialPriceByStore, roundUp, toCents } from './prices';
import type { ProductPromotion } from './product';
import { getPercentage } from './promotions';
import {
  getReduction,
  getResale,
  getSeasonDiscount,
  type PriceList,
  type Resale,
  type Viewer,
} from './viewerPrice';

/** One row of the box: what an amount is, and how it looks. */
export interface PriceLine {
  label?: string;
  /** Null where the backend names none; it shows as "-". */
  amount: number | null;
  look?: 'struck' | 'offer';
  /** The label is struck through, too. */
  isLabelStruck?: boolean;
  /** "-20%" */
  badge?: number;
}

export interface PriceBox {
  layout:
    | 'client'
    | 'bundle'
    | 'member promotion'
    | 'member discount'
    | 'member plain'
    | 'customer discount'
    | 'customer plain';
  lines: PriceLine[];
  bundle?: { title?: string; piece: number; quantity: number; price: number; saving: number };
  /** What the second piece of a promotion is reduced by. */
  secondPiece?: number;
  /** What a member asks of her clients and earns. */
  resale: Resale | null;
  /** What a member pays a week on credit, and in all. */
  credit: { weekly: number; total: number } | null;
  /** What the shop's reports say of the price. */
  report: { price: number; value: number; coupon: string };
}

interface PriceBoxQuestion {
  list: PriceList;
  viewer: Viewer;
  isSizeSelected: boolean;
  currentPromo: ProductPromotion | null;
  superPaquetePromo: ProductPromotion | null;
}

/** Everything that the price box of a product's page says to this viewer. */
export const getPriceBox = (question: PriceBoxQuestion): PriceBox | null => {
  const facts = getFacts(question);
  if (!facts) return null;
  const { viewer, superPaquetePromo, currentPromo } = question;
  const coupon = currentPromo?.name || (superPaquetePromo ? 'Súper paquete' : '');
  const box = choose(question, facts);
  const isMemberOnly = viewer.isSocia && !viewer.clientMode;
  const total = facts.price * CREDIT_PERCENT;
  return {
    ...box,
    report: { ...box.report, coupon },
    resale: isMemberOnly ? facts.resale : null,
    credit: isMemberOnly ? { total, weekly: total / QUOTE_NUMBER } : null,
  };
};

type Facts = NonNullable<ReturnType<typeof getFacts>>;
type Layout = Omit<PriceBox, 'resale' | 'credit' | 'report'> & {
  report: Omit<PriceBox['report'], 'coupon'>;
};

/** All amounts as the viewer's store asks them. */
const getFacts = ({ list, viewer, currentPromo }: PriceBoxQuestion) => {
  const listed = viewer.isSocia ? list.member : list.customer;
  if (listed.price === null) return null;
  const resale = getResale(list, 'price', currentPromo, viewer);
  // Without a price for her, a client is told nothing; least of all that it costs nothing.
  if (viewer.isSocia && viewer.clientMode && !resale) return null;
  const inStore = (amount: number) => getSpecialPriceByStore(amount, viewer.storeId);
  const price = inStore(listed.price);
  const previousPrice = inStore(listed.previousPrice ?? 0);
  const reduction = getReduction(currentPromo);
  const { percentage: seasonPercentage, isValid: isReduced } = getSeasonDiscount(listed);
  const publicPrice = inStore(list.customer.price ?? listed.price);
  return {
    price,
    previousPrice,
    publicPrice,
    suggestedPrice: viewer.margins.cv_suggested_margin
      ? getSuggestedSellingPrice(publicPrice, price, viewer.margins)
      : publicPrice,
    promotionPrice: reduction && inStore(reduction.discounted_price),
    seasonPercentage,
    isReduced,
    resale,
  };
};

const choose = (question: PriceBoxQuestion, facts: Facts): Layout => {
  const { viewer, currentPromo, superPaquetePromo, isSizeSelected } = question;
  if (!viewer.isSocia) return drawForCustomer(currentPromo, facts);
  if (viewer.clientMode) return drawForClient(isSizeSelected, facts);
  if (superPaquetePromo?.discounted_price) return drawBundle(superPaquetePromo, viewer, facts);
  if (currentPromo) return drawMemberPromotion(currentPromo, facts);
  if (facts.isReduced) return drawMemberDiscount(facts);
  return drawMemberPlain(isSizeSelected, facts);
};

const drawForClient = (isSizeSelected: boolean, { resale }: Facts): Layout => {
  const amount = roundUp(resale?.price ?? 0);
  const label = isSizeSelected ? 'Precio cliente' : 'Precio cliente desde';
  return { layout: 'client', lines: [{ label, amount }], report: { price: amount, value: amount } };
};

const drawBundle = (
  { discounted_price, required_quantity: quantity }: ProductPromotion,
  viewer: Viewer,
  facts: Facts,
): Layout => {
  const { price: piece, publicPrice } = facts;
  const each = getSpecialPriceByStore(discounted_price ?? 0, viewer.storeId);
  const price = each * quantity;
  const isCheaper = differ(publicPrice, piece);
  return {
    layout: 'bundle',
    lines: isCheaper
      ? [
          {
            label: 'Precio al público desde',
            amount: publicPrice,
            look: 'struck',
            isLabelStruck: true,
          },
        ]
      : [],
    bundle: {
      title: isCheaper ? 'Precio soci@ desde:' : undefined,
      ...{ piece, quantity, price },
      saving: piece * quantity - price,
    },
    report: { price: piece, value: each },
  };
};

const drawMemberPromotion = (promotion: ProductPromotion, facts: Facts): Layout => {
  const { price, previousPrice, promotionPrice, seasonPercentage } = facts;
  // Small reductions of the season are not told apart from the promotion.
  const seasonPrice = seasonPercentage >= 10 ? previousPrice : null;
  const ownPrice = seasonPrice ?? price;
  const isForSecond = promotion.name === SEGUNDO_AL_50;
  const promotionPercentage = promotionPrice === null ? 0 : getPercentage(price, promotionPrice);
  const badge = toBadge(seasonPercentage < 0 ? promotionPercentage : seasonPercentage);
  const lines: PriceLine[] = [
    { label: 'Precio al público desde:', amount: facts.suggestedPrice, look: 'struck' },
  ];
  if (isForSecond && seasonPrice) {
    lines.push(
      { label: 'Precio soci@:', amount: seasonPrice, look: 'struck', badge: seasonPercentage },
      { label: 'Dto. de temporada:', amount: price, look: 'offer' },
    );
  } else if (isForSecond) {
    lines.push({ label: 'Precio soci@:', amount: price, look: 'offer' });
  } else {
    lines.push({
      ...{ label: 'Precio soci@:', amount: ownPrice, look: 'struck' },
      badge: promotionPercentage === 0 ? undefined : badge,
    });
    if (seasonPrice) {
      const further = promotionPercentage > 0 ? promotionPercentage : seasonPercentage;
      lines.push({ label: 'Dto. de temporada:', amount: price, look: 'struck', badge: further });
    }
    lines.push({ label: nameOf(promotion), amount: promotionPrice, look: 'offer' });
  }
  return {
    layout: 'member promotion',
    lines,
    secondPiece: isForSecond ? promotion.discounted_percentage || 50 : undefined,
    report: { price: ownPrice, value: promotionPrice ?? price },
  };
};

const drawMemberDiscount = (facts: Facts): Layout => {
  const { price, previousPrice, publicPrice, seasonPercentage: badge } = facts;
  const isCheaper = differ(publicPrice, price);
  const lines: PriceLine[] = [
    { label: isCheaper ? 'Precio soci@:' : 'Antes', amount: previousPrice, look: 'struck', badge },
    { label: isCheaper ? 'Precio oferta:' : 'Ahora', amount: price, look: 'offer' },
  ];
  if (isCheaper) {
    lines.unshift({ label: 'Precio al público desde', amount: publicPrice, look: 'struck' });
  }
  return { layout: 'member discount', lines, report: { price: previousPrice, value: price } };
};

const drawMemberPlain = (isSizeSelected: boolean, facts: Facts): Layout => {
  const { price, previousPrice, publicPrice } = facts;
  const lines: PriceLine[] = [{ label: 'Precio soci@:', amount: price }];
  if (differ(publicPrice, price)) {
    lines.unshift({
      label: `Precio al público ${isSizeSelected ? '' : 'desde'}:`,
      amount: Math.max(previousPrice, publicPrice),
      look: 'struck',
    });
  }
  return { layout: 'member plain', lines, report: { price, value: price } };
};

const drawForCustomer = (promotion: ProductPromotion | null, facts: Facts): Layout => {
  const { price, previousPrice, promotionPrice, seasonPercentage, isReduced } = facts;
  // A second piece at half price leaves the price of the first as it is.
  const secondPiece =
    promotion?.name === SEGUNDO_AL_50 ? promotion.discounted_percentage || 50 : undefined;
  if (promotion && !secondPiece) {
    const reduced = promotionPrice ?? price;
    const badge = toBadge(getPercentage(price, reduced));
    return {
      layout: 'customer discount',
      lines: [
        { label: 'Antes:', amount: price, look: 'struck', badge },
        { label: nameOf(promotion), amount: reduced, look: 'offer' },
      ],
      report: { price, value: reduced },
    };
  }
  if (isReduced) {
    return {
      layout: 'customer discount',
      lines: [
        { label: 'Antes:', amount: previousPrice, look: 'struck', badge: seasonPercentage },
        { label: 'Precio oferta:', amount: price, look: 'offer' },
      ],
      secondPiece,
      report: { price: previousPrice, value: price },
    };
  }
  return {
    layout: 'customer plain',
    lines: [{ amount: price }],
    secondPiece,
    report: { price, value: price },
  };
};

/** Only what makes it cheaper is announced. */
const toBadge = (percentage: number) => (percentage > 0 ? percentage : undefined);
const differ = (one: number, other: number) => toCents(one) !== toCents(other);
const nameOf = ({ name }: ProductPromotion) => `${upperCasetoCamelCase(name)}:`;
