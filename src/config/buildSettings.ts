import { sandboxSettings } from './sandboxSettings';

// Each name is written out because the bundler puts the value in its place.
const fromBuild = {
  API_URL: process.env.EXPO_PUBLIC_API_URL,
  AUTH_URL: process.env.EXPO_PUBLIC_AUTH_URL,
  TOKEN: process.env.EXPO_PUBLIC_TOKEN,
  AWS_USER_POOLS_ID: process.env.EXPO_PUBLIC_AWS_USER_POOLS_ID,
  COGNITO_CLIENT_ID: process.env.EXPO_PUBLIC_COGNITO_CLIENT_ID,
  COGNITO_ENDPOINT: process.env.EXPO_PUBLIC_COGNITO_ENDPOINT,
  CREDIT_SERVICE_BASE_URL: process.env.EXPO_PUBLIC_CREDIT_SERVICE_BASE_URL,
  CORVESSA_URL: process.env.EXPO_PUBLIC_CORVESSA_URL,
  CREDIT_CORVESSA_URL: process.env.EXPO_PUBLIC_CREDIT_CORVESSA_URL,
  WEB_URL: process.env.EXPO_PUBLIC_WEB_URL,
  WEB_STORES_URL: process.env.EXPO_PUBLIC_WEB_STORES_URL,
  SHIPPING_POLICY_URL: process.env.EXPO_PUBLIC_SHIPPING_POLICY_URL,
  RECAPTCHA_SITE_KEY: process.env.EXPO_PUBLIC_RECAPTCHA_SITE_KEY,
  RECAPTCHA_SCRIPT_URL: process.env.EXPO_PUBLIC_RECAPTCHA_SCRIPT_URL,
  CUSTOMER_SERVICE_PHONE: process.env.EXPO_PUBLIC_CUSTOMER_SERVICE_PHONE,
  SOCIA_GROUP_ID: process.env.EXPO_PUBLIC_SOCIA_GROUP_ID,
  CUSTOMER_GROUP_ID: process.env.EXPO_PUBLIC_CUSTOMER_GROUP_ID,
  STRIPE_PUBLISHABLE_KEY: process.env.EXPO_PUBLIC_STRIPE_PUBLISHABLE_KEY,
  MERCADO_PAGO_URL: process.env.EXPO_PUBLIC_MERCADO_PAGO_URL,
  SIZEBAY_TENANT_ID: process.env.EXPO_PUBLIC_SIZEBAY_TENANT_ID,
  CONOCE_TU_APP_URL: process.env.EXPO_PUBLIC_CONOCE_TU_APP_URL,
  MAX_PRODUCT_ID: process.env.EXPO_PUBLIC_MAX_PRODUCT_ID,
  DYNAMIC_LINK_DOMAIN: process.env.EXPO_PUBLIC_DYNAMIC_LINK_DOMAIN,
  REGULAR_CATALOGS_DOWNLOAD_BASE_URL: process.env.EXPO_PUBLIC_REGULAR_CATALOGS_DOWNLOAD_BASE_URL,
  SPLUNK_URL: process.env.EXPO_PUBLIC_SPLUNK_URL,
  SPLUNK_TOKEN: process.env.EXPO_PUBLIC_SPLUNK_TOKEN,
  SPLUNK_SOURCE_TYPE: process.env.EXPO_PUBLIC_SPLUNK_SOURCE_TYPE,
  DATADOG_CLIENT_TOKEN: process.env.EXPO_PUBLIC_DATADOG_CLIENT_TOKEN,
  DATADOG_ENVIRONMENT_NAME: process.env.EXPO_PUBLIC_DATADOG_ENVIRONMENT_NAME,
  DATADOG_RUM_APPLICATION_ID: process.env.EXPO_PUBLIC_DATADOG_RUM_APPLICATION_ID,
  CART_PRODUCT_MAX_QUANTITY: process.env.EXPO_PUBLIC_CART_PRODUCT_MAX_QUANTITY,
  CLOUDINARY_URL: process.env.EXPO_PUBLIC_CLOUDINARY_URL,
  MAP_TILES_URL: process.env.EXPO_PUBLIC_MAP_TILES_URL,
  SIRV_SPIN_URL: process.env.EXPO_PUBLIC_SIRV_SPIN_URL,
  SIZEBAY_URL: process.env.EXPO_PUBLIC_SIZEBAY_URL,
  AFFILIATION_SITE_URL: process.env.EXPO_PUBLIC_AFFILIATION_SITE_URL,
  APPLE_MERCH_ID: process.env.EXPO_PUBLIC_APPLE_MERCH_ID,
  HELP_DESK_URL: process.env.EXPO_PUBLIC_HELP_DESK_URL,
  PROVIDERS_URL: process.env.EXPO_PUBLIC_PROVIDERS_URL,
  BILLING_URL: process.env.EXPO_PUBLIC_BILLING_URL,
  CATALOG_PAGES_URL: process.env.EXPO_PUBLIC_CATALOG_PAGES_URL,
  COURIER_URL: process.env.EXPO_PUBLIC_COURIER_URL,
  COURIER_PICKUP_URL: process.env.EXPO_PUBLIC_COURIER_PICKUP_URL,
  COURIER_PHONE: process.env.EXPO_PUBLIC_COURIER_PHONE,
  RETURNS_STORE_NAME: process.env.EXPO_PUBLIC_RETURNS_STORE_NAME,
  SOCIAL_SHARE_URL: process.env.EXPO_PUBLIC_SOCIAL_SHARE_URL,
  CONTACT_EMAIL: process.env.EXPO_PUBLIC_CONTACT_EMAIL,
  CHAT_BOT_NUMBER: process.env.EXPO_PUBLIC_CHAT_BOT_NUMBER,
  ADVISER_NUMBER: process.env.EXPO_PUBLIC_ADVISER_NUMBER,
  ADVISER_PAGE: process.env.EXPO_PUBLIC_ADVISER_PAGE,
  WHATSAPP_APP_URL: process.env.EXPO_PUBLIC_WHATSAPP_APP_URL,
  WHATSAPP_PAGE_URL: process.env.EXPO_PUBLIC_WHATSAPP_PAGE_URL,
  MESSENGER_APP_URL: process.env.EXPO_PUBLIC_MESSENGER_APP_URL,
  MESSENGER_PAGE_URL: process.env.EXPO_PUBLIC_MESSENGER_PAGE_URL,
  ACADEMY_VIDEO_URL: process.env.EXPO_PUBLIC_ACADEMY_VIDEO_URL,
  INCIDENTS_TABLE_URL: process.env.EXPO_PUBLIC_INCIDENTS_TABLE_URL,
  APP_STORE_LISTING_ID: process.env.EXPO_PUBLIC_APP_STORE_LISTING_ID,
  APP_PACKAGE_ID: process.env.EXPO_PUBLIC_APP_PACKAGE_ID,
} satisfies Record<keyof typeof sandboxSettings, string | undefined>;

type Settings = { [Key in keyof typeof sandboxSettings]: string };

/**
 * A build names its backend through EXPO_PUBLIC_ variables; one that names none uses the sandbox.
 * A setting that the build leaves out is an empty text, and what needs it fails like a lost network.
 */
const chosen: Partial<Settings> = fromBuild.API_URL ? fromBuild : sandboxSettings;
const settings = Object.fromEntries(
  Object.keys(sandboxSettings).map((key) => [key, chosen[key as keyof Settings] ?? '']),
) as Settings;

export const cognito = {
  aws_project_region: 'us-east-1',
  aws_cognito_region: 'us-east-1',
  aws_user_pools_id: settings.AWS_USER_POOLS_ID,
  aws_user_pools_web_client_id: settings.COGNITO_CLIENT_ID,
  oauth: {},
  ssr: true,
};

/** The identity provider's address follows from its region unless the build names another. */
export const cognitoEndpoint =
  settings.COGNITO_ENDPOINT || `https://cognito-idp.${cognito.aws_cognito_region}.amazonaws.com/`;

/** Only the sandbox has a bot check of its own. */
export const recaptchaScriptUrl =
  settings.RECAPTCHA_SCRIPT_URL || 'https://www.google.com/recaptcha/enterprise.js';

/** The members' own stores on the web shop; the sandbox has them, too. */
export const WEB_STORES_URL = settings.WEB_STORES_URL || `https://${settings.WEB_URL}/tienda/`;

/** A page of the web shop; the sandbox has one of its own. */
export const SHIPPING_POLICY_URL =
  settings.SHIPPING_POLICY_URL || `https://${settings.WEB_URL}/cambios-y-devoluciones`;

export const authorization = { token: settings.TOKEN, url: settings.AUTH_URL };
export const services = { url: settings.API_URL, urlFinavel: settings.CREDIT_SERVICE_BASE_URL };

export const sociaGroupId = settings.SOCIA_GROUP_ID;
export const customerGroupId = settings.CUSTOMER_GROUP_ID;

export const cloudinaryUrl = settings.CLOUDINARY_URL;
export const cloudinaryOptimized = `${cloudinaryUrl}f_auto,q_auto:eco`;
export const cloudinaryVideoUrl = `${cloudinaryUrl}/video/upload`;
export const sirvSpinUrl = settings.SIRV_SPIN_URL;

export const OUTLET_LINK = `https://${settings.WEB_URL}/lp/especiales_ultimaoportunidad`;

export const {
  WEB_URL,
  CORVESSA_URL,
  CREDIT_CORVESSA_URL,
  RECAPTCHA_SITE_KEY,
  CUSTOMER_SERVICE_PHONE,
  STRIPE_PUBLISHABLE_KEY,
  MERCADO_PAGO_URL,
  SIZEBAY_TENANT_ID,
  SIZEBAY_URL,
  CONOCE_TU_APP_URL,
  MAX_PRODUCT_ID,
  DYNAMIC_LINK_DOMAIN,
  MAP_TILES_URL,
  REGULAR_CATALOGS_DOWNLOAD_BASE_URL,
  SPLUNK_URL,
  SPLUNK_TOKEN,
  SPLUNK_SOURCE_TYPE,
  DATADOG_CLIENT_TOKEN,
  DATADOG_ENVIRONMENT_NAME,
  DATADOG_RUM_APPLICATION_ID,
  CART_PRODUCT_MAX_QUANTITY,
  AFFILIATION_SITE_URL,
  APPLE_MERCH_ID,
  HELP_DESK_URL,
  PROVIDERS_URL,
  BILLING_URL,
  CATALOG_PAGES_URL,
  COURIER_URL,
  COURIER_PICKUP_URL,
  COURIER_PHONE,
  RETURNS_STORE_NAME,
  SOCIAL_SHARE_URL,
  CONTACT_EMAIL,
  CHAT_BOT_NUMBER,
  ACADEMY_VIDEO_URL,
  INCIDENTS_TABLE_URL,
  APP_STORE_LISTING_ID,
  APP_PACKAGE_ID,
} = settings;

/** Where an adviser answers: in the chat's app, else on its page. */
export const adviserChats = {
  whatsapp: [settings.WHATSAPP_APP_URL, settings.WHATSAPP_PAGE_URL].map(
    (address) => address + settings.ADVISER_NUMBER,
  ),
  messenger: [settings.MESSENGER_APP_URL, settings.MESSENGER_PAGE_URL].map(
    (address) => address + settings.ADVISER_PAGE,
  ),
};
