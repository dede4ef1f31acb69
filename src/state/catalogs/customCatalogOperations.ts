import {
  CATALOG_TYPE,
  type CatalogLinks,
  type CustomCatalogRequest,
  type CustomCatalogWelcome,
  type SearchResultsFilters,
} from '@/domain/catalogs';
import { fillMargins } from '@/domain/margins';
import {
  createCustomCatalog,
  createCustomCatalogFromSearch,
  getCreateCustomCatalogLink,
} from '@/services/catalogsService';
import { selectSociaStoreId } from '@/state/sociaStore/sociaStoreSelectors';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';
import type { AwaitedCatalog } from './catalogsInitialState';
import { creatingCustomCatalog, customCatalogFinished } from './catalogsSlice';

interface CatalogOrder extends Omit<AwaitedCatalog, 'isFinished'> {
  /** Whose products it is made of, instead of a printed catalog's. */
  search?: SearchResultsFilters;
}

/** Has a catalog built, waits for its PDF, and keeps it for her until she has seen it. */
export const createCustomCatalogThunk =
  (
    welcome: CustomCatalogWelcome,
    catalogId: number | string,
    { search, ...awaited }: CatalogOrder,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    dispatch(creatingCustomCatalog(awaited));
    const request = toRequest(getState(), welcome, catalogId, search);
    const links = await build(request, isSameSession).catch(() => undefined);
    if (isSameSession()) dispatch(customCatalogFinished({ id: awaited.id, links }));
  };

const build = async (
  request: CustomCatalogRequest,
  isAwaited: () => boolean,
): Promise<CatalogLinks | undefined> => {
  const create = request.search ? createCustomCatalogFromSearch : createCustomCatalog;
  const response = await create(request);
  if (!response.ok) return undefined;
  const shoppingBag = readOnlineCatalog(await response.text());
  const { customer_id, catalog_id } = request;
  const { download_url } = await getCreateCustomCatalogLink(customer_id, catalog_id, isAwaited);
  return { pdf: download_url, shoppingBag };
};

const readOnlineCatalog = (body: string): string =>
  (body && JSON.parse(body)?.online_catalog_url) || '';

const toRequest = (
  state: RootState,
  { message, telephone, email, validityDays }: CustomCatalogWelcome,
  catalogId: number | string,
  search?: SearchResultsFilters,
): CustomCatalogRequest => {
  const { catalogType, customStoreLink, unavailableProducts } = state.catalogs;
  const margins = state.myMargins.catalogsConfigurationMargins;
  const storeId = customStoreLink && selectSociaStoreId(state);
  const isWithoutPrices = search && catalogType === CATALOG_TYPE.REGULAR_NO_PROMO;
  return {
    customer_id: selectUserCustomerId(state),
    catalog_type: isWithoutPrices ? CATALOG_TYPE.CUSTOM_NO_PRICES : catalogType,
    catalog_id: catalogId,
    ...(search && { search }),
    custom_store_link: false,
    ...(storeId && { store_id: storeId }),
    display_not_available_tag: unavailableProducts,
    welcome_page: {
      welcome_message: message,
      ...(telephone && { phone: Number(telephone) }),
      ...(email && { email }),
    },
    margins: {
      cv_suggested_margin: margins.cv_suggested_margin,
      custom_range_margin: margins.custom_range_margin,
      ...fillMargins(margins),
      cv_suggested_default_margin: margins.cv_suggested_default_margin,
    },
    weekly_installments: margins.weekly_installments,
    installment_weeks: margins.installment_weeks,
    installment_percentage: margins.installment_percentage,
    downpayment: margins.downpayment,
    downpayment_percentage: margins.downpayment_percentage,
    validity_days: validityDays,
    use_online_catalog: false,
  };
};
