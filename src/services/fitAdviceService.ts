import { SIZEBAY_URL } from '@/config/buildSettings';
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

export const getSizebayProductById = (query: string): Promise<SizebayProduct> =>
  ask(
    `/plugin/feed-product-id?${query}`,
    'No se pudo obtener la información del producto de Sizebay',
  );

export const getSizebayRecommendationOnPage = (query: string): Promise<SizebayRecommendation> =>
  ask(`/api/me/analysis/${query}`, 'No tenemos recomendaciones para éste producto de Sizebay');
