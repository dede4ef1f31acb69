import { toLandingSegments } from '@/domain/landingPaths';
import { openInShop } from '@/routes/places';
import type { Listing } from '@/routes/routeParams';
import { beginPage } from '@/state/pageStore';
import { beginListing } from './beginListing';
import { getLandingPath } from './searchOperations';

/** Asks for a listing, and opens its page meanwhile. A landing page is named as its address names it. */
export const openListing = (
  { link, ...listing }: Listing,
  onProductPageFound?: (urlKey: string) => void,
): void => {
  const path = link && getLandingPath(link);
  const shown = path ? { ...listing, ...toLandingSegments(path) } : { ...listing, link };
  const page = beginPage();
  page.store.dispatch(beginListing(shown, onProductPageFound));
  openInShop('Home', 'Products', { ...shown, pageId: page.id });
};
