import { toLandingSegments } from '@/domain/landingPaths';
import { navigationRef } from '@/routes/navigationRef';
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
  const isInFront = () => {
    const params: object | undefined = navigationRef.current?.getCurrentRoute()?.params;
    return params !== undefined && 'pageId' in params && params.pageId === page.id;
  };
  const openProduct = (urlKey: string) => {
    // Whoever has gone on meanwhile, to pay for instance, isn't called back.
    if (isInFront()) onProductPageFound?.(urlKey);
  };
  page.store.dispatch(beginListing(shown, openProduct));
  openInShop('Home', 'Products', { ...shown, pageId: page.id });
};
