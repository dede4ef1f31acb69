import { cloudinaryOptimized } from '@/config/buildSettings';
import { decodeAddress } from '@/utils/decodeAddress';

/** The URL key in a link to a product's page, or an empty text for any other link. */
export const getProductSlug = (link: string): string =>
  decodeAddress(link.match(/https.*\/productos\/(.*)$/)?.[1] ?? '');

/** A link to the web shop without the shop's address: "/lp/marcas/…". */
export const getProductLandingURL = (link: string): string =>
  decodeAddress(link.replace(/^https?:\/\/[^/]+/, ''));

/** The catalogs that a product is in, with their covers. */
export const getProductCatalogs = (
  skus?: string | null,
): { sku: string; url: string }[] | undefined =>
  skus
    ?.replace(/\s/g, '')
    .split(',')
    .map((sku) => ({ sku, url: `${cloudinaryOptimized},w_241/article/${sku}.jpg` }));

/** The product's number without what follows a hyphen: 851 for "851-3". */
export const sanitizeSku = (sku: string): number => Number(sku.replace(/-\d*/g, ''));
