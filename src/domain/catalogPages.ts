import { CATALOG_IMAGE_URL } from '@/config/links';
import type { CatalogRecord } from './catalogs';

/** What the web shop calls a catalog: the last part of its address. Its pages' pictures begin with it. */
export const getCatalogSlug = ({ view_url }: Pick<CatalogRecord, 'view_url'>): string =>
  view_url
    ?.split(/catalogos/i)
    .at(-1)
    ?.replaceAll('/', '') ?? '';

const getPageUri = (slug: string, page: number) => `${CATALOG_IMAGE_URL}${slug}_${page}.jpg`;

export const getCatalogCover = (catalog: CatalogRecord): string =>
  getPageUri(getCatalogSlug(catalog), 0);

/** The pictures of its pages, in order. */
export const getCatalogPages = (catalog: CatalogRecord): { uri: string }[] => {
  const slug = getCatalogSlug(catalog);
  return Array.from({ length: catalog.number_of_pages }, (_, page) => ({
    uri: getPageUri(slug, page),
  }));
};
