import type { AggregationBucket, Aggregations } from './search';
import { DEFAULT_STORE_ID } from './store';

/** A group of filters: a field of the products, with the values to choose from. */
interface Facet {
  name: string;
  buckets: AggregationBucket[];
}

interface FacetView {
  isSocia: boolean;
  /** A client looks on, who isn't to read what the member pays. */
  clientMode: boolean;
  storeId?: number;
  /** The sizes that can be had; the search itself would list all that exist. */
  sizesInStock: AggregationBucket[];
  /** Offer the products that the store lacks in some size. */
  withNegados: boolean;
}

/** The filters that fit a search's answer, in the order in which it names them; sizes come third. */
export const getFacets = (aggregations: Aggregations, view: FacetView): Facet[] => {
  const { stores, sizes: _, ...fields } = aggregations;
  const hidden = view.isSocia ? ['price_customer'] : ['price_member'];
  if (view.clientMode) hidden.push('price_member', 'previous_price');
  const facets = Object.entries(fields).map(([name, facet]) => ({
    name,
    buckets: facet?.buckets ?? [],
  }));
  facets.splice(2, 0, { name: 'sizes', buckets: view.sizesInStock });
  const negados = view.withNegados ? getNegados(stores, view.storeId) : [];
  return [{ name: 'negados', buckets: negados }, ...facets].filter(
    ({ name, buckets }) => buckets.length > 0 && !hidden.includes(name),
  );
};

const getNegados = (
  stores: Aggregations['stores'],
  storeId = DEFAULT_STORE_ID,
): AggregationBucket[] => {
  const store = stores?.sizes_without_stock_by_store?.buckets.find(
    ({ key }) => String(key) === String(storeId),
  );
  return (store?.sizes_without_stock?.buckets ?? []).map(({ key, doc_count }) => ({
    key: key ? 'Negados' : 'No negados',
    doc_count,
  }));
};
