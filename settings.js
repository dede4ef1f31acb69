const { existsSync, readFileSync } = require('node:fs');
const { resolve } = require('node:path');
const app = require('./src/platform/appIdentity.json');

/**
 * All that a build can be told, in environment variables or `.env.local`. A build that names a backend
 * needs everything here but what is optional.
 */

/** What the app is told. As variables, these begin with EXPO_PUBLIC_. */
const appSettings = {
  API_URL: ['api', "the shop's backend"],
  AUTH_URL: ['page', "where the backend gives out the app's own session"],
  TOKEN: ['key', 'what the app shows there, after "Basic "'],
  AWS_USER_POOLS_ID: ['key', "the identity provider's user pool"],
  COGNITO_CLIENT_ID: ['key', 'the app in that pool'],
  COGNITO_ENDPOINT: ['page', 'the identity provider, if not at its usual address', 'optional'],
  SOCIA_GROUP_ID: ['number', 'the customer group of members'],
  CUSTOMER_GROUP_ID: ['number', 'the customer group of all others'],
  CART_PRODUCT_MAX_QUANTITY: ['number', 'how many pieces of one product the bag takes'],
  MAX_PRODUCT_ID: ['number', 'the largest product id that fields take'],
  CREDIT_SERVICE_BASE_URL: ['base', "the credit service's backend"],
  CREDIT_CORVESSA_URL: ['page', 'where customers apply for credit'],

  WEB_URL: ['host', 'the web shop'],
  CORVESSA_URL: ['base', 'the web shop, for monitoring'],
  AFFILIATION_SITE_URL: ['base', 'the site that takes referrals'],
  HELP_DESK_URL: ['base', 'the help desk'],
  PROVIDERS_URL: ['page', 'the page for suppliers'],
  BILLING_URL: ['page', 'where customers ask for invoices'],

  CLOUDINARY_URL: ['media', "the shop's account for pictures and videos"],
  SIRV_SPIN_URL: ['base', 'pictures that turn'],
  CATALOG_PAGES_URL: ['folder', "pictures of the catalogs' pages"],
  REGULAR_CATALOGS_DOWNLOAD_BASE_URL: ['base', 'catalogs as PDF files'],
  CONOCE_TU_APP_URL: ['page', 'the texts of the tutorials'],
  ACADEMY_VIDEO_URL: ['page', "the academy's video"],
  INCIDENTS_TABLE_URL: ['page', 'the picture of the table of incidents'],
  SIZEBAY_URL: ['base', 'the fit-advice service'],
  SIZEBAY_TENANT_ID: ['key', 'the shop in that service'],

  MERCADO_PAGO_URL: ['base', 'the online payment pages'],
  STRIPE_PUBLISHABLE_KEY: ['key', 'the public key for card payments'],
  APPLE_MERCH_ID: ['merchant', 'the shop at Apple Pay'],
  RECAPTCHA_SITE_KEY: ['key', 'the bot check of the sign-in'],

  COURIER_URL: ['page', "the courier's branches"],
  COURIER_PICKUP_URL: ['page', 'where the courier is asked to fetch a return'],
  COURIER_PHONE: ['text', "the courier's phone"],
  RETURNS_STORE_NAME: ['text', 'the store that takes returns'],
  CUSTOMER_SERVICE_PHONE: ['text', 'the phone of customer service'],
  CONTACT_EMAIL: ['email', 'the e-mail of customer service'],
  CHAT_BOT_NUMBER: ['text', 'the phone of the chat bot'],
  ADVISER_NUMBER: ['number', "the advisers' phone for chats, with its country code"],
  ADVISER_PAGE: ['number', "the number of the advisers' Messenger page; a name opens no chat"],
  SOCIAL_SHARE_URL: ['page', 'where a catalog is shared; its link is appended'],
  APP_STORE_LISTING_ID: ['number', 'the app in the App Store'],

  SPLUNK_URL: ['base', 'the log collector'],
  SPLUNK_TOKEN: ['key', 'the key to it'],
  SPLUNK_SOURCE_TYPE: ['key', "the name of the app's logs"],
  DATADOG_CLIENT_TOKEN: ['key', 'the key to the monitoring'],
  DATADOG_RUM_APPLICATION_ID: ['key', 'the app there'],
  DATADOG_ENVIRONMENT_NAME: ['key', 'the environment there'],
};

/** What only the native projects are told, under these very names. */
const nativeSettings = {
  GOOGLE_SERVICES_JSON: ['file', "Google's services on Android: push, crash reports"],
  GOOGLE_SERVICE_INFO_PLIST: ['file', "Google's services on iPhones"],
  AGCONNECT_SERVICES_JSON: ['file', "Huawei's services"],
  GOOGLE_MAPS_ANDROID_KEY: ['key', 'the maps on Android'],
  GOOGLE_MAPS_IOS_KEY: ['key', 'the maps on iPhones'],
};

/** Phones want encryption. Only a build for trying the app reaches the machine of its emulator without. */
const isAddress = (value) =>
  URL.canParse(value) && /^(https:|http:\/\/(localhost|127\.0\.0\.1|10\.0\.2\.2)[:/])/.test(value);

const isBase = (text) => isAddress(text) && !/[/?#]$/.test(text);
const isFolder = (text) => isAddress(text) && text.endsWith('/');

/**
 * With the file of another app, a service says nothing, and its messages never come. Nor do they without the
 * key, which Huawei's console can leave out, and its maps stay empty.
 */
const isFileOfApp = (path) => {
  const file = resolve(__dirname, path);
  const content = existsSync(file) ? readFileSync(file, 'utf8') : '';
  const names = /(?:"package_name"\s*:\s*"|<key>BUNDLE_ID<\/key>\s*<string>)([\w.-]+)/g;
  const owners = [...content.matchAll(names)].map(([, owner]) => owner);
  return owners.includes(app.id) && /\bapi_key\b/i.test(content);
};

const forms = {
  base: ['an https address without "/" at its end', isBase],
  api: [
    'an https address without "/v1" or "/" at its end',
    (text) => isBase(text) && !/\/v\d+$/.test(text),
  ],
  folder: ['an https address with "/" at its end', isFolder],
  media: [
    'an https address with "/" at its end, but without "image/upload/"',
    (text) => isFolder(text) && !text.includes('/upload/'),
  ],
  page: ['an https address', isAddress],
  host: ['a host, without https://', (text) => /^[\w-]+(\.[\w-]+)+$/.test(text)],
  number: ['digits only', (text) => /^\d+$/.test(text)],
  key: ['without spaces', (text) => /^\S+$/.test(text)],
  text: ['any text', () => true],
  email: ['an e-mail address', (text) => /^[^\s@]+@[^\s@]+$/.test(text)],
  merchant: ['begins with "merchant."', (text) => /^merchant\.\S+$/.test(text)],
  file: [`the path of its file for ${app.id}, with its "api_key"`, isFileOfApp],
};

const variables = Object.entries({
  ...Object.fromEntries(
    Object.entries(appSettings).map(([name, row]) => [`EXPO_PUBLIC_${name}`, row]),
  ),
  ...nativeSettings,
});

/** What is wrong with the settings of a build that names a backend, a line each. */
const findFaults = (env) =>
  variables.flatMap(([name, [form, use, isOptional]]) => {
    const [description, fits] = forms[form];
    if (env[name] ? fits(env[name]) : isOptional) return [];
    return [`${env[name] ? 'malformed' : 'missing'}: ${name}, ${use} (${description})`];
  });

/**
 * What the app is told, or nothing for a build that uses the sandbox.
 * @param {Record<string, string | undefined>} env
 * @returns {Record<keyof typeof appSettings, string> | null}
 */
const readSettings = (env = process.env) => {
  const names = Object.keys(appSettings);
  const chosen = (name) => env[`EXPO_PUBLIC_${name}`] ?? '';
  if (!names.some(chosen)) return null;
  const faults = findFaults(env);
  if (faults.length > 0) {
    const error = new Error(
      `A build with a backend needs all of its settings; one without any uses the sandbox.\n\n${faults.join('\n')}\n`,
    );
    // The list is what helps; where it was read would push it out of sight.
    error.stack = '';
    throw error;
  }
  return Object.fromEntries(names.map((name) => [name, chosen(name)]));
};

module.exports = { appSettings, variables, readSettings };
