import * as analytics from '@/platform/analytics';
import { toSafeJson } from './secrets';

/** Submits one event. A failure is lost with the event and never reaches the caller. */
export const logAnalyticsEvent = (name: string, params?: object): Promise<void> =>
  submit(name, () => params);

const submit = async (name: string, build: () => object | undefined): Promise<void> => {
  try {
    const params = build();
    await analytics.logEvent(name, params && JSON.parse(toSafeJson(params)));
  } catch {
    // Nobody waits for statistics.
  }
};

const event = (name: string) => (params: object) => logAnalyticsEvent(name, params);

export const logAnalyticsScreenView = event('screen_view');
export const logAnalyticsSelectItem = event('select_item');
export const logAnalyticsViewItem = event('view_item');
export const logAnalyticsSelectAttribute = event('select_attribute');
export const logAnalyticsAddToCart = event('add_to_cart');
export const logAnalyticsRemoveFromCart = event('remove_from_cart');
export const logAnalyticsViewCart = event('view_cart');
export const logAnalyticsBeginCheckout = event('begin_checkout');
export const logAnalyticsAddShippingInfo = event('add_shipping_info');
export const logAnalyticsAddPaymentInfo = event('add_payment_info');
export const logAnalyticsPurchase = event('purchase');
export const logAnalyticsViewPromotion = event('view_promotion');
export const logAnalyticsSelectPromotion = event('select_promotion');

/** What the event tells of a search hit. */
interface ListedProduct {
  _source: {
    product_id: string;
    name: string;
    brand?: string;
    division?: string;
    department?: string;
    category?: string;
    subcategory?: string;
    subsubcategory?: string;
    offer_flag?: string;
    price_member: number;
    price_customer: number;
    promotions?: { discounted_price?: number | null }[];
  };
}

interface ViewedList {
  /** One list a result page. */
  products?: ListedProduct[][];
  searchTerm?: string;
  filters?: { key: string }[];
  storeName?: string;
  userIsSocia: boolean;
}

export const logAnalyticsViewItemList = (list: ViewedList): Promise<void> =>
  submit('view_item_list', () => {
    const item_list_name = list.searchTerm || list.filters?.map(({ key }) => key).join(', ');
    if (!item_list_name) throw new Error('A list without a name');
    const items = list.products?.flat().map(({ _source: hit }, index) => ({
      item_id: hit.product_id,
      item_name: hit.name,
      affiliation: list.storeName ?? '',
      coupon: hit.offer_flag ?? '',
      discount: 0,
      index,
      item_brand: hit.brand,
      item_category: hit.division ?? '',
      item_category2: hit.department ?? '',
      item_category3: hit.category ?? '',
      item_category4: hit.subcategory ?? '',
      item_category5: hit.subsubcategory ?? '',
      item_list_name,
      price: Number(
        list.userIsSocia
          ? (hit.promotions?.[0]?.discounted_price ?? hit.price_member)
          : hit.price_customer,
      ),
      quantity: 1,
    }));
    return { item_list_name, items };
  });

const CHECKOUT_OPTIONS: Record<number, string> = {
  1: 'tipo_de_envio',
  2: 'medio_de_pago',
  3: 'resumen',
};

export const logAnalyticsCheckoutProgress = (
  progress: { checkout_step: number } & Record<string, unknown>,
): Promise<void> =>
  logAnalyticsEvent('checkout_progress', {
    ...progress,
    checkout_option: CHECKOUT_OPTIONS[progress.checkout_step] ?? '',
  });

// Home's blocks by their position.
const BANNERS: Record<number, string> = { 6: 'principal', 9: 'secundario' };
const CAROUSELS: Record<number, string> = {
  2: 'principal',
  3: 'secundario',
  4: 'terciario',
  5: 'cuaternario',
  7: 'quintenario',
  8: 'sextenario',
};

export const logAnalyticsClickBanner = (banner: {
  position: number;
  banner_image?: string;
}): Promise<void> => {
  const name = `banner_${BANNERS[banner.position] ?? ''}`;
  return logAnalyticsEvent('click_banner', {
    banner_id: name,
    banner_name: name,
    banner_image: banner.banner_image,
  });
};

export const logAnalyticsClickCarousel = (carousel: {
  position: number;
  itemIndex: number;
}): Promise<void> =>
  logAnalyticsEvent('click_carousel', {
    carrousel: `carrousel_${CAROUSELS[carousel.position] ?? ''}_option_${carousel.itemIndex}`,
  });

interface Identification {
  method: string;
  type_user: 'socio' | 'no_socio';
  user_id: string;
}

const identify =
  (name: string) =>
  ({ user_id, ...params }: Identification): void => {
    void logAnalyticsEvent(name, params);
    void analytics.setUserId(user_id).catch(() => {});
  };

/** What follows is no longer hers. */
export const forgetAnalyticsUser = (): void => {
  void analytics.setUserId(null).catch(() => {});
};

export const logAnalyticsLogin = identify('login');
export const logAnalyticsSignUp = identify('sign_up');
