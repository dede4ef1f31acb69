import {
  createOrder,
  createPaymentIntent,
  createPreference,
  getInitPoint,
  getMercadoPagoPaymentRef,
  getSchedules,
} from './paymentsService';
import { failNext, startSessionForTests } from './signInForTests';

const charge = {
  ...{ orderId: 1, storeId: '29' },
  customer: { email: 'Socia@corvessa.example', firstName: 'Guadalupe', lastName: '' },
};

beforeEach(() => startSessionForTests('socia@corvessa.example', 'socia123'));

test('a failure says whether the order or its payment went wrong', async () => {
  await expect(createOrder(undefined, '')).rejects.toThrow('Invalid order information');
  await expect(createOrder({}, '100.00')).rejects.toThrow(/^{"message":".*"}$/);
  await expect(
    createPreference({ ...charge, title: 'Pago', price: '1', orderType: 'ecommerce' }),
  ).rejects.toThrow(/^preference: /);
  await expect(createPaymentIntent({ ...charge, amount: '1' })).rejects.toThrow(/^strpflow: /);
  await expect(getMercadoPagoPaymentRef('1')).rejects.toThrow(
    'Error getting mercado pago payment reference - status 404',
  );
  await failNext('/v1/scheduler/availabilities', { status: 204 });
  await expect(getSchedules('1', 1)).rejects.toThrow('No se pudo traer las programaciones');
});

test('a preference that nobody has needs no request', async () => {
  const requests = jest.spyOn(globalThis, 'fetch');
  expect(await getInitPoint({ preferenceId: '' })).toBeNull();
  expect(requests).not.toHaveBeenCalled();
});
