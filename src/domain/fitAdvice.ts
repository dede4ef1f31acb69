import { SIZEBAY_TENANT_ID, SIZEBAY_URL } from '@/config/buildSettings';
import { isAvailable } from './availability';
import type { SizeAvailability } from './product';

const encode = encodeURIComponent;

/** The page with a product's size chart ("chart") or with the fitting room ("vfr"). */
export const buildSizebayWebviewUrl = (
  mode: 'chart' | 'vfr',
  productId: string | number,
  sessionId: string,
  sizes?: SizeAvailability[],
): string => {
  const url =
    `${SIZEBAY_URL}/V4/?mode=${mode}&id=${encode(productId)}&sid=${encode(sessionId)}` +
    `&tenantId=${SIZEBAY_TENANT_ID}&watchOpeningEvents=true&lang=es`;
  if (mode !== 'vfr' || !sizes) return url;
  const labels = sizes.filter(isAvailable).map(({ size_label }) => encode(size_label));
  return `${url}&sizes=${labels.join(',')}`;
};

export const buildSizebayProductQuery = (sessionId: string, sku: string): string =>
  `sid=${encode(sessionId)}&tenant-id=${SIZEBAY_TENANT_ID}&product-id=${encode(sku)}`;

export const buildSizebayRecommendationQuery = (
  productId: string | number,
  sessionId: string,
): string => `${encode(productId)}?sid=${encode(sessionId)}&tenant=${SIZEBAY_TENANT_ID}`;
