import { addItemToCart, getCartItemsList } from '@/state/cart/cartOperations';
import {
  checkoutStoresUpdateDeliverySelected,
  checkoutStoresUpdateScheduleSelected,
} from '@/state/checkoutStores/checkoutStoresSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { findUnavailableLines } from './orderStock';

const { dispatch } = stateStore;

test('a store that was chosen earlier says nothing of what goes to a pickup point', async () => {
  await signInForTests();
  await dispatch(addItemToCart({ item: { sku: '41230649', qty: 1 } }));
  await dispatch(getCartItemsList());
  const withoutIt = { store_name: 'Veracruz', id: '12', city: 'Veracruz' };
  dispatch(checkoutStoresUpdateScheduleSelected(withoutIt));
  expect(await dispatch(findUnavailableLines())).toMatchObject([{ sku: '41230649' }]);

  const toPoint = { deliveryMethod: 'pickit' as const, address: '', city: '' };
  dispatch(checkoutStoresUpdateDeliverySelected(toPoint));
  expect(await dispatch(findUnavailableLines())).toEqual([]);
});
