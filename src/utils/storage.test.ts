import { deviceStorage } from '@/platform/storage';
import {
  deleteAllData,
  deleteData,
  getData,
  STORAGE_IDENTIFIERS,
  storeData,
  USER_TOKENS,
} from './storage';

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

test('what the device can’t delete is gone until the app closes', async () => {
  const { SENT_ORDER, CHECKOUT_CHOICES } = STORAGE_IDENTIFIERS;
  const keys = [SENT_ORDER, CHECKOUT_CHOICES, USER_TOKENS];
  for (const key of keys) await storeData(key, 'old');
  const remove = jest.spyOn(deviceStorage, 'remove').mockRejectedValue(new Error('Full'));
  await expect(deleteData(SENT_ORDER)).rejects.toThrow('Full');
  expect([await getData(SENT_ORDER), await getData(CHECKOUT_CHOICES)]).toEqual([null, 'old']);
  await expect(deleteAllData()).rejects.toThrow('Full');
  remove.mockRestore();
  expect(await Promise.all(keys.map(getData))).toEqual([null, null, null]);
  await storeData(SENT_ORDER, 'new');
  expect(await getData(SENT_ORDER)).toBe('new');
});
