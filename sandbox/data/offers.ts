import { isoDay } from './days';
import type { ProductSize } from './sizes';

export interface Promotion {
  name: string;
  client_type: 'ANY' | 'CUSTOMER' | 'MEMBER';
  required_quantity: number;
  discounted_price: number;
  discounted_percentage: number;
  end_date: string;
  applicable_product_ids: string[];
}

/** What is special about a product's price, for members and for customers. */
export interface Offer {
  offerFlag: string;
  offerFlagCustomer: string;
  isNew: boolean;
  labels: string[];
  /** The prices before a discount. */
  previousPrice?: { member?: number; customer?: number };
  promotions: Promotion[];
}

interface Bargain {
  prices: ProductSize['price'];
  colorIds: string[];
}

const before = (price: number, percentOff: number) =>
  Math.round(price / (1 - percentOff / 100) / 10) * 10 - 1;

const cheaper =
  (flag: string, percentOff: number) =>
  ({ prices }: Bargain): Partial<Offer> => ({
    offerFlag: flag,
    offerFlagCustomer: flag,
    previousPrice: {
      member: before(prices.member, percentOff),
      customer: before(prices.customer, percentOff),
    },
  });

const promotion =
  (
    name: string,
    client_type: Promotion['client_type'],
    required_quantity: number,
    percentOff: number,
    daysLeft: number,
    offerFlag = '',
  ) =>
  ({ prices, colorIds }: Bargain): Partial<Offer> => {
    const price = client_type === 'CUSTOMER' ? prices.customer : prices.member;
    return {
      offerFlag,
      promotions: [
        {
          name,
          client_type,
          required_quantity,
          discounted_price: Math.round(price * (1 - percentOff / 100)),
          discounted_percentage: percentOff,
          end_date: `${isoDay(daysLeft)}T23:59:59.000Z`,
          applicable_product_ids: required_quantity > 1 ? colorIds : [],
        },
      ],
    };
  };

const usual = () => ({});

/** Handed out in turn, so that every listing has some of each. */
const offers: ((bargain: Bargain) => Partial<Offer>)[] = [
  usual,
  () => ({ isNew: true }),
  cheaper('Súper precio', 30),
  usual,
  promotion('Velmora Days', 'ANY', 1, 25, 12),
  usual,
  cheaper('Ofertas', 20),
  () => ({ labels: ['Más vendido'] }),
  usual,
  promotion('Promo 2do al 50%', 'ANY', 2, 50, 20),
  cheaper('Outlet Importados', 45),
  usual,
  promotion('Súper paquete', 'MEMBER', 2, 18, 30, 'Súper paquete'),
  usual,
  promotion('Precio socia', 'MEMBER', 1, 15, 9),
  () => ({ isNew: true, labels: ['Edición limitada'] }),
  usual,
  promotion('Bienvenida', 'CUSTOMER', 1, 10, 45),
  promotion('Venta nocturna', 'ANY', 1, 40, -6),
  usual,
  ({ prices }) => ({
    offerFlagCustomer: 'Súper precio',
    previousPrice: { customer: before(prices.customer, 15) },
  }),
  usual,
  cheaper('Ofertas', 5),
];

export const noOffer: Offer = {
  offerFlag: '',
  offerFlagCustomer: '',
  isNew: false,
  labels: [],
  promotions: [],
};

export const offerOf = (index: number, sizes: ProductSize[], colorIds: string[]): Offer => {
  const prices = sizes[0]?.price;
  const offer = offers[index % offers.length];
  return { ...noOffer, ...(prices && offer?.({ prices, colorIds })) };
};
