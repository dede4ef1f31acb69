import { Platform } from 'react-native';

/** A browser counts as an Android phone. */
export const PLATFORM: 'ios' | 'android' = Platform.OS === 'ios' ? 'ios' : 'android';
export const isIos = PLATFORM === 'ios';
export const isAndroid = PLATFORM === 'android';
export const isOldAndroidVersion = Platform.OS === 'android' && Number(Platform.Version) < 23;

export const DELIVERY_STORE_ID = 29;
/** The online shop in lists of stores. */
export const ECOMMMERCE_STORE_ID = 29;
export const METROPOLITAN_STORES = [1, 4, 5, 22, 25, 30, 33, 98];

export const MAGENTO_SHIPPING_REGION_ID = 792;
export const MAGENTO_SHIPPING_COUNTRY = 'MX';

// Pesos.
export const STANDARD_DELIVERY_PRICE = 79;
export const PICKIT_DELIVERY_PRICE = 49;
export const SECURE_DELIVERY_PRICE = 109;
export const CREDIT_DISCOUNT_ONBOARDING = 90;

/** What the member price is multiplied with when she pays in `QUOTE_NUMBER` instalments. */
export const CREDIT_PERCENT = 1.0928;
export const QUOTE_NUMBER = 8;

/** The value of the attribute `next_arrival` on a product that is coming soon. */
export const IS_PRODUCT_NEXT_ARRIVAL = '1';
/** The half-yearly charge of the credit service, which orders list like a product. */
export const SEMESTRALIDAD_ITEM_ID = '112635';
export const DEVOLUTION_GUIDE_ID = '977370';
export const RETURN_GUIDE_ID = '977370';
export const DEVOLUTION_GUIDE_SLUG = 'guia-de-devolucion-de-mercancia-977370';

export const PICKIT = 'pickit';
export const OTP_ORDER_VALIDATION_HEADER = 'x-manage-order-payment-token';

/** Stands for the catalog's id when a custom catalog is built from search results. */
export const PRODUCTS_SEARCH = 'PRODUCTS_SEARCH';
export const CATALOG = 'catalog';
export const STORE = 'store';
export const CLIPBOARD = 'clipboard';

/** A feature that remote configuration opens to single customers. */
export const ORDER_PROBLEMS = 'order_problems';

export const FORM_CONTACT_AFFILIATION_WHATSAPP = 'W';
export const FORM_CONTACT_AFFILIATION_FACEBOO_M = 'M';

export const MAX_ZIP_CODE_LENGTH = 5;
export const MAX_SEARCH_PRODUCT_LENGTH = 120;

/** How many days a custom catalog can stay valid. */
export const CATALOG_VALIDITY = [
  { id: 15, name: '15 días' },
  { id: 30, name: '30 días' },
  { id: 45, name: '45 días' },
  { id: 60, name: '60 días' },
];

// Compared with the names of promotions, offer flags and menu entries.
export const VELMORA_DAYS = 'Velmora Days';
export const SEGUNDO_AL_50 = 'Promo 2do al 50%';
export const OUTLET_IMPORTADOS = 'Outlet Importados';
export const NEGADOS = 'negados';
/** Offer flags that count as a discount whatever the prices say. */
export const ANY_DISCOUNT_FLAGS = ['Súper precio', OUTLET_IMPORTADOS];

/** Codes of the custom attributes of customers and addresses. */
export const CUSTOM_ATTRIBUTE_NAMES = {
  MUNICIPALITY: 'municipality',
  EXTERNAL_NUMBER: 'external_number',
  INTERNAL_NUMBER: 'internal_number',
  COLONY: 'colony',
  REFERENCE: 'reference',
  MOBILE_TELEPHONE: 'mobile_telephone',
  MOTHER_LAST_NAME: 'mother_last_name',
} as const;
/** The custom attribute with the push token that the backend knows. */
export const DEVICE_TOKEN = 'device_token';

// Keys of the device's storage.
export const FIRST_APP_OPENING = '@FIRST_APP_OPENING';
export const FIRST_OPENING_TUTORIALS = '@FIRST_OPENING_TUTORIALS';
export const FIRST_SOCIA_CATALOG_DETAILS = '@FIRST_SOCIA_CATALOG_DETAILS';
export const SUBSCRIPTION_REFERRAL_CODE = '@SUBSCRIPTION_REFERRAL_CODE';
