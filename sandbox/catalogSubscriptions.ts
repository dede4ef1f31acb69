import type { Customer } from './customerRecord';
import { catalogs } from './data/catalogs';
import { extend, isoDay } from './data/days';
import type { Product } from './data/productRecord';
import { orders } from './orders';
import type { World } from './world';

/** What a member may put her own prices into. */
interface CatalogSubscription {
  /** The last day of the plan that includes every catalog. */
  endsOn?: string;
  catalogIds: string[];
}

/** Whoever has, or had, a subscription may use these as well. */
const gifts = ['880105', '880106'];

/** What members had before the sandbox started. */
const first: Record<string, CatalogSubscription> = {
  '100001': { endsOn: isoDay(75), catalogIds: [] },
  '100003': { endsOn: isoDay(4), catalogIds: [] },
  '100006': { endsOn: isoDay(-3), catalogIds: [] },
  '100007': { catalogIds: ['880101'] },
};

interface Purchase {
  product: Product;
  paidAt: number;
}

/** The first one first: a plan is extended from the end of the one before. */
const purchasesOf = (world: World, customerNumber: string): Purchase[] =>
  orders(world)
    .of(customerNumber)
    .flatMap(({ lines, paidAt }) =>
      paidAt ? lines.map(({ product }) => ({ product, paidAt })) : [],
    )
    .sort((one, other) => one.paidAt - other.paidAt);

export const subscriptionOf = (
  world: World,
  { number }: Customer,
): CatalogSubscription | undefined =>
  purchasesOf(world, number).reduce<CatalogSubscription | undefined>(
    (subscription, { product: { subcategory, subscriptionPeriod, model }, paidAt }) => {
      const { endsOn, catalogIds } = subscription ?? { catalogIds: [] };
      if (subcategory === 'MEMBRESIA DIGITAL') {
        return { endsOn: extend(endsOn, subscriptionPeriod, new Date(paidAt)), catalogIds };
      }
      if (subcategory !== 'INDIVIDUAL-PERSONALIZADO') return subscription;
      return { endsOn, catalogIds: [...catalogIds, model] };
    },
    first[number],
  );

export const isPlanValid = ({ endsOn = '' }: CatalogSubscription) => endsOn >= isoDay(0);

/** The catalogs that she may put her prices into; `free` are those that she got as a present. */
export const customizable = (subscription: CatalogSubscription) =>
  catalogs
    .map((catalog) => ({ catalog, free: gifts.includes(catalog.productId) }))
    .filter(
      ({ catalog, free }) =>
        free || isPlanValid(subscription) || subscription.catalogIds.includes(catalog.productId),
    );
