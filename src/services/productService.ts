import { services } from '@/config/buildSettings';
import type { CustomerNumber } from '@/domain/customer';
import type { DeliveryEstimate } from '@/domain/delivery';
import type { EarningsMargin } from '@/domain/margins';
import type {
  ArrivalDate,
  NearbyStoresInventory,
  ProductFull,
  ProductInventory,
  ProductListItem,
} from '@/domain/product';
import type { ProductSummary, RecommendedProduct, SearchHit, SearchPage } from '@/domain/search';
import type { Store } from '@/domain/store';
import { logInfo, logWarning } from '@/utils/logger';
import { CHECKOUT } from '@/utils/logSteps';
import { readAnswer, readIfFound } from './answers';
import { fetcher } from './fetcher';
import { searchProducts } from './searchService';

// Failures without a text of their own are told by whoever asked.
const UNNAMED = '';
const NO_SIZES = 'Failure getting sizes';

/** Around the whole country. */
const SEARCH_RADIUS = 1_000_000;

const encode = encodeURIComponent;
const encodeList = (values: (string | number)[]) => values.map(encode).join(',');

/** By its URL key or its number. */
export const getProduct = async (key: string): Promise<ProductFull> => {
  const response = await fetcher(`${services.url}/v1/products-full/${encode(key)}`);
  const product: ProductFull | null = response.status === 200 ? await response.json() : null;
  if (!product?.custom_attributes) throw new Error('Producto no encontrado');
  return product;
};

/** Single sizes, by their SKUs. */
export const getProductsList = async (ids: string[]): Promise<ProductListItem[]> =>
  readAnswer(
    await fetcher(`${services.url}/v1/product-list/?ids=${encodeList(ids)}`),
    'Item was not found',
  );

const marginsUrl = (customerId: CustomerNumber) =>
  `${services.url}/v1/customers/${encode(customerId)}/earnings-margin`;

export const getEarningsMargins = async (customerId: CustomerNumber): Promise<EarningsMargin> => {
  const response = await fetcher(marginsUrl(customerId));
  return readAnswer(response, `Error getting user earning margins: ${response.status}`);
};

export const updateEarningsMargin = async (
  customerId: CustomerNumber,
  margins: Partial<EarningsMargin>,
): Promise<void> => {
  const { ok, status } = await fetcher(marginsUrl(customerId), 'PUT', JSON.stringify(margins));
  if (!ok) throw new Error(`Error saving user earning margins: ${status}`);
};

/** Nothing when the backend refuses to say; without an `id` where nobody delivers. */
export const getEstimates = async (zipCode: string): Promise<DeliveryEstimate | undefined> => {
  const url = `${services.url}/v1/estimates/?zipcode=${encode(zipCode)}`;
  const about = { url, step: CHECKOUT.GET_ESTIMATES, zipcode: zipCode };
  try {
    const response = await fetcher(url);
    const estimate: DeliveryEstimate = await response.json();
    if (!response.ok) return undefined;
    logInfo({
      ...about,
      message: `Getting user addresses estimates for zipcode: ${zipCode} successfully`,
      status: response.status,
    });
    return estimate;
  } catch (error) {
    logWarning({
      ...about,
      message: `Error getting user addresses estimates for zipcode: ${zipCode}`,
      error,
    });
    throw error;
  }
};

/** What a product is compared by when others like it are looked for. */
export interface RecommendationCriteria {
  division: string;
  section: string;
  category: string;
  subcategory: string;
  name: string;
  color?: string;
  brand?: string;
  /** The names of the catalogs that the customer is searching in. */
  catalogs: string[];
  shuffle: boolean;
}

export const getRelatedProducts = async (
  criteria: RecommendationCriteria,
): Promise<RecommendedProduct[]> =>
  readAnswer(
    await fetcher(
      `${services.url}/v1/search/products/recommendations`,
      'POST',
      JSON.stringify(criteria),
    ),
    UNNAMED,
  );

/** The stock in several stores, named like "5,12"; null for a product that never had any. */
export const getSizes = async (
  stores: string,
  productId: string,
): Promise<ProductInventory | null> =>
  readIfFound(
    await fetcher(
      `${services.url}/v1/inventories/?stores=${encode(stores)}&product_id=${encode(productId)}`,
    ),
    NO_SIZES,
  );

export const getStores = async (): Promise<Store[]> =>
  readAnswer(await fetcher(`${services.url}/v1/stores/`), 'Failure getting stores');

/** The stock of one size in the stores around a position; null for an unknown product or size. */
export const getNearbyStores = async ({
  artID,
  latitude,
  longitude,
  size,
  radius = SEARCH_RADIUS,
  clickAndCollect = false,
  realtime = false,
}: {
  artID: string;
  latitude: number;
  longitude: number;
  size: string | number;
  radius?: number;
  /** Only what can be picked up. */
  clickAndCollect?: boolean;
  realtime?: boolean;
}): Promise<NearbyStoresInventory | null> => {
  const query =
    `product_id=${encode(artID)}&realtime=${realtime}&size=${encode(size)}` +
    `&lat=${latitude}&lon=${longitude}&radius=${radius}` +
    `${clickAndCollect ? '&click_and_collect=true' : ''}`;
  return readIfFound(
    await fetcher(`${services.url}/v1/api-composer/nearby-stores/inventories/?${query}`),
    'Failure getting nearby stores',
  );
};

/** When the stores get the sizes that they lack. */
export const getArrivalDate = async (productId: string): Promise<ArrivalDate[]> =>
  readAnswer(
    await fetcher(`${services.url}/v1/inventories/${encode(productId)}/arrival-date`),
    'Failure getting arrival dates',
  );

/** The URL key of the product with this barcode, or with the number that was typed instead. */
export const getScannedProduct = async ({ barcode }: { barcode: string }): Promise<string> => {
  const result = await searchProducts({ query: barcode, from: 0, type: 'autocomplete' });
  if ('productSlug' in result) return result.productSlug;
  const hit = 'hits' in result ? result.hits.hits[0] : undefined;
  if (!hit) throw new Error(UNNAMED);
  return hit._source.url_key;
};

/** A bag line that the shop can't supply, for which a substitute is looked for. */
export interface OriginProduct {
  name: string;
  product_id: string;
  /** Null for a size that is no number. */
  size: number | null;
  corrida: string;
}

export interface SimilarProducts {
  origin_product_id: string;
  similar_products?: ProductSummary[];
}

export const getSimilarProducts = async ({
  storeId,
  originProducts,
}: {
  storeId: string;
  originProducts: OriginProduct[];
}): Promise<SimilarProducts[]> =>
  readAnswer(
    await fetcher(
      `${services.url}/v1/api-composer/similar-products`,
      'POST',
      JSON.stringify({ store_id: storeId, origin_products: originProducts }),
    ),
    UNNAMED,
  );

/** The products that a promotion applies to. */
export const getApplicableProducts = async (productIds: string[]): Promise<SearchHit[]> => {
  const response = await fetcher(
    `${services.url}/v1/search/products?product_ids=${encodeList(productIds)}`,
  );
  return (await readAnswer<SearchPage>(response, UNNAMED)).hits.hits;
};
