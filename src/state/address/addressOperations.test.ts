import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { validateZipCodeThunk } from './addressOperations';
import { addressResetState } from './addressSlice';

const { dispatch, getState } = stateStore;
const NOT_SERVED =
  'Desafortunadamente, no entregamos a este código postal. Prueba con otro código postal.';

beforeEach(() => {
  dispatch(addressResetState());
});

test.each([
  ['06000', true, 'success', null],
  ['06050', false, 'success', null],
  ['06050', true, 'failed', NOT_SERVED],
  ['0600', false, 'failed', 'Por favor ingresar un Código Postal de 5 caracteres'],
  ['00000', false, 'failed', 'Could not validate zip code, response status 404'],
])('postal code %s, to be delivered to: %s', async (code, checkEstimates, zipCodeStatus, error) => {
  await dispatch(validateZipCodeThunk(code, checkEstimates));
  expect(getState().address).toMatchObject({ zipCodeStatus, error });
  const { state } = getState().address.address;
  expect(state?.name).toBe(zipCodeStatus === 'success' ? 'Ciudad de México' : undefined);
});

test('only the code that was typed last counts, and none after the form was closed', async () => {
  await failNext('/v1/addresses', { delay: 300 });
  const first = dispatch(validateZipCodeThunk('97000'));
  await dispatch(validateZipCodeThunk('06000'));
  await first;
  expect(getState().address.address.city?.name).toBe('Ciudad de México');

  const late = dispatch(validateZipCodeThunk('97000'));
  dispatch(addressResetState());
  await late;
  expect(getState().address.zipCodeStatus).toBe('idle');
});
