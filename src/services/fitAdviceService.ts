import { SIZEBAY_TENANT_ID, SIZEBAY_URL, WEB_URL } from '@/config/buildSettings';
import { sendRequest } from './connection';

/** A product as the fit-advice service knows it. */
export interface SizebayProduct {
  id: number | string;
  /** Accessories have a size chart, but no fitting room. */
  accessory?: boolean;
}

export interface SizebayRecommendation {
  recommendedSize: string;
  /** "szb-profile-no-name" when whoever was measured gave none. */
  profileName?: string;
}

// An outside service: it must not see the session's token.
const ask = async <Body>(path: string, failure: string): Promise<Body> => {
  const response = await sendRequest(`${SIZEBAY_URL}${path}`);
  const body: Body | null = response.status === 200 ? await response.json() : null;
  if (body === null) throw new Error(failure);
  return body;
};

/** Begins a session, by which the service knows who was measured. */
export const getSizebaySID = (): Promise<string> =>
  ask('/api/me/session-id', 'No se pudo obtener un nuevo SID');

export const getSizebayProductById = (query: string): Promise<SizebayProduct> =>
  ask(
    `/plugin/feed-product-id?${query}`,
    'No se pudo obtener la información del producto de Sizebay',
  );

export const getSizebayRecommendationOnPage = (query: string): Promise<SizebayRecommendation> =>
  ask(`/api/me/analysis/${query}`, 'No tenemos recomendaciones para éste producto de Sizebay');

const tell = async (path: string, sid: string, news: object, failure: string): Promise<true> => {
  const { status } = await sendRequest(`${SIZEBAY_URL}${path}?sid=${encodeURIComponent(sid)}`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/json',
      device: 'APP',
      referer: `https://${WEB_URL}`,
    },
    body: JSON.stringify({ ...news, tenantId: SIZEBAY_TENANT_ID }),
  });
  if (status !== 204) throw new Error(failure);
  return true;
};

/** Products that went into the bag, by their addresses in the web shop. */
export const setSizebayShopingCart = (
  sid: string,
  products: { permalink: string }[],
): Promise<true> =>
  tell('/plugin/new/cart', sid, { products }, 'No se pudo crear el carrito de Sizebay');

export interface SizebayOrderItem {
  permalink: string;
  price: number | string;
  quantity: number;
  size?: string;
  feedProductId: string;
  sku: string;
}

export const finalizeSizebayOrder = (
  sid: string,
  orderId: number | string,
  items: SizebayOrderItem[],
): Promise<true> =>
  tell('/plugin/new/ordered', sid, { orderId, items }, 'No se pudo registrar la compra en Sizebay');
