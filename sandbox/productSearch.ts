/*
 * Filters, sorts and counts the assortment in memory and answers in the shape of a search engine.
 * `conditionsOf` turns text, clauses and switches into conditions, each with the name of its
 * field; `findProducts` keeps what fulfils them and sorts it. `searchProducts` cuts one page from
 * that and also notes which fields each product fails, so that a facet can be counted as if its
 * own filter were not set. The mixed order and the facet values are worked out once, when the
 * module loads, so later changes to the products do not reach them.
 */
import { facetsOf, lowestPrice, toSearchHit } from './data/productAnswers';
import type { Product } from './data/productRecord';
import { products } from './data/products';
import { hashOf } from './data/random';
import type { Stock } from './data/stock';
import { ONLINE_STORE_ID } from './data/stores';
import { findsText, fold, isNumber, relevanceOf } from './searchText';

const PAGE_SIZE = 18;
/** Whose shelves count while nobody has chosen a store. */
const USUAL_STORE_ID = 1;

type PriceField = 'price_member' | 'price_customer';
type Range = { gte?: string; lte?: string };

/**
 * `toConditions` tells these shapes apart by their one key, so a new kind of clause needs a branch
 * there before the last one, which takes whatever is left for `nested`.
 */
export type Clause =
  | { terms: Record<string, (string | boolean)[]> }
  | { range: Partial<Record<PriceField, Range>> }
  | { term: { is_new: true } }
  | { nested: { query: { bool: { must: { term: Record<string, string | number> }[] } } } };

export interface Search {
  text: string;
  /**
   * Counts products, not pages: 18 begins the second page.
   */
  from: number;
  clauses: Clause[];
  sortBy?: PriceField | 'offer_flag.keyword';
  descending: boolean;
  storeId?: number;
  onlyNew: boolean;
}

/** One thing that a product must fulfil. A facet offers its other values too, so it names its field. */
interface Condition {
  /**
   * Conditions with the same name are left out together when that facet is counted, so the name
   * must match the one used in `aggregationsOf`.
   */
  field: string;
  holds: (product: Product) => boolean;
}

const priceIn = (product: Product, field: PriceField) =>
  lowestPrice(product, field === 'price_member' ? 'member' : 'customer');

/**
 * Without a wish for another order: mixed, because neighbours in the assortment are of one kind. Only
 * subscriptions begin with the cheapest, which is the price that the shop advertises.
 */
const placeOf = ({ id, subscriptionPeriod }: Product) => subscriptionPeriod ?? hashOf(id);
/**
 * A copy, since sorting in place would reorder the shared list of products.
 */
const assortment = [...products].sort((a, b) => placeOf(a) - placeOf(b));

/** Links name a colour without its tone, and offers without their accents. */
const plain = (value: string) => fold(value.split('|')[0] ?? '');

/** The values by which filters find a product, in capitals as the facets list them. */
const facetValues = new Map(
  products.map((product) => {
    const fields = Object.entries(facetsOf(product)).map(([field, values]) => {
      // `key` is what the facet lists, `plain` what filters compare. "Rojo|Vino" is listed as
      // "ROJO|VINO" but compared by the part before the bar, so a filter for "ROJO" finds it.
      const known = values.map((value) => ({ key: value.toUpperCase(), plain: plain(value) }));
      return [field, known] as const;
    });
    return [product, new Map(fields)];
  }),
);
/**
 * A field that a product does not have gives an empty list, so a filter on it finds nothing
 * instead of failing.
 */
const valuesOf = (product: Product, field: string) => facetValues.get(product)?.get(field) ?? [];

const termsCondition = (terms: Record<string, (string | boolean)[]>, stock: Stock): Condition => {
  // One field per clause: further entries of the object are not read.
  const [name = '', accepted = []] = Object.entries(terms)[0] ?? [];
  if (name === 'inventory') {
    // Subscriptions have no shelf and count as out of stock; filtering by `false` therefore finds
    // them.
    const isInStock = (product: Product) =>
      !product.subscriptionPeriod && stock.isAnywhere(product);
    return { field: name, holds: (product) => accepted.includes(isInStock(product)) };
  }
  const field = name.replace(/\.filter$/, '');
  const wanted = accepted.map((value) => plain(String(value)));
  return {
    field,
    // One match among the accepted values is enough, whereas separate clauses must hold together.
    holds: (product) => valuesOf(product, field).some((value) => wanted.includes(value.plain)),
  };
};

/**
 * One size at zero is enough. A product without sizes lacks none.
 */
const lacksSizes = (product: Product, stock: Stock, storeId: number) =>
  product.sizes.some((size) => stock.left(product, size, storeId) === 0);

const toConditions = (clause: Clause, stock: Stock): Condition[] => {
  if ('terms' in clause) return [termsCondition(clause.terms, stock)];
  if ('term' in clause) return [{ field: 'is_new', holds: ({ isNew }) => isNew }];
  if ('range' in clause) {
    // Each price field becomes a condition of its own, because each has its own facet.
    return (Object.entries(clause.range) as [PriceField, Range][]).map(([field, { gte, lte }]) => ({
      field,
      holds: (product) => {
        const price = priceIn(product, field);
        // Both limits belong to the range, and a missing one leaves that side open: from '300' to
        // '499' lets 300 and 499 through.
        return price >= Number(gte ?? 0) && price <= Number(lte ?? Number.POSITIVE_INFINITY);
      },
    }));
  }
  // Store and wish arrive as separate terms, in whatever order, and are merged into one object to
  // be read by name.
  const terms = Object.assign({}, ...clause.nested.query.bool.must.map(({ term }) => term));
  const storeId = Number(terms['physical_store_inventory.id']);
  // A text, not a boolean; anything but 'true' asks for products that have every size in that
  // store.
  const isWanted = terms['physical_store_inventory.has_sizes_without_stock'] === 'true';
  return [
    { field: 'stores', holds: (product) => lacksSizes(product, stock, storeId) === isWanted },
  ];
};

const conditionsOf = ({ text, clauses, onlyNew }: Search, stock: Stock): Condition[] => {
  const conditions = clauses.flatMap((clause) => toConditions(clause, stock));
  // Text of mere blanks sets no condition. `findsText` is called once here and returns the test
  // that then runs for each product.
  if (text.trim()) conditions.push({ field: 'text', holds: findsText(text) });
  if (onlyNew) conditions.push({ field: 'is_new', holds: ({ isNew }) => isNew });
  // Services and printed catalogs turn up only where they are asked for.
  const isAskedFor = conditions.some(({ field }) => ['division', 'subcategory'].includes(field));
  // This must come after the clauses have been turned into conditions, as it looks at their
  // fields. A number typed as text also reaches unlisted products, since it names a particular
  // one.
  if (!isAskedFor && !isNumber(text))
    conditions.push({ field: 'listed', holds: ({ listed }) => listed });
  return conditions;
};

/**
 * Both ends count, so the steps suppose whole prices: 299 falls into the first and 300 into the
 * second.
 */
const priceSteps: { key: string; from?: number; to?: number }[] = [
  { key: 'Hasta $299', to: 299 },
  { key: '$300 a $499', from: 300, to: 499 },
  { key: '$500 a $799', from: 500, to: 799 },
  { key: '$800 a $1,199', from: 800, to: 1199 },
  { key: 'Desde $1,200', from: 1200 },
];

/** How many products have each value, the most frequent first. */
const countValues = (found: Product[], field: string) => {
  // A product with several values, such as its sizes, counts once under each, so the counts may
  // add up to more than the products found. Equal counts are listed by name.
  const counts = new Map<string, number>();
  for (const product of found)
    for (const { key } of valuesOf(product, field)) counts.set(key, (counts.get(key) ?? 0) + 1);
  return [...counts]
    .map(([key, doc_count]) => ({ key, doc_count }))
    .sort((a, b) => b.doc_count - a.doc_count || a.key.localeCompare(b.key));
};

const countPrices = (found: Product[], field: PriceField) => {
  const prices = found.map((product) => priceIn(product, field));
  return priceSteps
    .map((step) => {
      // The defaults serve the comparison alone; the step is returned as written, so an open end
      // does not appear in the answer.
      const { from = 0, to = Number.POSITIVE_INFINITY } = step;
      const doc_count = prices.filter((price) => price >= from && price <= to).length;
      return { ...step, doc_count };
    })
    .filter(({ doc_count }) => doc_count > 0);
};

/**
 * The two buckets split the products found: key 1 for those that lack a size in this store, key 0
 * for the rest. An empty one is left out.
 */
const countLackingSizes = (found: Product[], stock: Stock, storeId: number) => {
  const lacking = found.filter((product) => lacksSizes(product, stock, storeId)).length;
  const buckets = [
    { key: 1, doc_count: lacking },
    { key: 0, doc_count: found.length - lacking },
  ].filter(({ doc_count }) => doc_count > 0);
  return {
    sizes_without_stock_by_store: {
      buckets: [
        { key: String(storeId), doc_count: found.length, sizes_without_stock: { buckets } },
      ],
    },
  };
};

/** `foundWithout` answers what would be found if the field were not filtered. */
const aggregationsOf = (
  foundWithout: (field: string) => Product[],
  stock: Stock,
  storeId: number,
) => {
  // The field is used twice, to lift its own filter and to choose what to count. With a filter on
  // one brand, this facet still lists the other brands, while the colours are those of that brand.
  const valuesIn = (field: string) => ({ buckets: countValues(foundWithout(field), field) });
  const pricesIn = (field: PriceField) => ({ buckets: countPrices(foundWithout(field), field) });
  return {
    brand: valuesIn('brand'),
    catalogs: valuesIn('catalogs'),
    subcategory: valuesIn('subcategory'),
    color: valuesIn('color'),
    department: valuesIn('department'),
    material: valuesIn('material'),
    price_customer: pricesIn('price_customer'),
    price_member: pricesIn('price_member'),
    offer_flag: valuesIn('offer_flag'),
    sizes: valuesIn('sizes'),
    stores: countLackingSizes(foundWithout('stores'), stock, storeId),
  };
};

/**
 * Sorts the given array in place, so it must be one that the caller may change; `findProducts`
 * passes the fresh result of `filter`.
 */
const sort = (found: Product[], { text, sortBy, descending }: Search): Product[] => {
  const direction = descending ? -1 : 1;
  if (!sortBy) {
    // Worked out once per product, not at each comparison. Equal relevance keeps the order of the
    // assortment, because the sort is stable.
    const relevance = new Map(found.map((product) => [product, relevanceOf(text, product)]));
    return found.sort((a, b) => (relevance.get(b) ?? 0) - (relevance.get(a) ?? 0));
  }
  if (sortBy === 'offer_flag.keyword') {
    return found.sort(({ offerFlag: a }, { offerFlag: b }) => {
      // What has no offer comes last in either direction.
      if (!a || !b) return Number(!a) - Number(!b);
      return direction * a.localeCompare(b);
    });
  }
  return found.sort((a, b) => direction * (priceIn(a, sortBy) - priceIn(b, sortBy)));
};

/** Everything that fulfils the search, in its order. */
export const findProducts = (search: Search, stock: Stock): Product[] => {
  const conditions = conditionsOf(search, stock);
  return sort(
    assortment.filter((product) => conditions.every(({ holds }) => holds(product))),
    search,
  );
};

/** One page, with the facets of the whole search. */
export const searchProducts = (search: Search, stock: Stock) => {
  const conditions = conditionsOf(search, stock);
  // Unlike `findProducts`, this keeps products that fail, together with the fields they fail in.
  const candidates = assortment.map((product) => ({
    product,
    unfulfilled: conditions.filter(({ holds }) => !holds(product)).map(({ field }) => field),
  }));
  // A product that fails in brand alone counts for the brand facet and no other; one that fails in
  // brand and colour counts for none. An empty list passes for each field, so what is found counts
  // everywhere.
  const foundWithout = (field: string) =>
    candidates
      .filter(({ unfulfilled }) => unfulfilled.every((each) => each === field))
      .map(({ product }) => product);

  const found = findProducts(search, stock);
  const storeId = search.storeId ?? USUAL_STORE_ID;
  // The total is that of the whole search, and a `from` beyond it gives an empty page with the
  // facets intact. The set keeps the online store from being listed twice when it is the chosen
  // one.
  return {
    hits: {
      total: { value: found.length, relation: 'eq' },
      hits: found
        .slice(search.from, search.from + PAGE_SIZE)
        .map((product) => toSearchHit(product, stock, [...new Set([storeId, ONLINE_STORE_ID])])),
    },
    aggregations: aggregationsOf(foundWithout, stock, storeId),
  };
};
