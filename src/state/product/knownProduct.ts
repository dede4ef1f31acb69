import type { ProductFull } from '@/domain/product';
import { toPreview } from '@/domain/productPreview';
import type { ProductSummary, RecommendedProduct } from '@/domain/search';
import type { RootState } from '@/state/store';

/** A product that a listing, a carousel or home has shown already; null for any other. */
export const findKnownProduct = (state: RootState, urlKey: string): ProductFull | null => {
  for (const products of shownProducts(state)) {
    const known = products.find((product) => product?.url_key === urlKey);
    if (known) return toPreview(known);
  }
  return null;
};

/** From where a product's page is opened most often comes first; the rest isn't even looked at. */
function* shownProducts({
  product,
  search,
  home,
}: RootState): Generator<(ProductSummary | RecommendedProduct | undefined)[]> {
  yield product.relatedProducts;
  yield product.suggestedProducts;
  yield product.applicableProducts.map(({ _source }) => _source);
  yield search.products.ids.map((id) => search.products.entities[id]?._source);
  yield search.productsState.productsSearch.results.map(({ _source }) => _source);
  const blocks = [
    search.productsState.landingProduct,
    ...home.data.blocks.map(({ content }) => content),
  ];
  for (const block of blocks) {
    for (const { products } of block?.block_products ?? []) {
      yield products.map(({ _source }) => _source);
    }
  }
}
