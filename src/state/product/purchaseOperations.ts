import { findCustomAttribute } from '@/domain/attributes';
import type { NewCartItem } from '@/domain/cart';
import { multiply } from '@/domain/prices';
import type { ProductFull, SizeAvailability } from '@/domain/product';
import { describeForStatistics, type ProductAnalytics } from '@/domain/productAnalytics';
import { getProductPrice, getSummaryPrice } from '@/domain/viewerPrice';
import { addItemToCart } from '@/state/cart/cartOperations';
import { analyticsAddToCart, setNewCartItem } from '@/state/cart/cartSlice';
import { setSizebayShopingCart } from '@/state/cart/fitAdviceNotices';
import type { AppThunk, RootState } from '@/state/store';
import { selectViewer } from '@/state/user/userSelectors';
import {
  logAnalyticsAddToCart,
  logAnalyticsEvent,
  logAnalyticsSelectPromotion,
} from '@/utils/analytics';
import { selectChosenSize, selectCurrentPromo } from './productSelectors';

/** What one piece costs her: also while she shows her clients what they would pay. */
const getUnitPrice = (state: RootState, product: ProductFull, sizeSku: string): number | null => {
  const viewer = { ...selectViewer(state), clientMode: false };
  if (product.children.length > 0) return getProductPrice(product, viewer, sizeSku).price;
  // Nothing is known of its sizes, so the product's own price counts.
  const own = (code: string) => Number(findCustomAttribute(code, product));
  const prices = { price_member: own('price_member'), price_customer: own('price_customer') };
  return getSummaryPrice({ ...prices, promotions: product.promotions }, viewer).price;
};

/** What the bag's sheet shows of the chosen pieces; the server is told their SKU and number. */
const buildBagItem = (state: RootState, size: SizeAvailability): NewCartItem | undefined => {
  const { selectedProduct: product, purchase } = state.product;
  if (!product) return undefined;
  const price = getUnitPrice(state, product, size.sku);
  return {
    name: product.name,
    sku: size.sku,
    qty: purchase.quantity,
    // Of all the pieces together.
    price: price === null ? undefined : multiply(price, purchase.quantity),
    thumbnail: product.image_urls?.[0] ?? '',
    productId: findCustomAttribute('id_art', product) ?? '',
    attributes: {
      size: size.size,
      sizeLabel: size.size_label,
      color: product.color_variations?.find(({ sku }) => sku === product.sku)?.color_name,
    },
  };
};

/** Puts the chosen size into the bag and answers whether it is there now. */
export const addChosenSize = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const size = selectChosenSize(getState());
  const item = size && buildBagItem(getState(), size);
  if (!item) return false;
  dispatch(setNewCartItem(item));
  return dispatch(addItemToCart({ useStoredItem: true }));
};

/**
 * Puts the chosen size into the bag, and tells statistics and the fit-advice service of it; `record` is
 * what the price box says of the product.
 */
export const buyChosenSize =
  (record?: ProductAnalytics): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // By the time it is in the bag, another product may be on the page.
    const state = getState();
    const isAdded = await dispatch(addChosenSize());
    if (isAdded) dispatch(reportPurchase(state, record));
    return isAdded;
  };

const reportPurchase =
  (state: RootState, record?: ProductAnalytics): AppThunk =>
  (dispatch) => {
    const { selectedProduct: product, sizebayProductInfo } = state.product;
    const { sizebaySessionId } = state.user;
    if (!product) return;
    if (sizebayProductInfo && sizebaySessionId) {
      void dispatch(setSizebayShopingCart(sizebaySessionId, [product.sku]));
    }
    if (record) {
      void logAnalyticsAddToCart(record);
      dispatch(analyticsAddToCart(record.items[0]));
      const promotion = selectCurrentPromo(state)?.name;
      if (promotion) {
        void logAnalyticsSelectPromotion({
          ...{ location_id: '', promotion_id: '', creative_slot: '' },
          ...{ creative_name: promotion, promotion_name: promotion },
          items: record.items,
        });
      }
    }
    void logAnalyticsEvent('add_to_cart', {
      ecommerce: {
        detail: {
          products: [
            {
              ...describeForStatistics(product),
              item_variant: selectChosenSize(state)?.size_label,
            },
          ],
        },
      },
    });
  };
