/*
 * Reads the cart slice for components and thunks. Most selectors are plain reads of one field, or
 * compare a status field with LOADING or SUCCESS. The slice's state sits under `cart` in the root
 * state and holds the bag itself in a `cart` field of its own, hence `cart.cart`. Selectors that
 * build a new object or array go through createSelector, so that its identity changes only with
 * the input.
 */
import { createSelector } from '@reduxjs/toolkit';
import { countPieces, findSurplus, type Piece } from '@/domain/pieces';
import type { RootState } from '@/state/rootReducer';
import { Status } from '@/utils/status';

export const selectCart = ({ cart }: RootState) => cart.cart;
export const selectCartId = (state: RootState) => selectCart(state).id;
const selectCartItems = (state: RootState) => selectCart(state).items;
/** An order has these. With other goods in it, it is still the bag for which she has chosen. */
export const selectHasOthers = (state: RootState, ordered?: Piece[]): boolean =>
  findSurplus(selectCartItems(state), ordered).length > 0;

/**
 * Counted again only when the `items` array is another one. Reducers must therefore go on
 * replacing it, as Immer does when a line changes.
 */
const selectPieces = createSelector([selectCartItems], countPieces);

/**
 * Returns the selector, not the lines: callers write `cartItemsSelector()(state)`. Each call hands
 * out the same function, so calling it during a render costs no cached result.
 */
export const cartItemsSelector = () => selectCartItems;
export const cartItemsCountSelector = () => selectPieces;
/**
 * A falsy subtotal comes out as an empty string, so a numeric 0 does too, not just a missing one.
 */
export const getCartTotalSelector = () => (state: RootState) =>
  selectCart(state).subtotalWithDiscount || '';
export const getCartFullTotal = () => selectCart;
export const getAddedCartItemSelector =
  () =>
  ({ cart }: RootState) =>
    cart.newCartItem;

/** The number of lines. */
export const getCartTotalItems = (state: RootState) => selectCartItems(state).length;
/** The number of pieces, also of lines that aren't loaded yet. */
export const getCartTotalItemsFromQty = (state: RootState) => selectCart(state).itemsQty;
export const getCurrentCoupon = (state: RootState) => selectCart(state).couponCode;

export const getCardLoadingListState = ({ cart }: RootState) => cart.listLoading;
export const getCartLoadingStateSelector = ({ cart }: RootState) =>
  cart.listLoading === Status.LOADING;
export const selectNewItemStatus = ({ cart }: RootState) => cart.itemLoading;
export const getCartNewItemLoadingStateSelector = ({ cart }: RootState) =>
  cart.itemLoading === Status.LOADING;
export const selectTotalsStatus = ({ cart }: RootState) => cart.totalLoading;
export const getTotalLoadingStateSelector = ({ cart }: RootState) =>
  cart.totalLoading === Status.LOADING;
/**
 * True while either request runs: after removingCartItem it is the totals alone that are LOADING.
 */
export const newCartDataLoadingSelector = (state: RootState) =>
  getTotalLoadingStateSelector(state) || getCartLoadingStateSelector(state);
export const getCouponLoadingStateSelector = ({ cart }: RootState) =>
  cart.couponLoading === Status.LOADING;
export const getCouponSucessStateSelector = ({ cart }: RootState) =>
  cart.couponLoading === Status.SUCCESS;
export const getRemoveCouponLoading = ({ cart }: RootState) => cart.removeCoupon === Status.LOADING;
export const applyNewCartLoadingSelector = ({ cart }: RootState) => cart.applyCartToUserLoading;
export const selectMultipleItemsStatus = ({ cart }: RootState) => cart.addingMultipleItemsStatus;
export const selectMultipleItemsLoadingStatus = (state: RootState) =>
  selectMultipleItemsStatus(state) === Status.LOADING;
export const selectRemovingAllCartItemsStatus = ({ cart }: RootState) =>
  cart.removingAllCartItemsStatus;

export const getPickitInfoForCurrentCart = ({ cart }: RootState) => cart.pickitData;
export const selectAnalyticsCartInfo = ({ cart }: RootState) => cart.analytics.cartInfo;
/**
 * Built once for the module and memoized on the three flags. A plain selector would return a new
 * object at each call, and useSelector would render again after every action.
 */
export const selectAnalyticsSelectItem = createSelector(
  [
    ({ cart }: RootState) => cart.analytics.carrousel,
    ({ cart }: RootState) => cart.analytics.fast_view,
    ({ cart }: RootState) => cart.analytics.pop_up,
  ],
  (carrousel, fast_view, pop_up) => ({ carrousel, fast_view, pop_up }),
);
