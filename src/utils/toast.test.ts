import { showToastError, showToastSuccess, UNEXPLAINED_FAILURE } from './toast';
import { toastBoard } from './toastBoard';

test('a failure without a reason shows only where no other one is being read', () => {
  const host = jest.fn();
  const leave = toastBoard.addHost(host);
  const read = () => toastBoard.shownBy(host)?.text1;
  showToastError('Revísalo antes de intentarlo de nuevo.');
  showToastError();
  showToastError(UNEXPLAINED_FAILURE);
  expect(read()).toBe('Revísalo antes de intentarlo de nuevo.');
  toastBoard.hide();
  showToastError();
  expect(read()).toBe('Hubo un error al obtener la información.');
  // She has tried again: that it failed once more is news.
  const first = toastBoard.shownBy(host)?.key;
  showToastError();
  expect(toastBoard.shownBy(host)?.key).not.toBe(first);
  toastBoard.hide();
  leave();
});

test('what went well doesn’t cover what has just failed', () => {
  showToastError('Tu primer pago no se guardó');
  showToastSuccess('¡Pago actualizado con éxito!');
  expect(toastBoard.read('error')).toBe('Tu primer pago no se guardó');
  toastBoard.hide();
  expect(toastBoard.read('success')).toBe('¡Pago actualizado con éxito!');
  toastBoard.hide();
  expect(toastBoard.read('success')).toBeUndefined();
});
