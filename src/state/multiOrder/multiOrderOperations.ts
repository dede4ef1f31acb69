import { IS_PRODUCT_NEXT_ARRIVAL } from '@/config/constants';
import { findCustomAttribute } from '@/domain/attributes';
import { isAvailable } from '@/domain/availability';
import type { CartLine } from '@/domain/cart';
import { getCartItemInfoFromProduct } from '@/domain/cartLines';
import { CartError, checkCartRestrictions } from '@/domain/cartRestrictions';
import type { ProductFull, SizeAvailability } from '@/domain/product';
import { explainFailure, TRY_LATER_MESSAGE } from '@/services/connection';
import { getSizesById } from '@/services/inventoryService';
import { getArrivalDate, getProduct } from '@/services/productService';
import { explainUnknown, isMissing } from '@/services/request';
import { addChosenItems } from '@/state/cart/cartOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import { load, type Outcome } from '@/state/operations';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserIsSocia, selectUserSelStore } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';
import { showToastError } from '@/utils/toast';
import type { MultiOrderRow, RowList } from './multiOrderInitialState';
import * as slice from './multiOrderSlice';

type Sizes = MultiOrderRow['sizes'];

const rowActions = {
  sizes: {
    start: slice.multiOrderLoading,
    fill: slice.multiOrderSuccess,
    fail: slice.multiOrderFailed,
  },
  rejectedInStoreItems: {
    start: slice.rejectedInStoreItemsLoading,
    fill: slice.rejectedInStoreItemsSuccess,
    fail: slice.rejectedInStoreItemsFailed,
  },
  sociaStoreNewOrderItems: {
    start: slice.sociaStoreNewOrderItemsLoading,
    fill: slice.sociaStoreNewOrderItemsSuccess,
    fail: slice.sociaStoreNewOrderItemsFailed,
  },
};

/** Looks up the sizes of the product that was typed into a row. */
const lookUpRow =
  (
    list: RowList,
    productId: string,
    position: number,
    findSizes: (state: RootState) => Promise<Sizes>,
  ): AppThunk<Promise<Outcome<Sizes>>> =>
  (dispatch, getState) => {
    const { start, fill, fail } = rowActions[list];
    dispatch(start({ index: position, productId }));
    const row = getState().multiOrder[list][position];
    // The row may have moved up meanwhile, or be gone, or ask for another product.
    const findRow = () => (row ? getState().multiOrder[list].indexOf(row) : -1);
    return dispatch(
      load(
        { begin: () => () => findRow() >= 0 },
        {
          read: findSizes,
          done: (sizes) => fill({ index: findRow(), productId, sizes }),
          fail: () => fail(findRow()),
          failure: (error) => explainUnknown(error) ?? `Su producto ${productId} no fue encontrado`,
        },
      ),
    );
  };

const refuseNextArrival = (product: ProductFull, where: string) => {
  if (findCustomAttribute('next_arrival', product) === IS_PRODUCT_NEXT_ARRIVAL) {
    throw new Error(`Product unavailable on ${where} by next arrival`);
  }
};

const toChoices = (sizes: SizeAvailability[] = []): Sizes =>
  sizes.map(({ sku, size_label }) => ({ id: sku, name: size_label }));

/** For the multi-item order: what the online shop has. */
export const getProductsSizes = (productId: string, index: number) =>
  lookUpRow('sizes', productId, index, async () => {
    const inventory = await getSizesById(productId);
    if (!inventory) throw new Error(`Nothing is known of product ${productId}`);
    refuseNextArrival(await getProduct(inventory.product_id), 'multipedido');
    return toChoices(inventory.availabilities.filter(isAvailable));
  });

/** For the report of what a store didn't have: every size, also those that are sold out everywhere. */
export const getRejectedInStoreProductsSizes = (productId: string, index: number) =>
  lookUpRow('rejectedInStoreItems', productId, index, async (state) => {
    const inventory = await getSizesById(productId, false, selectUserSelStore(state));
    refuseNextArrival(await getProduct(productId), 'multipedido');
    return toChoices(inventory?.availabilities);
  });

/** For an order that a member writes for a client: what her store gets. */
export const getSociaStoreNewOrderProductsSizes = (
  productId: string,
  index: number,
  checkNextArrival = true,
) =>
  lookUpRow('sociaStoreNewOrderItems', productId, index, async (state) => {
    const arrivals = await getArrivalDate(productId);
    const product = await getProduct(productId);
    if (checkNextArrival) refuseNextArrival(product, 'socia store new order');
    const findSku = (label: string) =>
      product.children.find((size) => findCustomAttribute('size_label', size) === label)?.sku;
    return arrivals
      .filter(({ store_id }) => store_id === selectUserSelStore(state))
      .map(({ size_label }) => ({
        id: findSku(size_label) ?? productId,
        name: size_label,
        isAvailable: true,
      }));
  });

export interface MultiOrderItem {
  /** Of the chosen size. */
  sku: string;
  quantity: number;
  productId: string;
  name?: string;
}

/**
 * Each size once, as a line of the bag, and the names of those that have been withdrawn. Throws when the
 * bag can't take them all.
 */
const describeLines = async (items: MultiOrderItem[], state: RootState) => {
  const pieces = new Map<string, number>();
  for (const { sku, quantity } of items) pieces.set(sku, (pieces.get(sku) ?? 0) + quantity);
  const wanted = [...pieces].map(([sku, qty]) => ({ sku, qty }));
  const { itemsQty, items: held } = selectCart(state);
  checkCartRestrictions(wanted, itemsQty, held);
  const lines: CartLine[] = [];
  const gone: string[] = [];
  const products = await Promise.all(wanted.map(({ sku }) => findProduct(sku)));
  for (const [at, { sku, qty }] of wanted.entries()) {
    const product = products[at];
    if (product) {
      lines.push({ ...getCartItemInfoFromProduct(product, selectUserIsSocia(state), sku), qty });
    } else {
      const { name, productId } = items.find((item) => item.sku === sku) ?? {};
      gone.push(name ?? `ID ${productId}`);
    }
  }
  return { lines, gone };
};

/**
 * Nothing where the product, or this size of it, isn't sold any more. One busy answer of many doesn't keep
 * the others out of the bag.
 */
const findProduct = async (sku: string, tries = 2): Promise<ProductFull | undefined> => {
  try {
    const product = await getProduct(sku.slice(0, -2));
    return product.children.some((size) => size.sku === sku) ? product : undefined;
  } catch (error) {
    if (isMissing(error)) return undefined;
    if (tries === 1) throw error;
    return findProduct(sku, tries - 1);
  }
};

/**
 * Puts everything into the bag at once, or nothing when it is too much. Answers the SKUs that are in it
 * now: the server may refuse some.
 */
export const addMultipleProductsToCart =
  (items: MultiOrderItem[], tellWaiting?: (skus: string[]) => void): AppThunk<Promise<string[]>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    const described = await dispatch(
      load(
        { begin: watchSession },
        {
          begin: slice.cartLoading,
          read: (state) => describeLines(items, state),
          done: () => {},
          // Also where she has gone on to: she has sent it.
          fail: (error) => {
            const message = error instanceof CartError ? error.message : TRY_LATER_MESSAGE;
            showToastError(explainFailure(error, message));
            return slice.cartFailed();
          },
        },
      ),
    );
    if (described.how !== 'done') return [];
    const { lines, gone } = described.answer;
    const added = await dispatch(
      addChosenItems(lines, gone, (waiting) => tellWaiting?.(waiting.map(({ sku }) => sku))),
    );
    if (!isSameSession()) return [];
    const isComplete = gone.length === 0 && added.length === lines.length;
    dispatch(isComplete ? slice.cartSuccess() : slice.cartFailed());
    return added.map(({ sku }) => sku);
  };
