import type { CatalogRecord, CatalogSubscriptionStatus } from './catalogs';

interface ComposedCatalogs {
  /** Without prices, for everybody. */
  basic: CatalogRecord[];
  /** Those that she may put her prices into. */
  custom: CatalogRecord[];
  mini: CatalogRecord[];
}

/** Sorts the shop's catalogs by what the member may do with them. */
export const getComposedCatalogsList = ({
  subscriptionCatalogs,
  allCatalogs,
}: {
  subscriptionCatalogs?: CatalogSubscriptionStatus['catalogs'];
  allCatalogs: CatalogRecord[];
}): ComposedCatalogs => {
  const entryOf = ({ product_id }: CatalogRecord) =>
    subscriptionCatalogs?.find(({ id }) => id === product_id);
  const catalogs = allCatalogs.map((catalog) => ({
    ...catalog,
    free: entryOf(catalog)?.free === true,
  }));
  const isMini = ({ accordion }: CatalogRecord) => accordion === true;
  const basic = catalogs.filter((catalog) => !isMini(catalog));
  return { basic, custom: basic.filter(entryOf), mini: catalogs.filter(isMini) };
};
