/*
 * Shapes product records into the answers for product pages, bag lines, searches, recommendations,
 * stock, arrivals and shelf places. Small helpers for prices, pictures and attributes are shared,
 * so the same product reads alike in different answers. Where stock matters, the caller passes it
 * in and it is only read here, never taken from. Soles, arrival days and shelf places aren't
 * stored in the product but worked out from hashes of its numbers or its model.
 */
import { isFilmed } from '../mediaFiles';
import { catalogs } from './catalogs';
import { isoDay, writtenDay } from './days';
import type { Product } from './productRecord';
import { productById } from './products';
import { hashOf } from './random';
import type { ProductSize } from './sizes';
import type { Stock } from './stock';
import { ONLINE_STORE_ID, physicalStores, stores } from './stores';

const MEMBER_GROUP = 1;
/**
 * Both groups get the customer price in the tier prices, while the member group gets its own.
 */
const CUSTOMER_GROUPS = [4, 7];

/** How many pictures the picture service has of a product. */
const viewsOf = (product: Product) => {
  // This comes before the division check, so an unlisted shoe has one picture too, not four.
  if (!product.listed) return 1;
  return product.division === 'CALZADO' ? 4 : 3;
};

/**
 * Views count from 1 in the file names: a listed shoe has the pictures _1 to _4, and its first one
 * serves as the single image of recommendations and locations.
 */
export const imagesOf = (product: Product) =>
  Array.from({ length: viewsOf(product) }, (_, view) => `/productos/${product.id}_${view + 1}.jpg`);

/**
 * Expects at least one size: without sizes the minimum is Infinity, and that would go out as the
 * price.
 */
export const lowestPrice = ({ sizes }: Product, group: 'member' | 'customer') =>
  Math.min(...sizes.map(({ price }) => price[group]));

const highestPrice = ({ sizes }: Product, group: 'member' | 'customer') =>
  Math.max(...sizes.map(({ price }) => price[group]));

/**
 * An undefined value keeps its entry and goes out as null, and numbers become text, so 2 is sent
 * as "2".
 */
const attributesOf = (values: Record<string, string | number | undefined>) =>
  Object.entries(values).map(([attribute_code, value]) => ({
    attribute_code,
    value: value === undefined ? null : String(value),
  }));

/**
 * Takes the first and last labels as they stand, so the sizes must already be in order. A single
 * size gives just its label, and an empty list gives an empty string.
 */
const rangeOf = (sizes: ProductSize[]) =>
  sizes.length > 1 ? `${sizes[0]?.label} - ${sizes.at(-1)?.label}` : (sizes[0]?.label ?? '');

const soles = ['GOMA', 'HULE', 'TR', 'PU'];
/**
 * The remainder picks one of the four soles: a hash of 6 gives index 2, which is TR.
 */
const soleOf = (product: Product) =>
  product.division === 'CALZADO' ? soles[hashOf(product.id) % soles.length] : 'NO APLICA';

/**
 * Sizes, pictures, catalogs and barcodes are joined with commas, so their parts must not contain
 * one. Spreading false adds nothing, so the two arrival attributes exist only for products that
 * are coming, whereas a missing previous price stays in the list as null.
 */
const attributesOfProduct = (product: Product) =>
  attributesOf({
    id_art: product.id,
    marca_corvessa: product.brand,
    modelo: product.model,
    division: product.division,
    seccion: product.department,
    categoria: product.category,
    subcategoria: product.subcategory,
    color: product.color.name,
    material: product.material,
    material_de_suela: soleOf(product),
    country_of_manufacture: 'México',
    nro_piezas: product.drawing === 'earrings' ? 2 : 'NO APLICA',
    tipo_corrida: rangeOf(product.sizes),
    size_list: product.sizes.map(({ code, label }) => `${code}|${label}`).join(','),
    image_urls: imagesOf(product).join(','),
    url_key: product.urlKey,
    catalogs: product.catalogIds.join(','),
    barcodes: product.sizes.map(({ barcode }) => barcode).join(','),
    price_member: lowestPrice(product, 'member'),
    price_customer: lowestPrice(product, 'customer'),
    previous_price: product.previousPrice?.member,
    previous_price_customer: product.previousPrice?.customer,
    ...(product.supply === 'coming' && {
      next_arrival: '1',
      next_arrival_date: `${isoDay(arrivesIn(product))} 00:00:00`,
    }),
  });

const attributesOfSize = ({ code, label }: ProductSize) =>
  attributesOf({ size_label: label, size_identifier: code });

/**
 * The plain price is what customers pay; the member price appears only among the tier prices,
 * under its group.
 */
const toChild = (product: Product, size: ProductSize) => ({
  sku: size.sku,
  name: product.name,
  price: size.price.customer,
  tier_prices: [
    { customer_group_id: MEMBER_GROUP, value: size.price.member },
    ...CUSTOMER_GROUPS.map((customer_group_id) => ({
      customer_group_id,
      value: size.price.customer,
    })),
  ],
  custom_attributes: attributesOfSize(size),
});

/** One size as the product list answers it: the bag asks for its lines this way. */
export const toListItem = (product: Product, size: ProductSize) => ({
  ...toChild(product, size),
  image_urls: imagesOf(product),
  custom_attributes: [...attributesOfProduct(product), ...attributesOfSize(size)],
});

/**
 * Written as a type guard so that filtering the colour lookups also removes undefined from their
 * type; the mapping after it reads fields directly.
 */
const isProduct = (product: Product | undefined): product is Product => product !== undefined;

/** The record behind a product page. */
export const toProductFull = (product: Product) => ({
  id: Number(product.id),
  sku: product.id,
  name: product.name,
  custom_attributes: attributesOfProduct(product),
  children: product.sizes.map((size) => toChild(product, size)),
  image_urls: imagesOf(product),
  spin_urls: product.division === 'CALZADO' ? [`/productos/${product.id}.spin`] : [],
  video_urls: isFilmed(product.id) ? [`/productos/${product.id}.mp4`] : null,
  is_new: product.isNew,
  labels: product.labels,
  offer_flag: product.offerFlag,
  offer_flag_customer: product.offerFlagCustomer,
  promotions: product.promotions,
  color_variations: product.colorIds
    .map(productById)
    .filter(isProduct)
    .map(({ id, urlKey, color }) => ({
      sku: id,
      url_key: urlKey,
      color_name: color.name,
      color_hex: color.hex,
    })),
  category_path: [product.division, product.department, product.category, product.subcategory].map(
    (name) => ({ name }),
  ),
});

/**
 * Answers in the order of the given stores, and with an empty list when no store is asked about.
 */
const stockByStore = (product: Product, stock: Stock, storeIds: number[]) =>
  storeIds.map((id) => {
    const size_inventories = product.sizes.map((size) => {
      const inventory = stock.left(product, size, id);
      // Only a size with nothing left gets an arrival. Days are never 0 when they are known, since
      // both formulas start above it, so the truth test below turns just the unknown ones into
      // null.
      const days = inventory ? undefined : arrivalOf(product, size, id);
      const arrival_date = days ? `${isoDay(days)}T00:00:00.000Z` : null;
      return { size: size.label, inventory, arrival_date };
    });
    return {
      id: String(id),
      has_sizes_without_stock: size_inventories.some(({ inventory }) => inventory === 0),
      size_inventories,
    };
  });

/** What every short form of a product says. */
const toSummary = (product: Product) => ({
  product_id: product.id,
  name: product.name,
  url_key: product.urlKey,
  brand: product.brand,
  gender: product.department,
  department: product.department,
  division: product.division,
  category: product.category,
  subcategory: product.subcategory,
  price_member: lowestPrice(product, 'member'),
  price_customer: lowestPrice(product, 'customer'),
  previous_price: product.previousPrice?.member,
  previous_price_customer: product.previousPrice?.customer,
  offer_flag: product.offerFlag,
  offer_flag_customer: product.offerFlagCustomer,
  is_new: product.isNew,
  labels: product.labels,
  promotions: product.promotions,
});

/** With the stock of the stores that the search asks about. */
export const toSearchHit = (product: Product, stock: Stock, storeIds: number[] = []) => ({
  _id: product.id,
  _source: {
    ...toSummary(product),
    max_price_member: highestPrice(product, 'member'),
    max_price_customer: highestPrice(product, 'customer'),
    images: imagesOf(product),
    is_on_catalog_vig: product.catalogIds.length > 0,
    // Memberships are sold without a stock, and the searches for them ask for just that.
    inventory: !product.subscriptionPeriod && stock.isAnywhere(product),
    physical_store_inventory: stockByStore(product, stock, storeIds),
    subscription_period: product.subscriptionPeriod,
  },
});

/** A product among the recommendations. */
export const toRecommendation = (product: Product) => ({
  ...toSummary(product),
  image_url: imagesOf(product)[0] ?? '',
});

/** The values under which the filters of a search find a product. */
export const facetsOf = (product: Product) => ({
  brand: [product.brand],
  department: [product.department],
  division: [product.division],
  category: [product.category],
  subcategory: [product.subcategory],
  material: [product.material],
  color: [`${product.color.name}|${product.color.hex}`],
  sizes: product.sizes.map(({ label }) => label),
  offer_flag: product.offerFlag ? [product.offerFlag] : [],
  catalogs: catalogs
    .filter(({ productId }) => product.catalogIds.includes(productId))
    .map(({ name }) => name),
});

/** The stock in the stores asked for; nothing for a product that has never been in stock. */
export const toInventory = (product: Product, storeIds: number[], stock: Stock) => {
  // Checked before any stock is read, so the caller gets no answer at all instead of a list of
  // zeros.
  if (product.supply === 'coming') return undefined;
  // Pickup looks at all physical stores, not just the ones asked for. A size can thus be available
  // for pickup while every inventory in the same answer shows 0.
  const pickupIds = physicalStores.map(({ id }) => id);
  return {
    product_id: product.id,
    availabilities: product.sizes.map((size) => ({
      sku: size.sku,
      size: size.code,
      size_label: size.label,
      is_available_online: stock.left(product, size, ONLINE_STORE_ID) > 0,
      is_available_pickup: pickupIds.some((id) => stock.left(product, size, id) > 0),
    })),
    inventories: storeIds.map((store_id) => ({
      store_id,
      availability: product.sizes.map((size) => {
        const quantity = stock.left(product, size, store_id);
        return {
          sku: size.sku,
          size: size.code,
          size_label: size.label,
          quantity,
          sku_quantity: quantity,
          substitutes_quantity: 0,
          days_of_availability: quantity ? 1 : 0,
          is_available: quantity > 0,
        };
      }),
    })),
  };
};

/**
 * Gives 6 to 25 days: a hash of 47 leaves 7, so 13 days. The store and size play no part, so the
 * product page and the stock answers name the same day for a product that is coming.
 */
const arrivesIn = (product: Product) => 6 + (hashOf(product.id) % 20);

/** In how many days a store gets a size that it lacks; some sizes never come back. */
const arrivalOf = (product: Product, size: ProductSize, storeId: number) => {
  if (product.supply === 'coming') return arrivesIn(product);
  // The store is part of the key, so one size can arrive on different days in different stores.
  const hash = hashOf(`${size.sku}>${storeId}`);
  // Hashes divisible by 3 mean that the size never comes back; the others give 3 to 27 days. A
  // hash of 10 gives 13 days, a hash of 9 gives undefined.
  return hash % 3 ? 3 + (hash % 25) : undefined;
};

/** What a store has needs no date; what it never gets again isn't listed. */
export const toArrivalDates = (product: Product, stock: Stock) =>
  stores.flatMap(({ id }) =>
    product.sizes.flatMap((size) => {
      const isThere = stock.left(product, size, id) > 0;
      const days = isThere ? undefined : arrivalOf(product, size, id);
      // The empty array disappears when flatMap joins the results. A size in stock also has no
      // days, so it must be told apart here to stay in the list with a null date.
      if (!isThere && !days) return [];
      const arrival_date = days ? writtenDay(days) : null;
      return [{ store_id: id, size: size.code, size_label: size.label, arrival_date }];
    }),
  );

const buildings = ['A', 'B', 'C'];

/** Where a product stands inside a store: long runs of sizes lie on two shelves. */
export const toLocations = (product: Product, storeId: number) => {
  const { sizes, model } = product;
  // Hashes the model and not the product number, so products that share a model name stand in the
  // same place of a store. The fields below read different parts of this number: 100 gives
  // building B, location 5, tramo 4 and level 1.
  const place = hashOf(`${model}#${storeId}`);
  // Rounds up, so the first shelf holds the extra size: seven sizes split into four and three. The
  // second shelf has the same place but a level one higher, which is why levels reach 4.
  const half = Math.ceil(sizes.length / 2);
  const shelves = sizes.length > 5 ? [sizes.slice(0, half), sizes.slice(half)] : [sizes];
  return shelves.map((shelf, above) => ({
    product_id: product.id,
    sku: shelf[0]?.sku ?? '',
    name: product.name,
    brand: product.brand,
    image_url: imagesOf(product)[0] ?? '',
    size_range: rangeOf(shelf),
    selected_size: '',
    building: buildings[place % buildings.length] ?? '',
    location: String(1 + (place % 24)),
    tramo: String(1 + ((place >>> 5) % 12)),
    level: String(1 + ((place >>> 9) % 3) + above),
  }));
};
