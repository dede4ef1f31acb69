import { cartService } from '@/services/cartService';
import { failNext } from '@/services/signInForTests';
import { addItemToCart, addMultipleCartItems } from '@/state/cart/cartOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import { cartResetState } from '@/state/cart/cartSlice';
import { restoreCart } from '@/state/cart/handOverOperations';
import { dropLeftPurchase } from '@/state/checkout/lonePurchase';
import { bagAlone } from '@/state/purchase/purchaseBag';
import { logout } from '@/state/session/sessionEnd';
import { loginThunk } from '@/state/session/signIn';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { cartStorage } from '@/utils/cartStorage';
import { isOwed } from '@/utils/owedReadings';
import { Status } from '@/utils/status';
import { until } from '@/utils/untilForTests';
import { reloadBag } from './reloadBag';

const { dispatch, getState } = stateStore;

test('a bag is read until nothing more of it can be had', async () => {
  await signInForTests();
  const ids = ['412306', '412343', '412380'];
  // Each reading asks three times; adding is followed by one.
  for (const [place, id] of ids.entries()) {
    await failNext(`/v1/products-full/${id}`, { status: 503, times: [4, 6, 100][place] });
  }
  await dispatch(addMultipleCartItems(ids.map((id) => ({ sku: `${id}45`, qty: 1 }))));
  await dispatch(reloadBag());
  const unread = selectCart(getState()).items.filter(({ isUnread }) => isUnread);
  expect(unread.map(({ productId }) => productId)).toEqual(['412380']);
});

test.each([
  { who: 'a customer', as: ['cliente@corvessa.example', 'cliente123'], left: ['41230645'] },
  { who: 'a member', as: [], left: ['41230645', '88010196', '88010296'] },
])('a package’s catalogs in the bag of $who: she can buy $left', async ({ as, left }) => {
  await signInForTests(...as);
  const skus = ['41230645', '88010196', '88010296'];
  await dispatch(addMultipleCartItems(skus.map((sku) => ({ sku, qty: 1 }))));
  await dispatch(reloadBag());
  expect(selectCart(getState()).items.map(({ sku }) => sku)).toEqual(left);
});

test('a package that the app was closed with makes way again for what was in her bag before', async () => {
  await signInForTests('cliente@corvessa.example', 'cliente123');
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  expect(await dispatch(bagAlone({ skus: ['88010196', '88010296'] }))).toBe(true);
  await Promise.all([dispatch(reloadBag()), dispatch(dropLeftPurchase())]);
  await until(
    () =>
      selectCart(getState())
        .items.map(({ sku }) => sku)
        .join() === '41230645',
  );
});

const restart = async () => {
  const { id = '' } = selectCart(getState());
  dispatch(cartResetState());
  await cartStorage.updateCart(id);
  await dispatch(restoreCart());
};

test.each([
  { when: 'there is a signal again', goOn: () => dispatch(reloadBag()) },
  { when: 'the app starts anew', goOn: restart },
  { when: 'she joins', goOn: () => dispatch(bagAlone({ skus: ['88010196'] })) },
])(
  'a bag that she filled before she signed in becomes hers once $when, though the line broke off just then',
  async ({ goOn }) => {
    await dispatch(logout());
    await dispatch(addItemToCart({ item: { sku: '41234345', qty: 1 } }));
    const { id } = selectCart(getState());
    jest.spyOn(console, 'error').mockImplementation();
    const lost = (['applyCartToUser', 'getLastActiveCart'] as const).map((name) =>
      jest.spyOn(cartService, name).mockRejectedValue(new TypeError('Network request failed')),
    );
    await dispatch(loginThunk({ emailOrId: '100002', password: 'cliente123' }, false));
    await until(() => isOwed('hand-over'));
    for (const call of lost) call.mockRestore();
    await goOn();
    await until(() => getState().cart.applyCartToUserLoading === Status.SUCCESS);
    expect((await cartService.getLastActiveCart())?.id).toBe(id);
  },
);
