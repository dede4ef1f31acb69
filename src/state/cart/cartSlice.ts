/*
 * Holds the cart's state and says how actions change it: the bag, the item being chosen, the
 * pickup data, the analytics record and the request statuses. Reducers make no requests; thunks
 * dispatch one action before a request and another after its answer. Removing a line changes the
 * bag and its count at once, and the totals later overwrite the count, the coupon and the sums
 * with the server's figures. Reducers write to Immer drafts, so assigning to `state` leaves the
 * previous state as it was.
 */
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
import { multiply, subtract, sum } from '@/domain/prices';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type CartState, cartInitialState, emptyCart } from './cartInitialState';

/**
 * Both take the name of a state field and give back a complete reducer, which is why many entries
 * below have no function body.
 */
const mark = statusMarker<CartState>();
const set = fieldSetter<CartState>();
const { IDLE, LOADING, SUCCESS, FAILED } = Status;

/**
 * A negative quantity takes off: 380 with price 20 and quantity −1 gives 360.
 */
const addTo = (value: number, price: number, quantity: number) =>
  sum([value, multiply(price, quantity)]);

/**
 * No line, or a line without a quantity, counts as 0. Adding undefined would turn itemsQty into
 * NaN, and it would stay so until the next totals.
 */
const piecesOf = (line: { qty?: number } | null | undefined) => Number(line?.qty ?? 0);

const CheckoutSlice = createSlice({
  name: 'cart',
  initialState: cartInitialState,
  // The device remembers the cart's id by itself: see `rememberCart`.
  reducers: {
    // Callers should pass the id along: a payload without one differs from a known id too, and so
    // drops the coupon.
    setupCart: (state, { payload }: PayloadAction<Partial<Cart>>) => {
      // Another cart has coupons of its own.
      if (payload.id !== state.cart.id) state.cart.couponCode = undefined;
      // Comes after the clearing, so a couponCode in the payload stands. Fields that the payload
      // leaves out keep their values.
      Object.assign(state.cart, payload);
    },
    createCart: (state, { payload }: PayloadAction<CartId>) => {
      // Starts from the empty cart, so no lines, totals or coupon of the previous one survive.
      // Statuses, the chosen item and analytics lie outside `cart` and stay.
      state.cart = { ...emptyCart, id: payload };
    },
    cleanCartInfo: (state) => {
      // Same cart, emptied: the id is kept so that later requests still reach it.
      state.cart = { ...emptyCart, id: state.cart.id };
    },
    // Returning a value instead of changing the draft replaces the whole slice, analytics and
    // statuses included.
    cartResetState: () => cartInitialState,
    setApplyCartToUserStatus: set('applyCartToUserLoading'),

    setNewCartItem: (state, { payload }: PayloadAction<NewCartItem>) => {
      // Attributes are merged on their own, because the spread below would replace them as a
      // whole: a size of 47 chosen first would be lost when the color comes.
      const attributes = { ...state.newCartItem?.attributes, ...payload.attributes };
      state.newCartItem = { ...state.newCartItem, ...payload, attributes };
    },
    addingItemToCart: mark('itemLoading', LOADING),
    // The payload may tell only part of the item, such as its name. The quantity is therefore read
    // after merging: with qty 2 chosen before and only a name in the answer, itemsQty still grows
    // by 2. The merge is shallow, so attributes in the payload replace the chosen ones.
    addingItemToCartSuccess: (state, { payload }: PayloadAction<NewCartItem>) => {
      state.itemLoading = SUCCESS;
      state.newCartItem = { ...state.newCartItem, ...payload };
      state.cart.itemsQty += piecesOf(state.newCartItem);
    },
    addingItemToCartFailure: mark('itemLoading', FAILED),

    getCartItems: mark('listLoading', LOADING),
    // A fresh line keeps the price shown before if its usualPrice is unchanged. With usualPrice
    // 100 and a promotional price of 80, a list that says 100 still shows 80; if usualPrice has
    // become 120, the new line's own price counts. updateCartItemsPrice later sets what the totals
    // say.
    getCartItemsSuccess: (state, { payload }: PayloadAction<CartLine[]>) => {
      state.listLoading = SUCCESS;
      const before = state.cart.items;
      // Until the totals come, a promotion goes on: without it she would take the offer for over.
      state.cart.items = payload.map((line) => {
        const known = before.find(({ sku }) => sku === line.sku);
        return known && known.usualPrice === line.usualPrice
          ? { ...line, price: known.price }
          : line;
      });
    },
    getCartItemsFailure: mark('listLoading', FAILED),
    getCartTotal: mark('totalLoading', LOADING),
    getCartTotalSuccess: (state, { payload }: PayloadAction<CartTotals | undefined>) => {
      state.totalLoading = SUCCESS;
      // An answer without totals ends the loading and leaves the last figures in place.
      if (!payload) return;
      const { subtotal, itemsQty, discountAmount, couponCode, couponId } = payload;
      const { subtotalWithDiscount, shippingAmount, customTotals } = payload;
      // Object.assign copies undefined as well, so totals without a couponCode clear the coupon in
      // the store. The removal of coupons relies on this when its own answer got lost.
      Object.assign(state.cart, {
        totals: payload,
        total: subtotal,
        ...{ itemsQty, discountAmount, couponCode, couponId },
        ...{ subtotalWithDiscount, shippingAmount, customTotals },
        promotions: customTotals?.promotions ?? [],
      });
    },
    getCartTotalFailure: mark('totalLoading', FAILED),
    // Matches by SKU. Lines that the totals don't mention keep their price.
    updateCartItemsPrice: ({ cart }, { payload }: PayloadAction<CartTotalsLine[]>) => {
      for (const line of cart.items) {
        const priced = payload.find(({ sku }) => sku === line.sku);
        if (priced) line.price = priced.price;
      }
    },

    // Takes the line out before the server has answered; cartItemPutBack undoes it. The totals
    // count as loading from here on, since they no longer fit the bag. Without a payload that
    // status is all that changes.
    removingCartItem: (
      state,
      { payload }: PayloadAction<{ itemId: CartLine['itemId'] } | undefined>,
    ) => {
      state.totalLoading = LOADING;
      // An undefined id would match lines that have no itemId yet and remove them all.
      if (payload?.itemId === undefined) return;
      const { cart } = state;
      // Must come before the filter, which drops the line whose pieces are counted here. An
      // unknown id takes off 0.
      cart.itemsQty -= piecesOf(cart.items.find(({ itemId }) => itemId === payload.itemId));
      cart.items = cart.items.filter(({ itemId }) => itemId !== payload.itemId);
    },
    removingCartItemSuccess: mark('listLoading', SUCCESS),
    removingCartItemsSuccess: ({ cart }, { payload }: PayloadAction<CartLine[]>) => {
      for (const removed of payload) {
        // Each entry takes out one line at most, the first with its SKU. The check on the index
        // matters: splice(-1, 1) would remove the last line.
        const index = cart.items.findIndex(({ sku }) => sku === removed.sku);
        if (index >= 0) cart.items.splice(index, 1);
      }
    },
    removingCartItemFailure: mark('listLoading', FAILED),
    /** The server kept a line that had left the bag already. */
    cartItemPutBack: (
      { cart },
      { payload }: PayloadAction<{ line: CartLine; position: number }>,
    ) => {
      // The bag may have been read again meanwhile and have the line already; a second one would
      // also count its pieces twice.
      if (cart.items.some(({ itemId }) => itemId === payload.line.itemId)) return;
      // A position past the end puts the line last, so it need not fit a bag that has become
      // shorter.
      cart.items.splice(payload.position, 0, payload.line);
      cart.itemsQty += piecesOf(payload.line);
    },
    // `qty` is the new quantity of the line, `quantityDifference` the change for the count: from 2
    // to 5 pieces they are 5 and 3. If the line is gone, both are ignored and only the statuses
    // change.
    updateCartItemQtySuccess: (
      state,
      {
        payload,
      }: PayloadAction<{ itemId: CartLine['itemId']; qty: number; quantityDifference?: number }>,
    ) => {
      state.totalLoading = LOADING;
      state.listLoading = SUCCESS;
      const line = state.cart.items.find(({ itemId }) => itemId === payload.itemId);
      if (!line) return;
      line.qty = payload.qty;
      state.cart.itemsQty += payload.quantityDifference ?? 0;
    },
    updateCartItemQtyFailure: (state) => {
      state.totalLoading = FAILED;
      state.listLoading = FAILED;
    },

    resetCouponState: mark('couponLoading', IDLE),
    applyingCoupon: mark('couponLoading', LOADING),
    appliedCoupon: mark('couponLoading', SUCCESS),
    appliedCouponFailure: mark('couponLoading', FAILED),
    // Clears the code alone. The status field of the same name is set by removingCoupon and
    // removeCouponFinish.
    removeCoupon: ({ cart }) => {
      cart.couponCode = undefined;
    },
    removingCoupon: mark('removeCoupon', LOADING),
    removeCouponFinish: mark('removeCoupon', IDLE),

    addingMultipleCartItems: mark('addingMultipleItemsStatus', LOADING),
    addingMultipleCartItemsSuccess: mark('addingMultipleItemsStatus', SUCCESS),
    addingMultipleCartItemsFailed: mark('addingMultipleItemsStatus', FAILED),
    addingMultipleCartItemsFinish: mark('addingMultipleItemsStatus', IDLE),
    removingAllCartItem: mark('removingAllCartItemsStatus', LOADING),
    removingAllCartItemsSuccess: mark('removingAllCartItemsStatus', SUCCESS),
    removingAllCartItemsFailed: mark('removingAllCartItemsStatus', FAILED),

    getPickitDataSuccess: (
      state,
      { payload }: PayloadAction<Pick<PickitData, 'mapUrl' | 'uuid'> | undefined>,
    ) => {
      // Replaces the whole object, so a point noted earlier goes too. The point has to be set
      // after this action, not before.
      if (payload) state.pickitData = { ...payload };
    },
    getPickitPointBudgetSuccess: (
      state,
      { payload }: PayloadAction<Partial<PickitPoint> | undefined>,
    ) => {
      if (payload) state.pickitData.point = payload;
    },
    /** Each visit to the checkout asks for this bag anew. */
    forgetPickit: (state) => {
      state.pickitData = cartInitialState.pickitData;
    },
    removePickitPoint: (state) => {
      // The map's address and the uuid stay, so another point can be chosen with them.
      state.pickitData.point = emptyPickitPoint;
    },

    analyticsAddToCart: ({ analytics }, { payload }: PayloadAction<AnalyticsItem>) => {
      const { cartInfo } = analytics;
      // The value grows by the price after discount: 100 − 10, times 2, adds 180.
      cartInfo.value = addTo(
        cartInfo.value,
        subtract(payload.price, payload.discount),
        payload.quantity,
      );
      // A known item only gains quantity; its price, discount and index stay those of the first
      // time. New lines are numbered from 1.
      const known = cartInfo.items.find(({ item_id }) => item_id === payload.item_id);
      if (known) known.quantity += payload.quantity;
      else cartInfo.items.push({ ...payload, index: cartInfo.items.length + 1 });
    },
    /** One piece less. */
    analyticsRemoveFromCart: (
      { analytics: { cartInfo } },
      { payload }: PayloadAction<Pick<AnalyticsItem, 'item_id' | 'price'>>,
    ) => {
      cartInfo.value = addTo(cartInfo.value, payload.price, -1);
      const known = cartInfo.items.find(({ item_id }) => item_id === payload.item_id);
      // The line stays even at quantity 0; analyticsDeleteFromCart is what takes it out.
      if (known) known.quantity -= 1;
    },
    /** The whole line. */
    analyticsDeleteFromCart: (
      { analytics: { cartInfo } },
      { payload }: PayloadAction<Pick<AnalyticsItem, 'item_id' | 'price' | 'quantity'>>,
    ) => {
      // The quantity comes from the payload, not from the recorded line, so callers must pass the
      // one to take off.
      cartInfo.value = addTo(cartInfo.value, payload.price, -payload.quantity);
      cartInfo.items = cartInfo.items.filter(({ item_id }) => item_id !== payload.item_id);
    },
    // The currency stays, as later events need it.
    analyticsClearCart: ({ analytics: { cartInfo } }) => {
      cartInfo.value = 0;
      cartInfo.items = [];
    },
    updateSelectItem: (
      { analytics },
      { payload }: PayloadAction<{ carrousel?: boolean; fast_view?: boolean; pop_up?: boolean }>,
    ) => {
      // Flags left out become false, so `{ pop_up: true }` also switches off the other two.
      const { carrousel = false, fast_view = false, pop_up = false } = payload;
      Object.assign(analytics, { carrousel, fast_view, pop_up });
    },
  },
});

/**
 * A new reducer needs its name here too before other modules can import its action.
 */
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
  getPickitPointBudgetSuccess,
  forgetPickit,
  removePickitPoint,
  analyticsAddToCart,
  analyticsRemoveFromCart,
  analyticsDeleteFromCart,
  analyticsClearCart,
  updateSelectItem,
} = CheckoutSlice.actions;
export const cartReducer = CheckoutSlice.reducer;
