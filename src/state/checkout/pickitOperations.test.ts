import { call } from '@sandbox/testCalls';
import { failNext } from '@/services/signInForTests';
import { addItemToCart } from '@/state/cart/cartOperations';
import { getPickitInfoForCurrentCart } from '@/state/cart/cartSelectors';
import { removePickitPoint } from '@/state/cart/cartSlice';
import { finalizeSizebayOrder, setSizebayShopingCart } from '@/state/cart/fitAdviceNotices';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { getPickitBudgetForPoint, getPickitEsimateForCart } from './pickitOperations';

const { dispatch, getState } = stateStore;
const pickit = () => getPickitInfoForCurrentCart(getState());

/** What choosing a point on the service's page sends. */
const choose = (point: number) =>
  fetch(pickit().mapUrl, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ point: String(point) }),
  });

test('a pickup point is chosen on the service’s page, and told by the backend', async () => {
  await signInForTests();
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  await dispatch(getPickitEsimateForCart());
  expect((await fetch(pickit().mapUrl)).status).toBe(200);
  await dispatch(getPickitBudgetForPoint());
  expect(pickit().point).toEqual({});

  await choose(83);
  await dispatch(getPickitBudgetForPoint());
  expect(pickit().point).toMatchObject({ name: 'Café La Esquina', postalCode: '06020' });
  dispatch(removePickitPoint());
  expect(pickit().point).toMatchObject({ id: null, direccion: '' });

  await failNext('/v1/estimates/shipping', { status: 500 });
  expect(await dispatch(getPickitEsimateForCart())).toBe(false);
  expect(pickit().mapUrl).toContain('http');
  await dispatch(getPickitEsimateForCart());
  expect(pickit().point).toBeUndefined();
});

test('the fit-advice service hears of bags and orders, and its failures stay unheard', async () => {
  const complaint = jest.spyOn(console, 'error').mockImplementation(() => {});
  await dispatch(setSizebayShopingCart('sid 1', ['412306']));
  const line = { sku: '41230645', product_id: '412306', name: 'Tenis', image_urls: [], size: 45 };
  const order = {
    ...line,
    size_label: '22.5',
    qty: 2,
    price: 599,
    division: '',
    adjusted_prices: [],
  };
  await dispatch(finalizeSizebayOrder('sid 1', 7001, [order]));
  expect(complaint).not.toHaveBeenCalled();
  const permalink = 'https://www.corvessa.example/412306';
  expect((await call('GET /sandbox/records')).body.fitAdvice).toMatchObject([
    { sid: 'sid 1', body: { products: [{ permalink }] } },
    { body: { orderId: 7001, items: [{ permalink, quantity: 2, size: '22.5' }] } },
  ]);
  await failNext('/fit-advice/plugin/new/cart', { status: 200 });
  await dispatch(setSizebayShopingCart('sid 1', ['412306']));
  expect(complaint).toHaveBeenCalledTimes(1);
  complaint.mockRestore();
});
