import { Linking } from 'react-native';
import { DYNAMIC_LINK_DOMAIN, WEB_URL } from '@/config/buildSettings';
import { logWarning } from '@/utils/logger';
import { PRODUCT } from '@/utils/logSteps';
import { sendRequest } from './connection';
import { request } from './request';

/** A short link to a product's page, to be shared; nothing when none could be had. */
export const buildShareProductLink = async (urlKey: string): Promise<string | undefined> => {
  try {
    const { shortLink } = await request<{ shortLink: string }>({
      method: 'POST',
      path: DYNAMIC_LINK_DOMAIN,
      body: { link: `https://${WEB_URL}/productos/${urlKey}` },
    });
    return shortLink;
  } catch (error) {
    logWarning({
      messsage: `Error building product dynamic link: ${error}`,
      step: PRODUCT.SHARE_LINK,
      urlKey,
      domainPrefix: DYNAMIC_LINK_DOMAIN,
    });
    return undefined;
  }
};

/**
 * Calls with what a short link stands for: the one that opened the app, and those that arrive while
 * it runs. Browsers follow them by themselves.
 */
export const watchShortLinks = (onLink: (link: string) => void): (() => void) => {
  const follow = async (address: string | null) => {
    if (!address?.startsWith(`${DYNAMIC_LINK_DOMAIN}/`)) return;
    const response = await sendRequest(address, { headers: { Accept: 'application/json' } });
    const { link }: { link?: string } = await response.json();
    if (link) onLink(link);
  };
  // A link that can't be read opens the app as its icon does.
  const tryToFollow = (address: string | null) => void follow(address).catch(() => {});
  void Linking.getInitialURL().then(tryToFollow, () => {});
  const subscription = Linking.addEventListener('url', ({ url }) => tryToFollow(url));
  return () => subscription.remove();
};
