import { failNext } from '@/services/signInForTests';
import { getPaymentInfo } from '@/state/checkout/checkoutPaymentOperations';
import {
  chooseBalance,
  chooseGateway,
  choosePayOnStore,
  spendBalances,
} from '@/state/checkout/choosePayment';
import { sentOrdersOf } from '@/state/order/sentOrder';
import { checkOutForTests, orderForTests } from '@/state/purchase/checkOutForTests';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { buy } from './buy';
import { getGoods } from './orderGoods';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const cartId = () => getState().cart.cart.id;
const lastOrder = () => sentOrdersOf('100001').find(cartId());

beforeEach(() => signInForTests());

test('a refusal ends only what was refused', async () => {
  await checkOutForTests();
  await orderForTests('cancel');
  const unpaid = await lastOrder();
  await dispatch(choosePayOnStore());
  await failNext('/v1/orders', { status: 400 });
  await orderForTests();
  expect(getState().order.loading).toBe('failed');
  expect(await lastOrder()).toMatchObject(unpaid ?? {});

  await dispatch(chooseGateway());
  await orderForTests('card');
  expect(getState().order.orderCreated.magentoOrderId).toBe(unpaid?.orderId);
});

describe('an unpaid order that was sent anew, without an answer', () => {
  const sendAnew = async () => {
    await failNext('/v1/orders', { lost: true });
    await orderForTests('card');
  };

  test('is paid as it is now', async () => {
    await checkOutForTests();
    await orderForTests('cancel');
    await checkOutForTests({ qty: 2 });
    await sendAnew();
    expect(getState().order.creationStatus).toBe('success');
    expect((await lastOrder())?.document.order?.items?.[0]?.qty).toBe(3);
  });

  test('isn’t paid as it was', async () => {
    await checkOutForTests();
    await orderForTests('cancel');
    // It costs the same, so nobody can tell whether this arrived.
    await dispatch(getPaymentInfo());
    await dispatch(chooseBalance(true));
    dispatch(spendBalances());
    await sendAnew();
    expect(getState().order.loading).toBe('failed');
    await dispatch(chooseBalance(false));
    await orderForTests('card');
    expect(getState().order.creationStatus).toBe('success');
  });
});

test('tried again while the first try is on its way, an order is made once', async () => {
  await checkOutForTests({ pay: () => dispatch(choosePayOnStore()) });
  const purchase = {
    kind: 'bag' as const,
    cartId: cartId(),
    prepare: jest.fn(() => dispatch(getGoods('ecommerce'))),
  };
  await failNext('/v1/orders', { delay: 300 });
  const outcomes = await Promise.all([dispatch(buy(purchase)), dispatch(buy(purchase))]);
  expect(outcomes).toMatchObject([{ how: 'placed' }, { how: 'placed' }]);
  expect(purchase.prepare).toHaveBeenCalledTimes(1);
});

// The last one: it still waits for its order's registration when it ends.
test('what was bought with a cart says nothing of another purchase', async () => {
  await checkOutForTests();
  const cart = cartId();
  await orderForTests('card');
  const prepare = jest.fn();
  const renew = (id = cart) => dispatch(buy({ kind: 'renewal', cartId: id, prepare }));
  expect(await renew()).toEqual({ how: 'dropped' });
  expect(prepare).not.toHaveBeenCalled();
  await renew(1);
  expect(prepare).toHaveBeenCalledWith(undefined);
});
