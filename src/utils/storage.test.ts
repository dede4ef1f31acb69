import { deviceStorage } from '@/platform/storage';
import { deleteAllData, getData, STORAGE_IDENTIFIERS, storeData } from './storage';

test('what the device refuses holds until the app closes, unless she signs out', async () => {
  const { SENT_ORDER, LEFT_ORDERS } = STORAGE_IDENTIFIERS;
  await storeData(SENT_ORDER, 'old');
  const write = jest.spyOn(deviceStorage, 'write').mockRejectedValue(new Error('Full'));
  expect(await storeData(SENT_ORDER, 'hers')).toBe(false);
  await storeData(LEFT_ORDERS, 'kept');
  write.mockRestore();
  expect(await getData(SENT_ORDER)).toBe('hers');
  await deleteAllData();
  expect([await getData(SENT_ORDER), await getData(LEFT_ORDERS)]).toEqual([null, 'kept']);
});
