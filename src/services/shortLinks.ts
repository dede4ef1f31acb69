import { DYNAMIC_LINK_DOMAIN, WEB_URL } from '@/config/buildSettings';
import { createIncomingLinks } from '@/platform/incomingLinks';
import { openAppLink } from '@/routes/appLinks';
import { isShopUrl } from '@/utils/links';
import { logWarning } from '@/utils/logger';
import { PRODUCT } from '@/utils/logSteps';
import { showToastError } from '@/utils/toast';
import { explainFailure } from './connection';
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

const { getFirst, subscribe } = createIncomingLinks();

/**
 * Follows short links until the answer is called: the one that opened the app, and those that arrive
 * while it runs. Browsers follow them by themselves. Android names the first one for as long as its window
 * lives, so this is begun once a window.
 */
export const followShortLinks = (): (() => void) => {
  const follow = async (address: string | null) => {
    if (!address?.startsWith(`${DYNAMIC_LINK_DOMAIN}/`)) return;
    const headers = { Accept: 'application/json' };
    const { link } = await request<{ link?: string }>({ path: address, headers });
    if (!link) throw new Error(`No place behind ${address}`);
    handleDynamicLink(link);
  };
  // Without a word, the app would just stand there as if its icon had been tapped.
  const tryToFollow = (address: string | null) =>
    void follow(address).catch((error) =>
      showToastError(explainFailure(error, 'No pudimos abrir el enlace. Inténtalo de nuevo.')),
    );
  void getFirst().then(tryToFollow, () => {});
  return subscribe(tryToFollow);
};

/** A short link leads to the web shop's address of a place that the app has as well. */
const handleDynamicLink = (address: string): void => {
  if (!isShopUrl(address)) return;
  const url = new URL(address);
  const path = url.pathname.startsWith('/reset/')
    ? `/login/password${url.pathname}${url.searchParams.get('code') ?? ''}`
    : `${url.pathname}${url.search}`;
  openAppLink(path);
};
