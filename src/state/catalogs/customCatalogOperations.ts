import {
  CATALOG_TYPE,
  type CustomCatalogRequest,
  type CustomCatalogWelcome,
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
import { latestOfCustomer } from '@/utils/lateAnswers';
import {
  creatingCustomCatalog,
  creatingCustomCatalogFailed,
  creatingCustomCatalogSuccess,
  setSearchResultsFilters,
} from './catalogsSlice';

const builds = latestOfCustomer();

/** Has a catalog built and waits for its PDF. Of two that are built at once, the newer one counts. */
export const createCustomCatalogThunk =
  (welcome: CustomCatalogWelcome, catalogId: number | string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLatest = builds.begin();
    dispatch(creatingCustomCatalog());
    const request = toRequest(getState(), welcome, catalogId);
    try {
      const create = request.search ? createCustomCatalogFromSearch : createCustomCatalog;
      const response = await create(request);
      if (response.ok) {
        const online_catalog_url = readOnlineCatalog(await response.text());
        const { customer_id } = request;
        const link = await getCreateCustomCatalogLink(customer_id, catalogId, isLatest);
        if (!isLatest()) return;
        dispatch(
          creatingCustomCatalogSuccess({ download_url: link.download_url, online_catalog_url }),
        );
      } else if (isLatest()) {
        dispatch(creatingCustomCatalogFailed());
      }
    } catch {
      if (isLatest()) dispatch(creatingCustomCatalogFailed());
    }
    // By now she may have begun to export another search.
    if (request.search && request.search === getState().catalogs.searchFilters) {
      dispatch(setSearchResultsFilters(null));
    }
  };

const readOnlineCatalog = (body: string): string =>
  (body && JSON.parse(body)?.online_catalog_url) || '';

const toRequest = (
  state: RootState,
  { message, telephone, email, validityDays }: CustomCatalogWelcome,
  catalogId: number | string,
): CustomCatalogRequest => {
  const { searchFilters, catalogType, customStoreLink, unavailableProducts } = state.catalogs;
  const margins = state.myMargins.catalogsConfigurationMargins;
  const storeId = customStoreLink && selectSociaStoreId(state);
  const isWithoutPrices = searchFilters && catalogType === CATALOG_TYPE.REGULAR_NO_PROMO;
  return {
    customer_id: selectUserCustomerId(state),
    catalog_type: isWithoutPrices ? CATALOG_TYPE.CUSTOM_NO_PRICES : catalogType,
    catalog_id: catalogId,
    ...(searchFilters && { search: searchFilters }),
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
