import { SIZEBAY_TENANT_ID, SIZEBAY_URL, WEB_URL } from '@/config/buildSettings';
import { request, send } from './request';

/** A product as the fit-advice service knows it. */
export interface SizebayProduct {
  id: number | string;
  /** Accessories have a size chart, but no fitting room. */
  accessory?: boolean;
}

export interface SizebayRecommendation {
  /** Nothing before she has been measured. */
  recommendedSize: string | null;
  /** "szb-profile-no-name" when whoever was measured gave none. */
  profileName?: string | null;
}

const ask = async <Body>(path: string, failure: string): Promise<Body> => {
  const body = await request<Body | null>({
    path: `${SIZEBAY_URL}${path}`,
    mayBeNone: true,
    failure,
  });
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
  await send({
    method: 'POST',
    path: `${SIZEBAY_URL}${path}?sid=${encodeURIComponent(sid)}`,
    headers: { device: 'APP', referer: `https://${WEB_URL}` },
    body: { ...news, tenantId: SIZEBAY_TENANT_ID },
    answers: [204],
    failure,
  });
  return true;
};

/** Products that went into the bag, by their addresses in the web shop. */
export const setSizebayShopingCart = (
  sid: string,
  products: { permalink: string }[],
): Promise<true> =>
  tell('/plugin/new/cart', sid, { products }, 'No se pudo crear el carrito de Sizebay');

interface SizebayOrderItem {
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
