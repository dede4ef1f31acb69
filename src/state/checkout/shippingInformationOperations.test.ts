import type { MagentoShippingAddress } from '@/domain/addresses';
import { DELIVERY_METHOD, type DeliveryMethod, FLATRATE } from '@/domain/deliveryMethods';
import { failNext } from '@/services/signInForTests';
import { addItemToCart } from '@/state/cart/cartOperations';
import { getCartTotalList } from '@/state/cart/cartReading';
import { setPayOnStore } from '@/state/checkoutPayment/checkoutPaymentSlice';
import { nothingSubmitted } from '@/state/checkoutStores/checkoutStoresInitialState';
import { deliverySubmitted } from '@/state/checkoutStores/checkoutStoresSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import {
  sendShippingInformation,
  updateMagentoShippingByPaymentPaymentMethod,
} from './shippingInformationOperations';

const { dispatch, getState } = stateStore;
const slice = () => getState().checkoutStores;

const addressIn = (city: string): MagentoShippingAddress => ({
  ...{ region: 'Jalisco', region_code: '', region_id: 774, country_id: 'MX', postcode: '44100' },
  ...{ street: ['Juárez 1'], city, firstname: 'Ana', lastname: 'Luz', email: '', telephone: '' },
});

/** What the cart was told last. */
const requests = jest.spyOn(globalThis, 'fetch');
const told = () => {
  const sent = requests.mock.calls.filter(([url]) => String(url).endsWith('/shipping-information'));
  const { addressInformation } = JSON.parse(String(sent.at(-1)?.[1]?.body));
  const { billing_address, shipping_address, shipping_carrier_code } = addressInformation;
  return [billing_address.city, shipping_address.city, shipping_carrier_code];
};

beforeEach(async () => {
  await signInForTests();
  await dispatch(addItemToCart({ item: { sku: '41230648', qty: 1 } }));
});
afterAll(() => requests.mockRestore());

test('the cart learns where it goes; a refusal changes nothing', async () => {
  const send = (city: string, destination?: string) =>
    dispatch(
      sendShippingInformation(
        FLATRATE.STANDARD_DELIVERY,
        addressIn(city),
        destination ? addressIn(destination) : undefined,
      ),
    );
  expect(await send('Zapopan')).toBe(true);
  expect(told()).toEqual(['Zapopan', 'Zapopan', 'flatrateone']);
  const kept = { city: 'Zapopan', region_code: 'Jalisco', region_id: 792 };
  expect(slice().magentoShippingData).toMatchObject(kept);

  const path = `/v1/carts/${getState().cart.cart.id}/shipping-information`;
  await failNext(path, { status: 500, times: 2 });
  expect(await send('Tonalá', 'Tepic')).toBe(false);
  expect(slice()).toMatchObject({
    magentoShippingData: kept,
    magentoDestination: { city: 'Zapopan', region_id: 774 },
    sendShippingInformationStatus: 'failed',
    sendShippingInformationError: 'Set user shipping information failure:\nstatus: 500',
  });
});

test.each<[DeliveryMethod | null, boolean, string, number, number]>([
  [null, true, 'flatratethree', 0, 0],
  [DELIVERY_METHOD.RETURN_DELIVERY, true, 'flatratefive', 79, 30],
  [DELIVERY_METHOD.PICKIT, true, 'flatratefive', 79, 0],
  [DELIVERY_METHOD.RETURN_DELIVERY, false, 'flatratetwo', 79, 30],
  [DELIVERY_METHOD.STANDARD_DELIVERY, false, 'flatrateone', 79, 0],
  [DELIVERY_METHOD.PICKIT, false, 'flatratefour', 49, 0],
])('%s, paid in the store: %s, goes with %s', async (deliveryMethod, paysOnStore, ...expected) => {
  const [carrier, shippingAmount, devolution_guide_price] = expected;
  await dispatch(sendShippingInformation('flatrateone', addressIn('León'), addressIn('Tepic')));
  const deliverySelected = deliveryMethod && { deliveryMethod, address: '', city: 'Tepic' };
  dispatch(deliverySubmitted({ ...nothingSubmitted, deliverySelected }));
  dispatch(setPayOnStore(paysOnStore));
  await dispatch(updateMagentoShippingByPaymentPaymentMethod());
  expect(told()).toEqual(['León', 'Tepic', carrier]);
  expect(getState().cart.cart).toMatchObject({
    shippingAmount,
    customTotals: { devolution_guide_price },
  });
  expect(slice().sendShippingInformationStatus).toBe('success');
});

test('a carrier whose answer is lost shows in the totals all the same', async () => {
  await dispatch(sendShippingInformation('flatratefour', addressIn('León')));
  await dispatch(getCartTotalList());
  const path = `/v1/carts/${getState().cart.cart.id}/shipping-information`;
  await failNext(path, { lost: true, times: 2 });
  await dispatch(updateMagentoShippingByPaymentPaymentMethod(FLATRATE.PAY_IN_STORE));
  expect(slice().sendShippingInformationStatus).toBe('failed');
  expect(getState().cart.cart.shippingAmount).toBe(79);
});

test('a purchase without a delivery step goes to her first address', async () => {
  await dispatch(updateMagentoShippingByPaymentPaymentMethod(FLATRATE.DIGITAL_PRODUCT));
  expect(told()).toEqual(['Ciudad de México', 'Ciudad de México', 'flatratethree']);
});
