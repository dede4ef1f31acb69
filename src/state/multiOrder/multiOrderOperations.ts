import { IS_PRODUCT_NEXT_ARRIVAL } from '@/config/constants';
import { findCustomAttribute } from '@/domain/attributes';
import { isAvailable } from '@/domain/availability';
import { getCartItemInfoFromProduct } from '@/domain/cartLines';
import { checkCartRestrictions } from '@/domain/cartRestrictions';
import type { ProductFull, SizeAvailability } from '@/domain/product';
import { explainFailure } from '@/services/connection';
import { getSizesById } from '@/services/inventoryService';
import { getArrivalDate, getProduct } from '@/services/productService';
import { addItemToCart, getCartItemsList } from '@/state/cart/cartOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';
import { showToastError } from '@/utils/toast';
import type { MultiOrderRow, RowList } from './multiOrderInitialState';
import {
  cartFailed,
  cartLoading,
  cartSuccess,
  multiOrderFailed,
  multiOrderLoading,
  multiOrderSuccess,
  rejectedInStoreItemsFailed,
  rejectedInStoreItemsLoading,
  rejectedInStoreItemsSuccess,
  sociaStoreNewOrderItemsFailed,
  sociaStoreNewOrderItemsLoading,
  sociaStoreNewOrderItemsSuccess,
} from './multiOrderSlice';

type Sizes = MultiOrderRow['sizes'];

const rowActions = {
  sizes: { start: multiOrderLoading, fill: multiOrderSuccess, fail: multiOrderFailed },
  rejectedInStoreItems: {
    start: rejectedInStoreItemsLoading,
    fill: rejectedInStoreItemsSuccess,
    fail: rejectedInStoreItemsFailed,
  },
  sociaStoreNewOrderItems: {
    start: sociaStoreNewOrderItemsLoading,
    fill: sociaStoreNewOrderItemsSuccess,
    fail: sociaStoreNewOrderItemsFailed,
  },
};

/** Looks up the sizes of the product that was typed into a row. */
const lookUpRow =
  (
    list: RowList,
    productId: string,
    position: number,
    findSizes: (state: RootState) => Promise<Sizes>,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { start, fill, fail } = rowActions[list];
    dispatch(start({ index: position, productId }));
    const row = getState().multiOrder[list][position];
    // The row may have moved up meanwhile, or be gone, or ask for another product.
    const findRow = () => (row ? getState().multiOrder[list].indexOf(row) : -1);
    try {
      const sizes = await findSizes(getState());
      const index = findRow();
      if (index >= 0) dispatch(fill({ index, productId, sizes }));
    } catch {
      const index = findRow();
      if (index < 0) return;
      dispatch(fail(index));
      showToastError(`Su producto ${productId} no fue encontrado`);
    }
  };

const refuseNextArrival = (product: ProductFull, where: string) => {
  if (findCustomAttribute('next_arrival', product) === IS_PRODUCT_NEXT_ARRIVAL) {
    throw new Error(`Product unavailable on ${where} by next arrival`);
  }
};

const toChoices = (sizes: SizeAvailability[] = []): Sizes =>
  sizes.filter(isAvailable).map(({ sku, size_label }) => ({ id: sku, name: size_label }));

/** For the multi-item order: what the online shop has. */
export const getProductsSizes = (productId: string, index: number): AppThunk<Promise<void>> =>
  lookUpRow('sizes', productId, index, async () => {
    const inventory = await getSizesById(productId);
    if (!inventory) throw new Error(`Nothing is known of product ${productId}`);
    refuseNextArrival(await getProduct(inventory.product_id), 'multipedido');
    return toChoices(inventory.availabilities);
  });

/** For the report of what a store didn't have: what the customer's own store has. */
export const getRejectedInStoreProductsSizes = (
  productId: string,
  index: number,
): AppThunk<Promise<void>> =>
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
): AppThunk<Promise<void>> =>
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
}

/** Puts everything into the bag at once, or nothing when it is too much. Tells whether it is there. */
export const addMultipleProductsToCart =
  (items: MultiOrderItem[]): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    dispatch(cartLoading());
    try {
      const pieces = new Map<string, number>();
      for (const { sku, quantity } of items) pieces.set(sku, (pieces.get(sku) ?? 0) + quantity);
      const wanted = [...pieces].map(([sku, qty]) => ({ sku, qty }));
      const { itemsQty, items: lines } = selectCart(getState());
      checkCartRestrictions(wanted, itemsQty, lines);

      const { isSocia } = getState().user;
      const added = await Promise.all(
        wanted.map(async ({ sku, qty }) => ({
          ...getCartItemInfoFromProduct(await getProduct(sku.slice(0, -2)), isSocia, sku),
          qty,
        })),
      );
      if (!isSameSession()) return false;
      for (const item of added) {
        if (await dispatch(addItemToCart({ item }))) continue;
        // The bag has told why.
        if (isSameSession()) dispatch(cartFailed());
        return false;
      }
      if (!isSameSession()) return false;
      void dispatch(getCartItemsList());
      dispatch(cartSuccess());
      return true;
    } catch (error) {
      if (!isSameSession()) return false;
      dispatch(cartFailed());
      showToastError(explainFailure(error));
      return false;
    }
  };
