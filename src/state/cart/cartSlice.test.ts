/*
 * Runs lists of actions through the real reducer, starting from the initial state, and checks what
 * is left. No store and no server take part.
 */
import { cartInitialState } from './cartInitialState';
import * as slice from './cartSlice';

type Action = Parameters<typeof slice.cartReducer>[1];
const after = (...actions: Action[]) => actions.reduce(slice.cartReducer, cartInitialState);

test('the item being chosen keeps what is chosen already, and counts once it is in the bag', () => {
  const state = after(
    slice.setNewCartItem({ sku: '85147', qty: 2, attributes: { size: '47' } }),
    slice.setNewCartItem({ attributes: { color: 'ROJO' } }),
    slice.addingItemToCartSuccess({ name: 'Bota' }),
  );
  const attributes = { size: '47', color: 'ROJO' };
  expect(state.newCartItem).toEqual({ sku: '85147', qty: 2, name: 'Bota', attributes });
  expect(state.cart.itemsQty).toBe(2);
});

test('analytics events describe the bag as it was filled', () => {
  const boot = { item_id: 'boot', price: 100, discount: 10, quantity: 2 };
  const sock = { item_id: 'sock', price: 20, discount: 0, quantity: 1 };
  // map also passes an index and the array, but the action creator takes its first argument alone
  // as payload.
  const filled = [boot, sock, boot].map(slice.analyticsAddToCart);
  // 90 × 2 + 20 × 1 + 90 × 2 = 380. The second boot raises the quantity of the first line and adds
  // none.
  expect(after(...filled).analytics.cartInfo).toEqual({
    currency: 'MXN',
    value: 380,
    items: [
      { ...boot, quantity: 4, index: 1 },
      { ...sock, index: 2 },
    ],
  });
  const { cartInfo } = after(
    ...filled,
    slice.analyticsRemoveFromCart(sock),
    slice.analyticsDeleteFromCart({ ...boot, quantity: 1 }),
  ).analytics;
  // 380 − 20 − 100 × 1 = 260. The sock's line stays, with quantity 0.
  expect(cartInfo).toMatchObject({ value: 260, items: [{ item_id: 'sock', quantity: 0 }] });
});
