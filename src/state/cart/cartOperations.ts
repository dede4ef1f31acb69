import type { CartLine, NewCartItem } from '@/domain/cart';
import { CartError, checkCartRestrictions, tellTooMany } from '@/domain/cartRestrictions';
import { watchScreen } from '@/routes/navigationRef';
import { cartService } from '@/services/cartService';
import { checkoutChoicesResetState } from '@/state/checkoutChoices/checkoutChoicesSlice';
import { type Change, change, type Outcome } from '@/state/operations';
import type { AppThunk, RootState } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { watchSession } from '@/utils/lateAnswers';
import { isOwed } from '@/utils/owedReadings';
import { Status } from '@/utils/status';
import { showToast, showToastError, UNEXPLAINED_FAILURE } from '@/utils/toast';
import { bagTurn, lookIntoCart } from './cartAccess';
import { getCartItemsList, getCartTotalList } from './cartReading';
import { selectCart, selectCartId } from './cartSelectors';
import * as slice from './cartSlice';
import { keepBagCoupon } from './linkedCoupon';
import { putInCart } from './putInCart';

/** Adds one item and answers whether it is in the bag now. */
export const addItemToCart =
  ({
    useStoredItem = false,
    item,
  }: {
    /** What the product screen has put together. */
    useStoredItem?: boolean;
    item?: NewCartItem;
  }): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const added = (useStoredItem ? getState().cart.newCartItem : item) ?? {};
    return dispatch(add(added));
  };

const add =
  (item: NewCartItem): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const shownId = selectCartId(getState());
    const attempt = putInCart(item);
    const isThere = watchScreen();
    const outcome = await dispatch(
      change({
        record: bagTurn,
        findSubject: () => item.name,
        begin: slice.addingItemToCart,
        send: () => dispatch(attempt.put),
        lookUp: attempt.find,
        done: () => slice.addingItemToCartSuccess(item),
        fail: (error) => {
          CrashReporter.recordError('addItemToCart', error);
          return slice.addingItemToCartFailure();
        },
        failure: (error) => {
          if (error instanceof CartError) return error.message;
          // Elsewhere nobody could tell what it is about.
          return isThere() ? UNEXPLAINED_FAILURE : 'No pudimos agregar el producto a tu bolsa.';
        },
      }),
    );
    // Another cart took the place of the one whose lines are shown, or nobody knows what is in it.
    const isOther = shownId !== undefined && selectCartId(getState()) !== shownId;
    if (outcome.how === 'unknown' || (outcome.how === 'done' && (isOther || isOwed('bag')))) {
      void dispatch(getCartItemsList());
    }
    return outcome.how === 'done';
  };

/** Answers those that are in the bag now; each that isn't has told why. */
export const addMultipleCartItems =
  <Item extends NewCartItem>(
    items: Item[],
    /** Told those that are neither in it nor on their way. */
    tellWaiting?: (items: Item[]) => void,
  ): AppThunk<Promise<Item[]>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    dispatch(slice.addingMultipleCartItems());
    const added: Item[] = [];
    const findWaiting = (sent?: Item) =>
      items.filter((item) => item !== sent && !added.includes(item));
    for (const item of items) {
      tellWaiting?.(findWaiting(item));
      if (await dispatch(addItemToCart({ item }))) added.push(item);
      if (!isSameSession()) return [];
    }
    tellWaiting?.(findWaiting());
    await dispatch(getCartItemsList());
    if (!isSameSession()) return [];
    const hasFailed = items.length > 0 && added.length === 0;
    dispatch(
      hasFailed ? slice.addingMultipleCartItemsFailed() : slice.addingMultipleCartItemsSuccess(),
    );
    return added;
  };

/**
 * Puts what she chose from a list into the bag, and answers what is in it now. Once some are, the others
 * are named together.
 */
export const addChosenItems =
  <Item extends NewCartItem>(
    items: Item[],
    /** Names of what she chose and can't be had any more. */
    gone: string[] = [],
    tellWaiting?: (items: Item[]) => void,
  ): AppThunk<Promise<Item[]>> =>
  async (dispatch) => {
    const added = await dispatch(addMultipleCartItems(items, tellWaiting));
    const refused = items
      .filter((item) => !added.includes(item))
      .map(({ name, attributes }) => `${name}, talla ${attributes?.sizeLabel}`);
    const names = [...gone.map((name) => `${name} (ya no se vende)`), ...refused];
    // What was refused alone has told why.
    if (names.length === 0 || (added.length === 0 && gone.length === 0)) return added;
    const rest = added.length > 0 ? ' Lo demás ya está en tu bolsa.' : '';
    const text1 = `No pudimos agregar: ${names.join('; ')}.${rest}`;
    showToast({ type: 'error', text1, isLong: true });
    return added;
  };

/** Whether the lines are those that the totals count: another phone may have changed them since. */
export const areLinesCounted = (state: RootState): boolean => {
  const { items, totals } = selectCart(state);
  const fee = state.checkoutPayment.pendingSemesterItem?.sku;
  const counted = totals?.items?.filter(({ sku }) => sku !== fee) ?? [];
  const isCounted = ({ sku, qty }: CartLine) =>
    counted.some((line) => line.sku === sku && Number(line.qty) === Number(qty));
  return counted.length === items.length && items.every(isCounted);
};

/** The total after a change. Should it count other lines than are shown, they are read, too. */
const recount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!(await dispatch(getCartTotalList()))) return;
  if (!areLinesCounted(getState())) await dispatch(getCartItemsList());
};

const NOT_CHANGED = 'No pudimos actualizar tu bolsa. Inténtalo de nuevo.';

/**
 * Takes a line out of the server's cart. Answers false when it knew no such line: whether that one or
 * the whole cart is gone, the lines have to be loaded anew.
 */
const removeLine = (
  { itemId }: Pick<CartLine, 'itemId'>,
  report: Pick<Change<boolean>, 'isTold' | 'begin' | 'done' | 'fail' | 'failure'>,
): AppThunk<Promise<Outcome<boolean>>> =>
  change({
    record: bagTurn,
    send: async (state) => {
      const cartId = selectCartId(state) ?? '';
      const answer = itemId ? await cartService.removeItemFromCart(cartId, itemId) : undefined;
      if (answer === undefined) throw new Error(`The server refuses to remove ${itemId}`);
      return answer !== null;
    },
    lookUp: async (state) => {
      const lines = await lookIntoCart(selectCartId(state));
      return lines.every((line) => line.itemId !== itemId) || undefined;
    },
    ...report,
  });

/** Shows the bag without it at once. */
export const removeItemFromCart =
  (itemId: CartLine['itemId'], { isTold = true } = {}): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const { items } = selectCart(getState());
    const position = items.findIndex((line) => line.itemId === itemId);
    const line = items[position];
    return dispatch(
      removeLine(
        { itemId },
        {
          isTold: () => isTold,
          begin: () => slice.removingCartItem({ itemId }),
          done: (wasThere) => () => {
            const { items, itemsQty } = selectCart(getState());
            // What she has just put into it counts before it is listed.
            const isEmptied = items.length === 0 && itemsQty <= 0;
            if (isEmptied) dispatch(checkoutChoicesResetState());
            if (!wasThere || (items.length === 0 && !isEmptied)) {
              return void dispatch(getCartItemsList());
            }
            dispatch(slice.removingCartItemSuccess());
            if (!isEmptied) return void dispatch(recount());
            // She may only swap her one piece for another.
            void dispatch(keepBagCoupon());
            dispatch(slice.cleanCartInfo());
            dispatch(slice.getCartTotalSuccess());
          },
          fail: () => () => {
            if (line) dispatch(slice.cartItemPutBack({ line, position }));
            dispatch(slice.removingCartItemFailure());
            dispatch(slice.getCartTotalFailure());
            void dispatch(getCartItemsList());
          },
          failure: NOT_CHANGED,
        },
      ),
    );
  };

const isTold = () => false;

/**
 * What the app itself put into the bag, or empties for another purchase: she hears only what comes of it. Unless
 * the goods are given up, what she chose for her bag waits for those that come back.
 */
export const removeItemsFromCart =
  (lines: CartLine[], { isGivenUp = true } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(slice.removingCartItem());
    const removed: CartLine[] = [];
    for (const line of lines) {
      const outcome = await dispatch(
        removeLine(line, { isTold, fail: slice.removingCartItemFailure }),
      );
      if (outcome.how === 'late') return;
      if (outcome.how !== 'done') break;
      if (outcome.answer) removed.push(line);
    }
    dispatch(slice.removingCartItemsSuccess(removed));
    const isEmptied = selectCart(getState()).items.length === 0;
    if (isGivenUp && isEmptied) {
      dispatch(checkoutChoicesResetState());
      void dispatch(keepBagCoupon());
    }
    if (removed.length < lines.length) void dispatch(getCartItemsList());
    await dispatch(getCartTotalList());
  };

/** Empties the server's cart; the lines shown stay until they are loaded again. */
export const removeAllItemsFromCart = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  dispatch(slice.removingAllCartItem());
  await dispatch(getCartItemsList());
  let isEmptied = getState().cart.listLoading !== Status.FAILED;
  for (const line of isEmptied ? selectCart(getState()).items : []) {
    isEmptied &&= (await dispatch(removeLine(line, { isTold }))).how === 'done';
  }
  if (isEmptied) await dispatch(getCartTotalList());
  if (!isSameSession()) return;
  dispatch(isEmptied ? slice.removingAllCartItemsSuccess() : slice.removingAllCartItemsFailed());
};

export const updateCartItemQuantity =
  (itemId: number, qty: number): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const { items, itemsQty } = selectCart(getState());
    const line = items.find((candidate) => candidate.itemId === itemId);
    const quantityDifference = qty - Number(line?.qty ?? 0);
    try {
      if (line?.qty && quantityDifference > 0) {
        checkCartRestrictions([{ sku: line.sku, qty: quantityDifference }], itemsQty, items);
      }
    } catch (error) {
      if (error instanceof CartError) showToastError(error.message);
      return;
    }
    // Each change names the whole quantity, so that only the last one of a line counts.
    const isLast = (state: RootState) =>
      selectCart(state).items.some((each) => each.itemId === itemId && each.qty === qty);
    return dispatch(
      change({
        record: bagTurn,
        isShown: isLast,
        isTold: isLast,
        begin: () => slice.updateCartItemQtySuccess({ itemId, qty, quantityDifference }),
        send: async (state) => {
          const cartId = selectCartId(state) ?? '';
          const answer = await cartService.updateCartItemQuantity(itemId, qty, cartId);
          if (answer === undefined) throw new CartError(tellTooMany(line?.name));
          if (answer === null) throw new Error(`The server has no line ${itemId}`);
          return true;
        },
        lookUp: async (state) => {
          const lines = await lookIntoCart(selectCartId(state));
          return lines.some((each) => each.itemId === itemId && each.qty === qty) || undefined;
        },
        done: () => () => void dispatch(recount()),
        fail: () => () => {
          // Others may have changed it since, so only this change is taken back until the server tells.
          const shown =
            selectCart(getState()).items.find((each) => each.itemId === itemId)?.qty ?? 0;
          dispatch(
            slice.updateCartItemQtySuccess({
              itemId,
              qty: shown - quantityDifference,
              quantityDifference: -quantityDifference,
            }),
          );
          dispatch(slice.updateCartItemQtyFailure());
          void dispatch(getCartItemsList());
        },
        failure: (error) => (error instanceof CartError ? error.message : NOT_CHANGED),
      }),
    );
  };
