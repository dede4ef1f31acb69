import { Linking, Platform } from 'react-native';
import { services, WEB_URL } from '@/config/buildSettings';
import { SHOP_DOMAIN } from '@/config/links';
import { remoteConfigs } from '@/config/remoteConfig';
import { openAppLink } from '@/platform/appLinks';
import { pageOrigin, sandboxOrigin } from '@/platform/origin';

const APP_LINK = 'quillaria://app/';
const OPENED_SCHEMES = [
  'https:',
  'tel:',
  'mailto:',
  'sms:',
  'quillaria:',
  'whatsapp:',
  'fb-messenger:',
  // The app stores.
  'market:',
  'appmarket:',
  'itms-apps:',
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

/** Hands an address to the system. Tells whether it was opened; addresses of other kinds never are. */
export const openLink = async (address: string): Promise<boolean> => {
  const url = parse(address);
  if (!url) return false;
  if (!OPENED_SCHEMES.includes(url.protocol) && !isOwnPage(url) && !isSandboxPage(url))
    return false;
  try {
    // Android answers "can this be opened?" only for schemes declared beforehand; trying is surer.
    if (url.href.startsWith(APP_LINK)) await openAppLink(url.href.slice(APP_LINK.length));
    else await Linking.openURL(url.href);
    return true;
  } catch {
    return false;
  }
};

/** For a page whose links leave the app: `mayOpen={(to) => isSamePage(to, url) || openOutside(to)}` */
export const openOutside = (address: string): false => {
  void openLink(address);
  return false;
};

/** In the chat's own app or, where it is missing, on its page. Browsers can't tell, so they get the page. */
export const openChat = async ([app = '', page = '']: string[]): Promise<boolean> =>
  (Platform.OS !== 'web' && (await openLink(app))) || openLink(page);

export const callPhoneNumber = (number: string): Promise<boolean> => openLink(`tel:${number}`);

/** Only digits, so that nothing in a stored number adds a recipient or a text. */
export const writeMessage = (number: string): Promise<boolean> =>
  openLink(`sms:${number.replace(/[^\d+]/g, '')}`);

/** Likewise: of the address, only the "@" means something to the mail program. */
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

export const isSameHost = (one: string, other: string): boolean => {
  const [first, second] = [parse(one), parse(other)];
  return Boolean(first?.host) && first?.origin === second?.origin;
};

/** Whether two addresses differ at most in what servers add by themselves. */
export const isSamePage = (one: string, other: string): boolean => {
  const [first, second] = [parse(one), parse(other)];
  return first !== null && second !== null && normalise(first) === normalise(second);
};

const normalise = ({ origin, pathname, search }: URL) =>
  `${origin}${pathname.replace(/\/$/, '')}${search}`;
