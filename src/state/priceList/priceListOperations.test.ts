import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { getPricingList, leavePriceList } from './priceListOperations';

const { dispatch, getState } = stateStore;

test('every store has price lists that can be downloaded, until the screen closes', async () => {
  await dispatch(getPricingList());
  const { stores, priceLists, status } = getState().priceList;
  expect(status).toBe('success');
  expect(stores[0]).toEqual({ name: 'CENTRO HISTÓRICO', id: 'CENTRO HISTÓRICO' });
  const file = await fetch(priceLists['CENTRO HISTÓRICO']?.[0]?.url ?? '');
  expect((await file.text()).slice(0, 5)).toBe('%PDF-');

  await failNext('/v1/stores/pricing-list', { status: 404 });
  await dispatch(getPricingList());
  expect(getState().priceList).toEqual({ stores, priceLists, status: 'failed' });

  const late = dispatch(getPricingList());
  dispatch(leavePriceList());
  await late;
  expect(getState().priceList).toEqual({ stores: [], priceLists: {}, status: 'idle' });
});
