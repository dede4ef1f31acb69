import { createAction, isAction, type UnknownAction } from '@reduxjs/toolkit';
import type { ProductState } from './product/productInitialState';
import { productReducer } from './product/productSlice';
import type { SearchState } from './search/searchInitialState';
import { searchReducer } from './search/searchSlice';

/** What a page has of its own, for as long as it is open: several products and listings are at once. */
export interface PageState {
  product?: ProductState;
  search?: SearchState;
}

export type Pages = Record<string, PageState>;

/** Which part of a page an action changes, if any. Slices name their actions after themselves. */
export const findPagePart = ({ type }: UnknownAction): keyof PageState | undefined =>
  (['product', 'search'] as const).find((part) => type.startsWith(`${part}/`));

/** Something that happened on one page. */
interface PageAction extends UnknownAction {
  page: string;
}

export const isPageAction = (action: unknown): action is PageAction =>
  isAction(action) && 'page' in action;

export const pageClosed = createAction('pages/closed', (page: string) => ({ payload: page }));

export const pagesReducer = (pages: Pages = {}, action: UnknownAction): Pages => {
  if (pageClosed.match(action)) {
    const { [action.payload]: _closed, ...others } = pages;
    return others;
  }
  if (!isPageAction(action)) return pages;
  const { product, search } = pages[action.page] ?? {};
  const page =
    findPagePart(action) === 'product'
      ? { product: productReducer(product, action), search }
      : { product, search: searchReducer(search, action) };
  return { ...pages, [action.page]: page };
};

/** Her products go with her; what the shop has listed may stay. */
export const withoutProducts = (pages: Pages): Pages =>
  Object.fromEntries(Object.entries(pages).map(([id, { search }]) => [id, { search }]));
