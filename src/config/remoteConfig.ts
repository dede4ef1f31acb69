import * as remoteConfig from '@/platform/remoteConfig';
import { defaultTutorials, type TutorialSection } from './defaultTutorials';

export interface AppVersionEntry {
  /** Major, minor and patch: "4.12.0". */
  number: string;
  force_update: boolean;
  /** Platform names, as `PLATFORM` gives them. */
  os: string[];
}

interface GiftConfiguration {
  enabled: boolean;
  gift_key_name: string;
  banner: { title: string; image: string; message: string };
  modal: { title: string; message: string };
  condition: string;
}

export interface EventTab {
  key: 'home' | 'awards' | 'goal';
  title?: string;
  disabled?: boolean;
  default?: boolean;
  url?: string;
  content?: {
    image_url?: string;
    /** Whole addresses of pictures. */
    carousel?: string[];
    call_to_action?: { url: string; text: string };
  };
}

/** The sales festival. Without a remote value none of it is there. */
export interface EventSectionConfig {
  show_ios?: boolean;
  show_android?: boolean;
  show_event_section?: boolean;
  image_url?: string | null;
  navigation_title?: string;
  goal_labels?: string[];
  tabs?: EventTab[];
  display_custom_sales_tab_icon?: boolean;
  custom_sales_tab_icon_image?: string;
}

export type PaymentGateway = 'mercadopago' | 'stripe';

interface PaymentGatewayConfig {
  default_payment_gateway: PaymentGateway;
  range_strategy_payment_gateway: PaymentGateway;
  apply_ranges_strategy: boolean;
  ranges: { min: number; max: number }[];
}

export interface LandingVideo {
  videoId: string;
  thumbnailImageUrl: string;
}

interface StoreTaxesRatio {
  store_id: number;
  tax_percent_multiplier: number;
}

interface NewFeature {
  title: string;
  icon_url: string;
  content_url: string;
  status: boolean;
}

interface JsonValues {
  app_version: AppVersionEntry[];
  event_section_config: EventSectionConfig;
  payment_gateway_config: PaymentGatewayConfig;
  pickit_service_name: { singular: string; plural: string };
  delete_account_option: { ios: boolean; android: boolean };
  app_tutorials_videos: TutorialSection[];
  /** Feature codes by customer id. */
  test_users: Record<string, string[] | undefined>;
  prioritary_catalogs_sku: (string | number)[];
  stores_taxes_ratio: StoreTaxesRatio[];
  new_features: NewFeature[];
  promotion_image: { active: boolean; image?: string };
  app_pickit: { web: boolean; app: boolean };
  logged_in_gift_configuration?: GiftConfiguration;
  web_landing_videos?: { whyJoinUs: LandingVideo[]; successStories: LandingVideo[] };
  checkout_warning?: { show: boolean; text: string };
}

const jsonDefaults: JsonValues = {
  app_version: [],
  event_section_config: {},
  payment_gateway_config: {
    default_payment_gateway: 'mercadopago',
    range_strategy_payment_gateway: 'stripe',
    apply_ranges_strategy: false,
    ranges: [],
  },
  pickit_service_name: { singular: 'Punto de Entrega', plural: 'Puntos de Entrega' },
  delete_account_option: { ios: true, android: false },
  app_tutorials_videos: defaultTutorials,
  test_users: {},
  prioritary_catalogs_sku: [],
  stores_taxes_ratio: [],
  new_features: [],
  promotion_image: { active: false },
  app_pickit: { web: false, app: true },
};

/** What holds until the service has answered for the first time. */
export const defaultValues: Record<string, string | number | boolean> = {
  payment_in_store: false,
  custom_catalogs_disabled: true,
  cart_total_items_max_quantity: 50,
  default_delivery_estimate: '3 a 5 días hábiles en CDMX y Zona Metropolitana',
  ship_order_customer_house_feature: false,
  catalogs_from_search_available: false,
  minimum_search_results_custom_catalog: 8,
  renewal_affiliation_flow: false,
  nps_survey: '',
  app_mercadopago: true,
  app_negados: false,
  app_negados_notif: false,
  purchase_with_balance_finavel: false,
  affiliation_status_check_interval_min: 60,
  ...Object.fromEntries(
    Object.entries(jsonDefaults).map(([key, value]) => [key, JSON.stringify(value)]),
  ),
};

export const REMOTE_CONFIG_ERROR = 'Remote config error';

export const setDefaults = () => remoteConfig.setDefaults(defaultValues);
export const refreshRemoteConfig = async () => {
  await remoteConfig.fetchAndActivate();
  for (const listener of listeners) listener();
};

const listeners = new Set<() => void>();

/** Called whenever newer values may hold; what is on screen then draws itself anew. */
export const onRemoteConfigChange = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

// Some read before the first fetch has begun.
void setDefaults().catch(() => {});

/** Once per start. Until it ends, and if it fails, the values of the last start or the defaults hold. */
export const fetchRemoteConfig = async (): Promise<void> => {
  await setDefaults();
  await remoteConfig.setSettings({ minimumFetchIntervalMillis: 10_000, fetchTimeMillis: 10_000 });
  await refreshRemoteConfig();
};

const getRemoteValue = (key: string) => remoteConfig.getValue(key);

type Parsed = { [Key in keyof JsonValues]?: { text: string; value: JsonValues[Key] } };
const parsed: Parsed = {};

const isSameKind = (value: unknown, model: unknown) =>
  typeof value === typeof model && value !== null && Array.isArray(value) === Array.isArray(model);

const parseOrDefault = <Key extends keyof JsonValues>(key: Key, text: string): JsonValues[Key] => {
  const fallback = jsonDefaults[key];
  if (!text) return fallback;
  try {
    const value = JSON.parse(text);
    if (isSameKind(value, fallback ?? {})) return value;
    throw new Error('Not the expected kind of value');
  } catch (error) {
    // biome-ignore lint/suspicious/noConsole: for developers; released apps keep it silent
    console.warn(
      `Remote config error for key ${key}. Using default value\n` +
        `Step: ${REMOTE_CONFIG_ERROR}\n` +
        `defaultValueUsed: ${defaultValues[key]}\n` +
        `Error: ${error}`,
    );
    return fallback;
  }
};

/** Parses a text once, so that lists which ask for every row stay fast and get the same record. */
const getJson = <Key extends keyof JsonValues>(key: Key): JsonValues[Key] => {
  const text = getRemoteValue(key).asString();
  const known = parsed[key];
  if (known && known.text === text) return known.value;
  const value = parseOrDefault(key, text);
  Object.assign(parsed, { [key]: { text, value } });
  return value;
};

const isOn = (key: string) => getRemoteValue(key).asBoolean();

/** What is no number counts as not given: read as 0, it would let nobody have anything in her bag. */
const getNumber = (key: string): number => {
  const text = getRemoteValue(key).asString().trim();
  return Number(text && Number.isFinite(Number(text)) ? text : defaultValues[key]);
};

/** Read when needed, never kept: a value may change once the service has answered. */
export const remoteConfigs = {
  paymentInStore: () => isOn('payment_in_store'),
  disableCustomCatalogs: () => isOn('custom_catalogs_disabled'),
  cartMaxItems: () => getNumber('cart_total_items_max_quantity'),
  defaultDeliveryEstimate: () => getRemoteValue('default_delivery_estimate').asString(),
  appVersion: () => getJson('app_version'),
  shipOrderCustomerHouseFeature: () => isOn('ship_order_customer_house_feature'),
  logged_in_gift_configuration: () => getJson('logged_in_gift_configuration'),
  eventSectionConfig: () => getJson('event_section_config'),
  paymentGatewayConfig: () => getJson('payment_gateway_config'),
  pickitServiceName: () => getJson('pickit_service_name'),
  landingVideos: () => getJson('web_landing_videos'),
  deleteAccountOption: () => getJson('delete_account_option'),
  catalogsFromSearchAvailable: () => isOn('catalogs_from_search_available'),
  appTutorialsVideos: () => getJson('app_tutorials_videos'),
  testUsers: () => getJson('test_users'),
  minimumSearchResultsCustomCatalog: () => getNumber('minimum_search_results_custom_catalog'),
  prioritary_catalogs_sku: () => getJson('prioritary_catalogs_sku'),
  storesTaxesRatio: () => getJson('stores_taxes_ratio'),
  newFeatures: () => getJson('new_features'),
  promotionImage: () => getJson('promotion_image'),
  renewalAffiliationFlow: () => isOn('renewal_affiliation_flow'),
  npsSurvey: () => getRemoteValue('nps_survey').asString(),
  checkoutWarning: () => getJson('checkout_warning'),
  mercadoPagoFlag: () => isOn('app_mercadopago'),
  negadosFlag: () => isOn('app_negados'),
  pickitFlag: () => getJson('app_pickit'),
  negadosNotificationsFlag: () => isOn('app_negados_notif'),
  balanceFinavelFlag: () => isOn('purchase_with_balance_finavel'),
  affiliationCheckIntervalFlag: () => getNumber('affiliation_status_check_interval_min'),
};
