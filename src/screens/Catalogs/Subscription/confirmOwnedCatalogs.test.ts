import { addItemToCart } from '@/state/cart/cartOperations';
import { getCartItemsList } from '@/state/cart/cartReading';
import { subscriptionLoading, subscriptionSuccess } from '@/state/catalogs/catalogsSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { answers } from '@/utils/answersForTests';
import { confirmOwnedCatalogs } from './confirmOwnedCatalogs';

jest.mock('@/platform/dialog', () => jest.requireActual('@/utils/answersForTests'));

const { dispatch, getState } = stateStore;
const end = { end_date: '2026-12-26', renew_alert: false };

test.each([
  ['she has bought it before', undefined, true],
  ['she has kept it beyond the end of her plan', { ...end, expired: true }, true],
  ['only her plan opens it', { ...end, expired: false }, false],
])('before a catalog is paid, she is asked if it is hers already: %s', async (_, plan, isAsked) => {
  await signInForTests();
  await dispatch(addItemToCart({ item: { sku: '99010196', qty: 1 } }));
  await dispatch(getCartItemsList());
  const [line] = getState().cart.cart.items;
  const catalog = { id: line?.model ?? '', free: false, name: 'Calzado Dama' };
  dispatch(subscriptionLoading(selectUserCustomerId(getState())));
  dispatch(
    subscriptionSuccess({
      subscription_details: plan,
      catalogs: [{ ...catalog, number_of_pages: 1, download_url: '' }],
    }),
  );
  if (isAsked) answers.push('Cancelar');
  expect(await confirmOwnedCatalogs(getState())).toBe(!isAsked);
  expect(answers).toEqual([]);
});
