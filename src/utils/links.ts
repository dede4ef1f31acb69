import { Linking, Platform } from 'react-native';
import { services, WEB_URL } from '@/config/buildSettings';
import { SHOP_DOMAIN } from '@/config/links';
import { remoteConfigs } from '@/config/remoteConfig';
import { pageOrigin, sandboxOrigin } from '@/platform/origin';
import { openAppLink } from '@/routes/appLinks';
import { addCountryCode } from './phoneNumbers';
import { askToGoOn } from './questions';
import { showToastError } from './toast';

const APP_SCHEME = 'quillaria:';
const APP_LINK = `${APP_SCHEME}//app`;
const OPENED_SCHEMES = [
  'https:',
  'tel:',
  'mailto:',
  'sms:',
  APP_SCHEME,
  'whatsapp:',
  'fb-messenger:',
  // The app stores.
  'market:',
  'appmarket:',
  'itms-apps:',
];

/** What lies on the phone, runs in a page, or travels unprotected. No other app needs to be sent there. */
const CLOSED_SCHEMES = [
  'about:',
  'android-app:',
  'blob:',
  'content:',
  'data:',
  'file:',
  'filesystem:',
  'http:',
  'intent:',
  'javascript:',
  'package:',
];

const parse = (address: string): URL | null => {
  try {
    return new URL(address);
  } catch {
    return null;
  }
};

const isOwnPage = ({ origin }: URL) => pageOrigin !== undefined && origin === pageOrigin;

/** The local server plays the shop's other sites, too, and knows no https. */
const isSandboxPage = ({ origin }: URL) =>
  services.url === sandboxOrigin && origin === sandboxOrigin;

const isKnown = (url: URL) =>
  OPENED_SCHEMES.includes(url.protocol) || isOwnPage(url) || isSandboxPage(url);

/**
 * Hands an address to the system, and follows the app's own links inside it. Tells whether it was opened;
 * addresses of other kinds never are.
 */
export const openLink = async (address: string): Promise<boolean> => {
  const url = parse(address);
  return url !== null && isKnown(url) && handOver(url);
};

/** For the shop's own content, where other sites are still named by addresses without https. */
export const openContentLink = async (address: string): Promise<boolean> => {
  const url = parse(secureShopLink(address));
  return url !== null && (url.protocol === 'http:' || isKnown(url)) && handOver(url);
};

/** Older content names the shop itself without its https, too. */
export const secureShopLink = (address: string): string => {
  const secure = address.replace(/^http:/i, 'https:');
  return isShopUrl(secure) ? secure : address;
};

const handOver = async (url: URL): Promise<boolean> => {
  if (url.protocol === APP_SCHEME) {
    const isPlace = url.href.startsWith(`${APP_LINK}/`);
    if (isPlace) openAppLink(url.href.slice(APP_LINK.length));
    return isPlace;
  }
  // An iPhone's system never gives an app its own links back: it would open the browser.
  const isOwn = Platform.OS !== 'web' && isShopUrl(url.href);
  if (isOwn && openAppLink(`${url.pathname}${url.search}`)) return true;
  try {
    // Android answers "can this be opened?" only for schemes declared beforehand; trying is surer.
    await Linking.openURL(url.href);
    return true;
  } catch {
    return false;
  }
};

/** For a page whose links leave the app: `mayOpen={(to) => isSamePage(to, url) || openOutside(to)}` */
export const openOutside = (address: string): false => {
  void openContentLink(address);
  return false;
};

/**
 * For a link in a web page to something else than a page. Nobody can list the apps of all banks, so she
 * is asked before one opens that this app doesn't know.
 */
export const openPageLink = async (address: string): Promise<void> => {
  const { link, otherwise } = readIntent(address);
  const url = parse(link);
  const mayOpen = url !== null && !CLOSED_SCHEMES.includes(url.protocol);
  if (mayOpen && !isKnown(url) && !(await agreesToLeave())) return;
  if (mayOpen && (await handOver(url))) return;
  const isOpen = parse(otherwise)?.protocol === 'https:' && (await openLink(otherwise));
  if (mayOpen && !isOpen) showToastError('No encontramos una app para abrir este enlace.');
};

/**
 * Android's way to write a link, `intent://pay#Intent;scheme=bank;S.browser_fallback_url=…;end`, could
 * also name any part of any app and what to hand it. Only the link in it counts, and the page for those
 * who lack the app.
 */
const readIntent = (address: string): { link: string; otherwise: string } => {
  const [, place, settings] = /^intent:(.*)#Intent;(.*)$/i.exec(address) ?? [];
  if (place === undefined || settings === undefined) return { link: address, otherwise: '' };
  const read = (name: string) =>
    settings
      .split(';')
      .find((setting) => setting.startsWith(`${name}=`))
      ?.slice(name.length + 1) ?? '';
  return {
    link: `${read('scheme')}:${place}`,
    otherwise: decode(read('S.browser_fallback_url')),
  };
};

const decode = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
};

let isAsking = false;

/** A page that insists is heard once at a time. */
const agreesToLeave = async (): Promise<boolean> => {
  if (isAsking) return false;
  isAsking = true;
  const agrees = await askToGoOn({
    title: '¿Abrir otra app?',
    message: 'Esta página quiere abrir otra app de tu teléfono.',
    no: 'Cancelar',
    yes: 'Abrir',
  });
  isAsking = false;
  return agrees;
};

/** In the chat's own app or, where it is missing, on its page. Browsers can't tell, so they get the page. */
export const openChat = async ([app = '', page = '']: string[]): Promise<boolean> =>
  (Platform.OS !== 'web' && (await openLink(app))) || openLink(page);

/** Older iPhones take no address with a blank. */
export const callPhoneNumber = (number: string): Promise<boolean> =>
  openLink(`tel:${addCountryCode(number).replace(/\s/g, '')}`);

/** Only digits, so that nothing in a stored number adds a recipient or a text. */
export const writeMessage = (number: string): Promise<boolean> =>
  openLink(`sms:${addCountryCode(number).replace(/[^\d+]/g, '')}`);

/** Of the address, only the "@" means something to the mail program, so that nothing adds a recipient. */
export const writeEmail = (address: string): Promise<boolean> =>
  openLink(`mailto:${encodeURIComponent(address).replace('%40', '@')}`);

/** An address on the web shop, which the app may show or follow as its own. */
export const isShopUrl = (address: string): boolean => {
  const url = parse(address);
  if (!url) return false;
  return isOwnPage(url) || (url.protocol === 'https:' && [WEB_URL, SHOP_DOMAIN].includes(url.host));
};

/** A page that may be shown inside the app, whoever sent its address. */
export const isTrustedPage = (address: string): boolean => {
  const url = parse(address);
  const configured = [
    ...remoteConfigs.newFeatures().map(({ content_url }) => content_url),
    ...(remoteConfigs.eventSectionConfig().tabs ?? []).map((tab) => tab.url ?? ''),
  ];
  return (
    isShopUrl(address) ||
    (url !== null && isSandboxPage(url)) ||
    (url?.protocol === 'https:' && configured.some((page) => parse(page)?.host === url.host))
  );
};

/** Whether two addresses differ at most in what servers add by themselves. */
export const isSamePage = (one: string, other: string): boolean => {
  const [first, second] = [parse(one), parse(other)];
  return first !== null && second !== null && normalise(first) === normalise(second);
};

const normalise = ({ origin, pathname, search }: URL) =>
  `${origin}${pathname.replace(/\/$/, '')}${search}`;
