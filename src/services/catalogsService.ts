import { services } from '@/config/buildSettings';
import type {
  CatalogRecord,
  CatalogSubscriptionStatus,
  CustomCatalogRequest,
  ExportableCatalog,
  SubscriptionFilter,
  SubscriptionPeriod,
} from '@/domain/catalogs';
import type { CustomerNumber } from '@/domain/customer';
import { fetcher } from './fetcher';
import { pollingChecker } from './polling';
import { isTurnedDown, lookUp, RefusedRequest, request, requestList, statusOf } from './request';

export const CATALOGS_FAILED = 'Error en la petición de catálogos';

/** Whatever goes wrong on the way is told with one text. */
const failingWith = async <Answer>(failure: string, ask: () => Promise<Answer>) => {
  try {
    return await ask();
  } catch (cause) {
    throw new Error(failure, { cause });
  }
};

export const getCatalogs = (): Promise<CatalogRecord[]> =>
  failingWith(CATALOGS_FAILED, () => requestList({ path: '/v1/api-composer/catalogs' }));

/** The subscriptions on sale; null when the search refuses. */
export const getCatalogsSuscriptions = (
  filter: SubscriptionFilter,
): Promise<{ hits: { hits: SubscriptionPeriod[] } } | null> =>
  failingWith('Error en la petición de suscripciones', async () => {
    const path = '/v1/search/products?from=0&type=full';
    try {
      return await request({ method: 'POST', path, body: filter, maySendTwice: true });
    } catch (error) {
      if (error instanceof RefusedRequest) return null;
      throw error;
    }
  });

// Whoever asks for a catalog judges the answer herself.
const build = (source: string, catalog: CustomCatalogRequest): Promise<Response> =>
  failingWith(CATALOGS_FAILED, () =>
    fetcher(
      `${services.url}/v1/api-composer/custom-catalogs${source}`,
      'POST',
      JSON.stringify(catalog),
    ),
  );

/** Has the backend begin to build a catalog with the member's prices. */
export const createCustomCatalog = (catalog: CustomCatalogRequest): Promise<Response> =>
  build('', catalog);

/** Has the backend begin to build a catalog of the products that a search found. */
export const createCustomCatalogFromSearch = (catalog: CustomCatalogRequest): Promise<Response> =>
  build('/by-search-results', catalog);

/** Waits for the PDF as long as she was told that it may take, three minutes, or until `isAwaited` says that nobody waits any more. */
export const getCreateCustomCatalogLink = (
  customerId: CustomerNumber,
  catalogId: number | string,
  isAwaited?: () => boolean,
): Promise<{ download_url: string }> =>
  failingWith('Error en petición del pdf link', async () => {
    const [customer, catalog] = [customerId, catalogId].map(encodeURIComponent);
    const response = await pollingChecker({
      url: `${services.url}/v1/catalog/custom-catalog/${customer}/${catalog}`,
      validate: ({ ok }) => ok,
      interval: 2000,
      maxAttempts: 90,
      isAwaited,
    });
    const answer = await response.json();
    if (!answer.download_url) throw new Error('The catalog has no address');
    return answer;
  });

/** What the member may put her prices into. Whoever is told no in any other way has no subscription. */
export const getUserSubscriptionCatalogs = async (
  customerId: CustomerNumber,
): Promise<CatalogSubscriptionStatus> => {
  const subscription = await lookUp<CatalogSubscriptionStatus>({
    path: `/v1/api-composer/subscriptions?customer_id=${encodeURIComponent(customerId)}`,
    failure: ({ status, statusText }) => `${status}: ${statusText}`,
  }).catch((error) => {
    // A 403 is about the session, and says nothing of what she has.
    if (!isTurnedDown(error) || statusOf(error) === 403) throw error;
  });
  return subscription ?? {};
};

/** Which of these catalogs can be made from search results. */
export const getExportableCustomCatalogs = (names: string[]): Promise<ExportableCatalog[]> =>
  failingWith(CATALOGS_FAILED, () =>
    request({ method: 'POST', path: '/v1/catalog', body: names, maySendTwice: true }),
  );
