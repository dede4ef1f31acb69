import { call } from '@sandbox/testCalls';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import { failNext } from '@/services/signInForTests';
import { addItemToCart } from '@/state/cart/cartOperations';
import { getPickitInfoForCurrentCart } from '@/state/cart/cartSelectors';
import { removePickitPoint } from '@/state/cart/cartSlice';
import { finalizeSizebayOrder, setSizebayShopingCart } from '@/state/cart/fitAdviceNotices';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import { openCheckout } from '@/state/purchase/checkoutVisit';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { showToast } from '@/utils/toast';
import { toastBoard } from '@/utils/toastBoard';
import { until } from '@/utils/untilForTests';
import {
  getPickitBudgetForPoint,
  getPickitEsimateForCart,
  offerDeliveryTypes,
} from './pickitOperations';

jest.mock('@/utils/toast');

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
  // Once she has paid, she reads how long it takes there, and not to her own door.
  await failNext('/v1/estimates', { drop: true });
  await dispatch(getPickitBudgetForPoint());
  await until(() => getState().checkoutStores.pickitPointEstimate !== null);
  expect(pickit().point).toMatchObject({ name: 'Café La Esquina', postalCode: '06020' });
  await failNext('/v1/estimates/shipping/pickit/budget/*', {
    body: { point: { postalCode: 6020 } },
  });
  await dispatch(getPickitBudgetForPoint());
  expect(pickit().point).toMatchObject({ postalCode: '06020' });
  dispatch(removePickitPoint());
  expect(pickit().point).toMatchObject({ id: null, direccion: '' });

  await failNext('/v1/estimates/shipping', { status: 500 });
  expect(await dispatch(getPickitEsimateForCart())).toBe(false);
  expect(pickit().mapUrl).toContain('http');
  await dispatch(getPickitEsimateForCart());
  expect(pickit().point).toBeUndefined();
});

test('a way to get the order that is offered no more gives way to her own door, and she is told', async () => {
  const open = async (type: DELIVERY_TYPE, hasPickupPoints = true) => {
    jest.mocked(showToast).mockClear();
    await dispatch(openCheckout());
    dispatch(choseInCheckout({ type }));
    await dispatch(offerDeliveryTypes(hasPickupPoints));
    const isTold = jest.mocked(showToast).mock.calls.length > 0;
    return [DELIVERY_TYPE[getState().checkoutChoices.type], isTold];
  };
  expect(await open(DELIVERY_TYPE.STORE_ADDRESS)).toEqual(['STORE_ADDRESS', false]);
  // One lost request doesn't hide the points.
  await failNext('/v1/estimates/shipping', { drop: true });
  expect(await open(DELIVERY_TYPE.PICKIT_ADDRESS)).toEqual(['PICKIT_ADDRESS', true]);
  expect(await open(DELIVERY_TYPE.PICKIT_ADDRESS, false)).toEqual(['SOCIA_ADDRESS', true]);
  // She is just reading where her balance has gone.
  const text1 = 'Tu pedido por pagar usa tu saldo.';
  toastBoard.show({ type: 'info', text1, visibilityTime: 60_000 });
  expect(await open(DELIVERY_TYPE.PICKIT_ADDRESS)).toEqual(['PICKIT_ADDRESS', false]);
  expect(await open(DELIVERY_TYPE.PICKIT_ADDRESS, false)).toEqual(['SOCIA_ADDRESS', true]);
  toastBoard.hide();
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
