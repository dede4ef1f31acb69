import { refreshRemoteConfig } from '@/config/remoteConfig';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import { cartService } from '@/services/cartService';
import {
  addItemToCart,
  removeAllItemsFromCart,
  removeItemsFromCart,
  totalsArrived,
} from '@/state/cart/cartOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import { applyCouponToCart, removeCouponsFromCart } from '@/state/cart/couponOperations';
import { choosePayOnStore, spendBalances } from '@/state/checkout/choosePayment';
import { collect, sendHome } from '@/state/checkout/deliveryForTests';
import { setApartar } from '@/state/checkoutPayment/checkoutPaymentSlice';
import {
  chargesForTests,
  checkOutForTests,
  orderForTests,
  payOnCreditForTests,
  spendBalanceForTests,
} from '@/state/purchase/checkOutForTests';
import { leaveCheckout } from '@/state/purchase/checkoutVisit';
import { stateStore } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { signInForTests } from '@/state/user/signInForTests';
import { selectContactAddresses, selectUserAddresses } from '@/state/user/userSelectors';
import { answers, messages } from '@/utils/answersForTests';
import { endSession } from '@/utils/lateAnswers';
import { showToast } from '@/utils/toast';
import { until } from '@/utils/untilForTests';

jest.mock('@/utils/toast');
jest.mock('@/platform/dialog', () => jest.requireActual('@/utils/answersForTests'));

const { dispatch, getState } = stateStore;

const sendToDoor = () => dispatch(sendHome({ addressId: selectUserAddresses(getState())[1]?.id }));

const sendToClient = async () => {
  await dispatch(getContactsThunk());
  const [address] = selectContactAddresses(getState());
  return dispatch(sendHome({ type: DELIVERY_TYPE.CONTACT_ADDRESS, addressId: address?.id }));
};

const point = { name: 'Café La Esquina', street: 'Tonalá', streetNumber: 118, postalCode: '06020' };
const sendToPoint = (hasReturnGuide: boolean) => () =>
  dispatch(
    sendHome({
      type: DELIVERY_TYPE.PICKIT_ADDRESS,
      point: { ...point, city: 'Roma Norte', province: 'Ciudad de México' },
      hasReturnGuide,
    }),
  );

beforeEach(async () => {
  messages.length = 0;
  await refreshRemoteConfig();
  await signInForTests();
});
afterEach(endSession);

const AT_POINT = 'lo recoges en el punto de entrega Café La Esquina';

test.each([
  ['to her door', sendToDoor, 'se envía a Avenida Juárez No.340'],
  ['to a client', sendToClient, 'se envía a María José Pérez Aguirre, en Calle Morelos No.160'],
  ['to a pickup point', sendToPoint(false), AT_POINT],
  ['to a pickup point, with a return guide', sendToPoint(true), AT_POINT],
  ['to a store', async () => dispatch(await collect()), 'lo recoges en la tienda Aguascalientes'],
])('the offer to pay an earlier order says that it goes %s', async (_, choose, told) => {
  await checkOutForTests({
    pay: async () => {
      expect(await choose()).toBe(true);
      await spendBalanceForTests();
    },
  });
  await orderForTests('cancel');
  dispatch(leaveCheckout());
  await checkOutForTests({ isFilled: true });
  answers.push('Volver');
  await orderForTests();
  expect(messages.map((text) => text?.split('\n').at(-1))).toEqual([`Ese pedido ${told}.`]);
});

test('who has corrected her address since reads that the earlier order goes to the old one', async () => {
  await checkOutForTests({ pay: spendBalanceForTests });
  await orderForTests('cancel');
  dispatch(leaveCheckout());
  await checkOutForTests({ isFilled: true, telephone: '525512345678' });
  answers.push('Volver');
  await orderForTests();
  const told = 'Donceles No.127 Int. 4B, con los datos que tenía antes esa dirección.';
  expect(messages).toEqual([expect.stringContaining(told)]);
});

test.each([
  ['a size', { qty: 1 }, { sku: '41230648' }, ''],
  ['a colour', { qty: 1 }, { sku: '41234345' }, ''],
  ['a quantity', { qty: 3 }, { qty: 1 }, '3 piezas de '],
])('who has changed %s since reads what the earlier order would bring her', async (...change) => {
  const [, ordered, corrected, pieces] = change;
  await dispatch(addItemToCart({ item: { sku: '41275050', qty: 1 } }));
  await checkOutForTests({ ...ordered, pay: spendBalanceForTests });
  await orderForTests('cancel');
  dispatch(leaveCheckout());
  const wrong = selectCart(getState()).items.filter(({ sku }) => sku === '41230645');
  await dispatch(removeItemsFromCart(wrong));
  await checkOutForTests(corrected);
  answers.push('Volver');
  await orderForTests();
  const told = `incluye ${pieces}Tenis casual Amapola (ID 412306), talla 22.5. Ese pedido`;
  expect(messages).toEqual([expect.stringContaining(told)]);
});

test('whose balance an unpaid order holds reads why it doesn’t pay the next one', async () => {
  await checkOutForTests({ pay: spendBalanceForTests });
  await orderForTests('cancel');
  dispatch(spendBalances({ balance: 100 }));
  // Another provider takes the rest.
  expect(await orderForTests()).toEqual(['changed']);
  answers.push('Hacer otro pedido');
  await orderForTests();
  const tells = ([{ text1 }]: Parameters<typeof showToast>) =>
    /^Tu pedido por pagar usa tu saldo.+Revisa cómo pagas/.test(text1 ?? '');
  await until(() => jest.mocked(showToast).mock.calls.some(tells));
  expect(getState().checkoutPayment.usedBalance).toBe(0);
});

test('who buys shoes hears of a subscription that holds her balance', async () => {
  const pay = async () => {
    await spendBalanceForTests();
    dispatch(spendBalances({ balance: 10, vale: [], notes: [] }));
  };
  await checkOutForTests({ sku: '99010596', pay });
  await orderForTests('cancel', { subscription: { type: 'full', period: 1 } });
  dispatch(leaveCheckout());
  await dispatch(removeAllItemsFromCart());
  await checkOutForTests();
  answers.push('Volver');
  await orderForTests();
  expect(messages).toEqual([expect.stringMatching(/^Ese pedido \(.+\) usa \$10 de tu saldo/)]);
});

test('what she ordered for less, and left unpaid, is offered before she pays more for the same', async () => {
  await checkOutForTests({ pay: () => dispatch(applyCouponToCart('BIENVENIDA10')) });
  await orderForTests('declined');
  await dispatch(removeCouponsFromCart());
  await checkOutForTests({ isFilled: true });
  answers.push('Pagar ese pedido');
  await orderForTests('card');
  expect(messages).toEqual([expect.stringMatching(/^Ese pedido \(.+\) cuesta menos que el nuevo/)]);
  expect(await chargesForTests()).toEqual([753.1]);

  // Bought with more beside it, or for less, it is a new order.
  await checkOutForTests();
  await orderForTests('declined');
  await checkOutForTests();
  await orderForTests('declined');
  expect(messages).toHaveLength(1);
});

test.each([
  ['her balance', spendBalanceForTests],
  ['credit, with its fee', () => payOnCreditForTests(100)],
])('who pays less for the same by now reads so where an earlier order uses %s', async (_, pay) => {
  await checkOutForTests({ pay });
  await orderForTests('cancel');
  dispatch(leaveCheckout());
  await checkOutForTests({
    isFilled: true,
    pay: () => dispatch(applyCouponToCart('BIENVENIDA10')),
  });
  answers.push('Volver');
  await orderForTests();
  const told = 'Los mismos productos cuestan $74.9 más en ese pedido.';
  expect(messages).toEqual([expect.stringContaining(told)]);
});

test('whose coupon has ended since her card was declined is offered that order along with the new total', async () => {
  await checkOutForTests({ pay: () => dispatch(applyCouponToCart('BIENVENIDA10')) });
  await orderForTests('declined');
  await cartService.removeCouponsFromCart(selectCart(getState()).id ?? '');
  answers.push('Pagar ese pedido');
  expect(await orderForTests('card')).toEqual([]);
  expect(await chargesForTests()).toEqual([753.1]);
});

test('who is offered an earlier layaway reads that its deposit isn’t all that she pays', async () => {
  const reserve = async () => {
    await dispatch(applyCouponToCart('BIENVENIDA10'));
    await totalsArrived();
    dispatch(setApartar());
  };
  await checkOutForTests({ pickupStore: 1, pay: reserve });
  await orderForTests('cancel');
  dispatch(leaveCheckout());
  await dispatch(removeCouponsFromCart());
  await checkOutForTests({ isFilled: true, pickupStore: 1 });
  answers.push('Volver');
  await orderForTests();
  const left = 'le faltan $34 por pagar ahora y $640.1 al recogerlo.';
  expect(messages).toEqual([expect.stringContaining(left)]);
});

test('whose card was declined pays at a till without a question, also where the delivery costs more then', async () => {
  const send = sendToPoint(false);
  await checkOutForTests({ pay: send });
  await orderForTests('declined');
  const payAtTill = async () => {
    await send();
    await dispatch(choosePayOnStore());
  };
  await checkOutForTests({ isFilled: true, pay: payAtTill });
  await orderForTests();
  expect(messages).toEqual([]);
  expect(getState().order.order?.total_amount).toBe(828);
});
