import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { toastBoard } from '@/utils/toastBoard';
import { fetchMenu } from './menuOperations';

const { dispatch, getState } = stateStore;

test('the menu is a tree of searches and pages, and stays when a reload fails', async () => {
  const toast = jest.spyOn(toastBoard, 'show');
  await dispatch(fetchMenu());
  const { menu, status } = getState().menu;
  expect(status).toBe('success');
  expect(menu?.find(({ name }) => name === 'OFERTAS')?.items?.at(-1)?.name).toBe('Buen fin');

  await failNext('/v1/search/menu');
  await dispatch(fetchMenu());
  expect(getState().menu).toMatchObject({ menu, status: 'failed' });
  expect(toast.mock.lastCall?.[0].text1).toBe('No se pudo completar la petición');
});
