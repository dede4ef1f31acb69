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
import { readAnswer } from './answers';
import { fetcher } from './fetcher';
import { pollingChecker } from './polling';

const CATALOGS_FAILED = 'Error en la petición de catálogos';

/** Whatever goes wrong on the way is told with one text. */
const failingWith = async <Answer>(failure: string, ask: () => Promise<Answer>) => {
  try {
    return await ask();
  } catch {
    throw new Error(failure);
  }
};

const post = (path: string, body: object) =>
  fetcher(`${services.url}${path}`, 'POST', JSON.stringify(body));

export const getCatalogs = (): Promise<CatalogRecord[]> =>
  failingWith(CATALOGS_FAILED, async () =>
    readAnswer(await fetcher(`${services.url}/v1/api-composer/catalogs`), CATALOGS_FAILED),
  );

/** The subscriptions on sale; null when the search refuses. */
export const getCatalogsSuscriptions = (
  filter: SubscriptionFilter,
): Promise<{ hits: { hits: SubscriptionPeriod[] } } | null> =>
  failingWith('Error en la petición de suscripciones', async () => {
    const response = await post('/v1/search/products?from=0&type=full', filter);
    return response.ok ? response.json() : null;
  });

/** Has the backend begin to build a catalog with the member's prices. */
export const createCustomCatalog = (request: CustomCatalogRequest): Promise<Response> =>
  failingWith(CATALOGS_FAILED, () => post('/v1/api-composer/custom-catalogs', request));

/** The same from the products that a search found. */
export const createCustomCatalogFromSearch = (request: CustomCatalogRequest): Promise<Response> =>
  failingWith(CATALOGS_FAILED, () =>
    post('/v1/api-composer/custom-catalogs/by-search-results', request),
  );

/** Waits up to two minutes for the PDF, or until `isAwaited` says that nobody waits any more. */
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
      maxAttempts: 60,
      isAwaited,
    });
    const answer = await response.json();
    if (!answer.download_url) throw new Error('The catalog has no address');
    return answer;
  });

/** What the member may put her prices into. */
export const getUserSubscriptionCatalogs = async (
  customerId: CustomerNumber,
): Promise<CatalogSubscriptionStatus> => {
  const response = await fetcher(
    `${services.url}/v1/api-composer/subscriptions?customer_id=${encodeURIComponent(customerId)}`,
  );
  return readAnswer(response, `${response.status}: ${response.statusText}`);
};

/** Which of these catalogs can be made from search results. */
export const getExportableCustomCatalogs = (names: string[]): Promise<ExportableCatalog[]> =>
  failingWith(CATALOGS_FAILED, async () =>
    readAnswer(await post('/v1/catalog', names), CATALOGS_FAILED),
  );
