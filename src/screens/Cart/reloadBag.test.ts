import { failNext } from '@/services/signInForTests';
import { addMultipleCartItems } from '@/state/cart/cartOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { reloadBag } from './reloadBag';

const { dispatch, getState } = stateStore;

test('a bag is read until nothing more of it can be had', async () => {
  await signInForTests();
  const ids = ['412306', '412343', '412380'];
  // Each reading asks three times; adding is followed by one.
  for (const [place, id] of ids.entries()) {
    await failNext(`/v1/products-full/${id}`, { status: 503, times: [6, 9, 100][place] });
  }
  await dispatch(addMultipleCartItems(ids.map((id) => ({ sku: `${id}45`, qty: 1 }))));
  await dispatch(reloadBag());
  const unread = selectCart(getState()).items.filter(({ isUnread }) => isUnread);
  expect(unread.map(({ productId }) => productId)).toEqual(['412380']);
});
