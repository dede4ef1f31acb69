import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type {
  AnalyticsItem,
  Cart,
  CartId,
  CartLine,
  CartTotals,
  CartTotalsLine,
  NewCartItem,
  PickitData,
} from '@/domain/cart';
import { emptyPickitPoint, type PickitPoint } from '@/domain/pickupPoint';
import { Status } from '@/state/status';
import { type CartState, cartInitialState, emptyCart } from './cartInitialState';

type Progress = {
  [Field in keyof CartState]: CartState[Field] extends Status ? Field : never;
}[keyof CartState];

/** Reducers that only say how far something has come. */
const mark =
  (status: Status, ...fields: Progress[]) =>
  (state: CartState) => {
    for (const field of fields) state[field] = status;
  };

const { IDLE, LOADING, SUCCESS, FAILED } = Status;

const piecesOf = (line: { qty?: number } | null | undefined) => Number(line?.qty ?? 0);

export const CheckoutSlice = createSlice({
  name: 'cart',
  initialState: cartInitialState,
  // The device remembers the cart's id by itself: see `rememberCart`.
  reducers: {
    setupCart: (state, { payload }: PayloadAction<Partial<Cart>>) => {
      Object.assign(state.cart, payload);
    },
    createCart: (state, { payload }: PayloadAction<CartId>) => {
      state.cart = { ...emptyCart, id: payload };
    },
    cleanCartInfo: (state) => {
      state.cart = { ...emptyCart, id: state.cart.id };
    },
    cartResetState: () => cartInitialState,
    setApplyCartToUserStatus: (state, { payload }: PayloadAction<Status>) => {
      state.applyCartToUserLoading = payload;
    },

    setNewCartItem: (state, { payload }: PayloadAction<NewCartItem>) => {
      const attributes = { ...state.newCartItem?.attributes, ...payload.attributes };
      state.newCartItem = { ...state.newCartItem, ...payload, attributes };
    },
    addingItemToCart: mark(LOADING, 'itemLoading'),
    addingItemToCartSuccess: (state, { payload }: PayloadAction<NewCartItem>) => {
      state.itemLoading = SUCCESS;
      state.newCartItem = { ...state.newCartItem, ...payload };
      state.cart.itemsQty += piecesOf(state.newCartItem);
    },
    addingItemToCartFailure: mark(FAILED, 'itemLoading'),

    getCartItems: mark(LOADING, 'listLoading'),
    getCartItemsSuccess: (state, { payload }: PayloadAction<CartLine[]>) => {
      state.listLoading = SUCCESS;
      state.cart.items = payload;
    },
    getCartItemsFailure: mark(FAILED, 'listLoading'),
    getCartTotal: mark(LOADING, 'totalLoading'),
    getCartTotalSuccess: (state, { payload }: PayloadAction<CartTotals | undefined>) => {
      state.totalLoading = SUCCESS;
      if (!payload) return;
      const { subtotal, itemsQty, discountAmount, couponCode, couponId } = payload;
      const { subtotalWithDiscount, shippingAmount, customTotals } = payload;
      Object.assign(state.cart, {
        totals: payload,
        total: subtotal,
        ...{ itemsQty, discountAmount, couponCode, couponId },
        ...{ subtotalWithDiscount, shippingAmount, customTotals },
        promotions: customTotals?.promotions ?? [],
      });
    },
    getCartTotalFailure: mark(FAILED, 'totalLoading'),
    updateCartItemsPrice: ({ cart }, { payload }: PayloadAction<CartTotalsLine[]>) => {
      for (const line of cart.items) {
        const priced = payload.find(({ sku }) => sku === line.sku);
        if (priced) line.price = priced.price;
      }
    },

    removingCartItem: (
      state,
      { payload }: PayloadAction<{ itemId: CartLine['itemId'] } | undefined>,
    ) => {
      state.totalLoading = LOADING;
      if (payload?.itemId === undefined) return;
      const { cart } = state;
      cart.itemsQty -= piecesOf(cart.items.find(({ itemId }) => itemId === payload.itemId));
      cart.items = cart.items.filter(({ itemId }) => itemId !== payload.itemId);
    },
    removingCartItemSuccess: mark(SUCCESS, 'listLoading'),
    removingCartItemsSuccess: ({ cart }, { payload }: PayloadAction<CartLine[]>) => {
      for (const removed of payload) {
        const index = cart.items.findIndex(({ sku }) => sku === removed.sku);
        if (index >= 0) cart.items.splice(index, 1);
      }
    },
    removingCartItemFailure: mark(FAILED, 'listLoading'),
    /** The server kept a line that had left the bag already. */
    cartItemPutBack: (
      { cart },
      { payload }: PayloadAction<{ line: CartLine; position: number }>,
    ) => {
      if (cart.items.some(({ itemId }) => itemId === payload.line.itemId)) return;
      cart.items.splice(payload.position, 0, payload.line);
      cart.itemsQty += piecesOf(payload.line);
    },
    updateCartItemQtySuccess: (
      state,
      {
        payload,
      }: PayloadAction<{ itemId: CartLine['itemId']; qty: number; quantityDifference?: number }>,
    ) => {
      mark(LOADING, 'totalLoading')(state);
      mark(SUCCESS, 'listLoading')(state);
      const line = state.cart.items.find(({ itemId }) => itemId === payload.itemId);
      if (!line) return;
      line.qty = payload.qty;
      state.cart.itemsQty += payload.quantityDifference ?? 0;
    },
    updateCartItemQtyFailure: mark(FAILED, 'totalLoading', 'listLoading'),

    resetCouponState: mark(IDLE, 'couponLoading'),
    applyingCoupon: mark(LOADING, 'couponLoading'),
    appliedCoupon: mark(SUCCESS, 'couponLoading'),
    appliedCouponFailure: mark(FAILED, 'couponLoading'),
    removeCoupon: ({ cart }) => {
      cart.couponCode = undefined;
    },
    removingCoupon: mark(LOADING, 'removeCoupon'),
    removeCouponFinish: mark(IDLE, 'removeCoupon'),

    addingMultipleCartItems: mark(LOADING, 'addingMultipleItemsStatus'),
    addingMultipleCartItemsSuccess: mark(SUCCESS, 'addingMultipleItemsStatus'),
    addingMultipleCartItemsFailed: mark(FAILED, 'addingMultipleItemsStatus'),
    addingMultipleCartItemsFinish: mark(IDLE, 'addingMultipleItemsStatus'),
    removingAllCartItem: mark(LOADING, 'removingAllCartItemsStatus'),
    removingAllCartItemsSuccess: mark(SUCCESS, 'removingAllCartItemsStatus'),
    removingAllCartItemsFailed: mark(FAILED, 'removingAllCartItemsStatus'),

    getPickitDataSuccess: (
      state,
      { payload }: PayloadAction<Pick<PickitData, 'mapUrl' | 'uuid'> | undefined>,
    ) => {
      state.totalLoading = SUCCESS;
      if (payload) state.pickitData = { ...payload };
    },
    getPickitDataFailure: mark(FAILED, 'totalLoading'),
    getPickitPointBudgetSuccess: (
      state,
      { payload }: PayloadAction<Partial<PickitPoint> | undefined>,
    ) => {
      state.totalLoading = SUCCESS;
      if (payload) state.pickitData.point = payload;
    },
    getPickitPointBudgetFailure: mark(FAILED, 'totalLoading'),
    removePickitPoint: (state) => {
      state.totalLoading = SUCCESS;
      state.pickitData.point = emptyPickitPoint;
    },

    analyticsAddToCart: ({ analytics }, { payload }: PayloadAction<AnalyticsItem>) => {
      const { cartInfo } = analytics;
      cartInfo.value += (payload.price - payload.discount) * payload.quantity;
      const known = cartInfo.items.find(({ item_id }) => item_id === payload.item_id);
      if (known) known.quantity += payload.quantity;
      else cartInfo.items.push({ ...payload, index: cartInfo.items.length + 1 });
    },
    /** One piece less. */
    analyticsRemoveFromCart: (
      { analytics: { cartInfo } },
      { payload }: PayloadAction<Pick<AnalyticsItem, 'item_id' | 'price'>>,
    ) => {
      cartInfo.value -= payload.price;
      const known = cartInfo.items.find(({ item_id }) => item_id === payload.item_id);
      if (known) known.quantity -= 1;
    },
    /** The whole line. */
    analyticsDeleteFromCart: (
      { analytics: { cartInfo } },
      { payload }: PayloadAction<Pick<AnalyticsItem, 'item_id' | 'price' | 'quantity'>>,
    ) => {
      cartInfo.value -= payload.price * payload.quantity;
      cartInfo.items = cartInfo.items.filter(({ item_id }) => item_id !== payload.item_id);
    },
    analyticsClearCart: ({ analytics: { cartInfo } }) => {
      cartInfo.value = 0;
      cartInfo.items = [];
    },
    updateSelectItem: (
      { analytics },
      { payload }: PayloadAction<{ carrousel?: boolean; fast_view?: boolean; pop_up?: boolean }>,
    ) => {
      const { carrousel = false, fast_view = false, pop_up = false } = payload;
      Object.assign(analytics, { carrousel, fast_view, pop_up });
    },
  },
});

export const {
  setupCart,
  createCart,
  cleanCartInfo,
  cartResetState,
  setApplyCartToUserStatus,
  setNewCartItem,
  addingItemToCart,
  addingItemToCartSuccess,
  addingItemToCartFailure,
  getCartItems,
  getCartItemsSuccess,
  getCartItemsFailure,
  getCartTotal,
  getCartTotalSuccess,
  getCartTotalFailure,
  updateCartItemsPrice,
  removingCartItem,
  removingCartItemSuccess,
  removingCartItemsSuccess,
  removingCartItemFailure,
  cartItemPutBack,
  updateCartItemQtySuccess,
  updateCartItemQtyFailure,
  resetCouponState,
  applyingCoupon,
  appliedCoupon,
  appliedCouponFailure,
  removeCoupon,
  removingCoupon,
  removeCouponFinish,
  addingMultipleCartItems,
  addingMultipleCartItemsSuccess,
  addingMultipleCartItemsFailed,
  addingMultipleCartItemsFinish,
  removingAllCartItem,
  removingAllCartItemsSuccess,
  removingAllCartItemsFailed,
  getPickitDataSuccess,
  getPickitDataFailure,
  getPickitPointBudgetSuccess,
  getPickitPointBudgetFailure,
  removePickitPoint,
  analyticsAddToCart,
  analyticsRemoveFromCart,
  analyticsDeleteFromCart,
  analyticsClearCart,
  updateSelectItem,
} = CheckoutSlice.actions;
export const cartReducer = CheckoutSlice.reducer;
