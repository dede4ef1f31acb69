import { addItemToCart } from '@/state/cart/cartOperations';
import { getCartItemsList } from '@/state/cart/cartReading';
import { nothingSubmitted } from '@/state/checkoutStores/checkoutStoresInitialState';
import { deliverySubmitted } from '@/state/checkoutStores/checkoutStoresSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { findUnavailableLines } from './orderStock';

const { dispatch } = stateStore;

test('a store is asked for what is collected there, and the online store for what is sent', async () => {
  await signInForTests();
  await dispatch(addItemToCart({ item: { sku: '41230649', qty: 1 } }));
  await dispatch(getCartItemsList());
  const withoutIt = { store_name: 'Veracruz', id: '12', city: 'Veracruz' };
  dispatch(deliverySubmitted({ ...nothingSubmitted, scheduleSelected: withoutIt }));
  expect(await dispatch(findUnavailableLines())).toMatchObject([{ sku: '41230649' }]);

  const toPoint = { deliveryMethod: 'pickit' as const, address: '', city: '' };
  dispatch(deliverySubmitted({ ...nothingSubmitted, deliverySelected: toPoint }));
  expect(await dispatch(findUnavailableLines())).toEqual([]);
});
