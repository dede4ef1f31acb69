import app from '@/platform/appIdentity.json';
import {
  APP_STORE_LISTING_ID,
  CATALOG_PAGES_URL,
  COURIER_PICKUP_URL,
  COURIER_URL,
  cloudinaryUrl,
  HELP_DESK_URL,
  SOCIAL_SHARE_URL,
  WEB_URL,
} from './buildSettings';

export { ABOUT_US_URL, BILLING_URL, PROVIDERS_URL, SHIPPING_POLICY_URL } from './buildSettings';

export const SHOP_DOMAIN = WEB_URL.replace(/^www\./, '');

/** Shown and shared without a scheme; a member's store is appended. */
export const CUSTOM_STORE_URL = `${SHOP_DOMAIN}/tienda/`;
export const CLIENT_SERVICE_URL = `${HELP_DESK_URL}/hc/es-419`;

/** A catalog's page is the catalog's id, "_", the page's number and ".jpg"; page 0 is the cover. */
export const CATALOG_IMAGE_URL = CATALOG_PAGES_URL;
export const DEVOLUTION_GUIDE_URL = `${cloudinaryUrl}formulario-guias-devolucion/formularioDevolucion.pdf`;
export const REDPACK_URL = COURIER_URL;
export const EXTRANET_REDPACK_URL = COURIER_PICKUP_URL;
/** The link to share is appended. */
export const FACEBOOK_SHARE_URL = SOCIAL_SHARE_URL;

export const LANDING_IMAGE = `${cloudinaryUrl}image/upload/static/conviertete-en-socia/afiliate-credencial-3.jpg`;
export const LANDING_STEPS_IMAGE = `${cloudinaryUrl}image/upload/static/conviertete-en-socia/afiliate-pasos.jpg`;
export const LANDING_PORTRAIT = `${cloudinaryUrl}image/upload/static/conviertete-en-socia/historia.jpg`;
export const CATALOG_INSTALLMENTS_SAMPLE_IMAGE = `${cloudinaryUrl}static/subscriptions/878805_1.jpg`;
export const SOCIA_STORE_SAMPLE_IMAGE = `${cloudinaryUrl}static/custom-stores/converse-yellow.png`;

export const AFFILIATE_DEEPLINK = 'quillaria://app/login/onboarding/';
export const PLAY_STORE_APP_URL = `market://details?id=${app.id}`;
export const APP_GALLERY_APP_URL = `appmarket://details?id=${app.id}`;
export const APP_STORE_APP_URL = `itms-apps://apps.apple.com/app/id${APP_STORE_LISTING_ID}`;
