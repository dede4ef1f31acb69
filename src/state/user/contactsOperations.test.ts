import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { showToastError, showToastSuccess } from '@/utils/toast';
import {
  createNewContactThunk,
  deleteContactAddressThunk,
  getContactsThunk,
  updateContactThunk,
} from './contactsOperations';
import { signInForTests } from './signInForTests';
import { selectContactAddresses } from './userSelectors';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const user = () => getState().user;
const find = (name: string) => user().contacts.find(({ first_name }) => first_name === name);
const load = () => dispatch(getContactsThunk());
/** The list is loaded anew without anybody waiting for it. */
const untilLoaded = (before = user().contacts) =>
  new Promise<void>((resolve) => {
    const stop = stateStore.subscribe(() => {
      if (user().contacts === before) return;
      stop();
      resolve();
    });
  });

const lupe = { first_name: 'Lupe', last_name: 'Mora', phone: '5598765432', email: '' };

beforeEach(async () => {
  jest.clearAllMocks();
  await signInForTests();
  await load();
});

test('clients are loaded with their addresses, without a question for each postal code', async () => {
  const requests = jest.spyOn(globalThis, 'fetch');
  await load();
  expect(requests).toHaveBeenCalledTimes(1);
  requests.mockRestore();
  const { contact_id, addresses: [known] = [] } = find('María José') ?? {};
  expect(selectContactAddresses(getState())[0]).toMatchObject({
    ...{ id: known?.address_id, contact_id, firstname: 'María José', street: [known?.street] },
    region: { region: known?.state, region_code: known?.state },
  });
});

test('clients are added and changed, or she reads that they aren’t', async () => {
  await failNext('/v1/contacts', { method: 'POST', status: 500 });
  expect(await dispatch(createNewContactThunk(lupe))).toBe(false);
  expect(showToastError).toHaveBeenCalledTimes(1);

  let loaded = untilLoaded();
  expect(await dispatch(createNewContactThunk(lupe))).toBe(true);
  await loaded;
  const { contact_id = '' } = find('Lupe') ?? {};
  const changed = { ...lupe, contact_id, first_name: 'Guadalupe' };
  await failNext(`/v1/contacts/${contact_id}`);
  expect(await dispatch(updateContactThunk(changed))).toBe(false);
  loaded = untilLoaded();
  expect(await dispatch(updateContactThunk(changed))).toBe(true);
  await loaded;
  expect(find('Guadalupe')).toMatchObject({ contact_id, last_name: 'Mora' });
  expect([
    jest.mocked(showToastSuccess).mock.calls.length,
    jest.mocked(showToastError).mock.calls.length,
  ]).toEqual([2, 2]);
});

test('a client is there as she was saved, also when they can’t be read anew', async () => {
  await failNext('/v1/contacts/search', { status: 500, times: 2 });
  await dispatch(createNewContactThunk({ ...lupe, first_name: 'Zoe' }));
  const { contact_id = '' } = find('Zoe') ?? {};
  await dispatch(updateContactThunk({ contact_id, phone: '5511223377' }));
  expect(find('Zoe')).toMatchObject({ last_name: 'Mora', phone: '5511223377' });
});

test('a client whose answer was lost isn’t added twice', async () => {
  const loaded = untilLoaded();
  await failNext('/v1/contacts', { method: 'POST', lost: true });
  await dispatch(createNewContactThunk({ ...lupe, first_name: 'Inés', phone: '5511223344' }));
  expect(showToastSuccess).toHaveBeenCalledTimes(1);
  await loaded;
  expect(find('Inés')).toBeDefined();
});

test('a change whose answer was lost is no failure, and a new client may be there', async () => {
  const { contact_id = '' } = user().contacts[0] ?? {};
  await failNext(`/v1/contacts/${contact_id}`, { method: 'PATCH', lost: true });
  expect(await dispatch(updateContactThunk({ contact_id, first_name: 'Zoila' }))).toBe(true);
  expect(showToastError).not.toHaveBeenCalled();

  await load();
  const loaded = untilLoaded();
  await failNext('/v1/contacts', { method: 'POST', lost: true });
  await failNext('/v1/contacts/search', { drop: true, times: 4 });
  const nora = { ...lupe, first_name: 'Nora', phone: '5511223355' };
  await dispatch(createNewContactThunk(nora));
  expect(showToastError).toHaveBeenCalledWith(expect.stringMatching(/antes de repetirlo/));
  await loaded;
  // Once more, she is still one client.
  await dispatch(createNewContactThunk(nora));
  await load();
  expect(user().contacts.filter(({ first_name }) => first_name === 'Nora')).toHaveLength(1);
});

test('the first client of all can be added after a try that never arrived', async () => {
  const network = globalThis.fetch;
  const none = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    if (String(url).includes('/v1/contacts/search')) return new Response('null');
    return network(url, options);
  });
  const first = { ...lupe, first_name: 'Olga', phone: '5511223366' };
  await failNext('/v1/contacts', { method: 'POST', drop: true });
  await dispatch(createNewContactThunk(first));
  expect(showToastError).toHaveBeenCalledWith(
    expect.stringMatching(/problema al intentar agregar/),
  );
  await dispatch(createNewContactThunk(first));
  expect(showToastSuccess).toHaveBeenCalledTimes(1);
  none.mockRestore();
});

test('an address goes only when the shop has deleted it', async () => {
  const addresses = () => selectContactAddresses(getState());
  const before = addresses();
  const [{ contact_id = '', address_id = '' } = {}] = before;
  const path = `/v1/contacts/${contact_id}/address/${address_id}`;
  await failNext(path);
  await dispatch(deleteContactAddressThunk(contact_id, address_id));
  expect(addresses()).toBe(before);
  await dispatch(deleteContactAddressThunk(contact_id, address_id));
  expect(addresses()).toEqual(before.slice(1));
});
