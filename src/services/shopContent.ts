import type { HomeData, LandingPage, ProductsSection, SliderBlock } from '@/domain/content';
import type { Aggregations, SearchHit, SearchPage } from '@/domain/search';
import type { Gaps } from './request';

type HitsAnswer = Gaps<SearchHit, '_source'>[] | null;

/** What the editors of the shop's pages have left empty may come as null. */
interface ContentAnswer {
  block_slider?: Gaps<SliderBlock, 'items'> | null;
  block_products?: { section?: ProductsSection['section'] | null; products?: HitsAnswer }[] | null;
}

export type LandingAnswer = Omit<LandingPage, keyof ContentAnswer> & ContentAnswer;

export interface HomeAnswer {
  blocks: ({
    position?: number | null;
    content?:
      | (Omit<HomeData['blocks'][number]['content'], keyof ContentAnswer> & ContentAnswer)
      | null;
  } | null)[];
}

/** What the editors have broken is no list, or has holes. */
const listOf = <Item>(list?: (Item | null)[] | null): Item[] =>
  Array.isArray(list) ? list.filter((item) => item !== null) : [];

/** Without those that nothing is told of. */
const readHits = (hits?: HitsAnswer): SearchHit[] =>
  listOf(hits).flatMap(({ _source, ...hit }) => (_source ? { ...hit, _source } : []));

export interface SearchPageAnswer {
  hits?: { total?: { value: number } | null; hits?: HitsAnswer } | null;
  aggregations?: Aggregations | null;
}

/** An answer without a list of hits is none. */
export const readSearchPage = ({ hits, ...answer }: SearchPageAnswer): SearchPage => {
  if (!Array.isArray(hits?.hits)) throw new Error('Failure searching products');
  const found = readHits(hits.hits);
  return {
    ...answer,
    hits: { total: hits.total ?? { value: found.length }, hits: found },
    aggregations: answer.aggregations ?? {},
  };
};

/** Blocks that hold nothing are left out; the others stay. */
export const readContent = <Content extends ContentAnswer>({
  block_slider: slider,
  block_products,
  ...content
}: Content) => {
  const items = listOf(slider?.items);
  const products = listOf(block_products)
    .map(({ section, products }) => ({ section: section ?? {}, products: readHits(products) }))
    .filter((section) => section.products.length > 0);
  return {
    ...content,
    block_slider: items.length > 0 ? { ...slider, items } : undefined,
    block_products: products.length > 0 ? products : undefined,
  };
};

export const readHome = ({ blocks }: HomeAnswer): HomeData => ({
  blocks: blocks.flatMap((block, index) =>
    block?.content
      ? { position: block.position ?? index, content: readContent(block.content) }
      : [],
  ),
});
