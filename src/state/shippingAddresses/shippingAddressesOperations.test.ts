import { type AddressRequest, createAddressRequest } from '@/domain/addresses';
import { getAddressFieldsValidation } from '@/domain/deliveryAddresses';
import { validateZipCode } from '@/services/affiliationService';
import { addContactAddress } from '@/services/contactsService';
import { failNext, readProfile, sendTwice } from '@/services/signInForTests';
import {
  addNewUserAddressCheckout,
  editUserAddressCheckout,
} from '@/state/checkout/checkoutAddressOperations';
import { getEstimatesForAddresses } from '@/state/checkout/checkoutStoresOperations';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import { stateStore } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { readStoredUser, signInForTests } from '@/state/user/signInForTests';
import { toastBoard } from '@/utils/toastBoard';
import { addNewContactAddressThunk, editContactAddressThunk } from './contactAddressOperations';
import {
  addNewUserAddress,
  deleteUserAddress,
  editUserAddress,
  getPostalCodeDataForShippingAddresses,
} from './shippingAddressesOperations';

const { dispatch, getState } = stateStore;
const ADDRESSES = '/v1/customers/100001/addresses';
const progress = () => getState().shippingAddresses;
const addresses = () => getState().user.customerData.addresses ?? [];
const postcodes = () => addresses().map(({ postcode }) => postcode);
const toast = jest.spyOn(toastBoard, 'show');
const toasts = () => toast.mock.calls.map(([{ text1 }]) => text1);

const requestFor = async (zip_code: string, isDefault = false): Promise<AddressRequest> => {
  const address = await validateZipCode(zip_code);
  const form = {
    ...{ zip_code, city: address.city?.name ?? '', colony: address.colonies?.[0]?.name ?? '' },
    ...{ municipality: '', state: '' },
    ...{ street: 'Corregidora', external_number: '95', mobile_telephone: '4421234567' },
    setDefaultAddress: isDefault,
  };
  return createAddressRequest(form, { address });
};

beforeEach(async () => {
  await signInForTests();
  toast.mockClear();
});

test('an address in Querétaro is saved, remembered, and can be delivered to', async () => {
  await dispatch(addNewUserAddressCheckout(await requestFor('76000')));
  const saved = addresses()[3];
  if (!saved) throw new Error('The address is missing');
  await dispatch(getEstimatesForAddresses(['76000']));
  const estimate = getState().checkoutStores.estimates['76000'];
  const checks = getAddressFieldsValidation(0, saved, false, [], [estimate]);
  expect(Object.values(checks).every(({ valid }) => valid)).toBe(true);
  expect(saved.telephone).toBe('524421234567');
  expect(readStoredUser().customerData.addresses).toHaveLength(4);
  expect([getState().address.status, toasts()]).toEqual(['success', []]);

  await dispatch(editUserAddressCheckout(await requestFor('20000'), saved.id));
  expect(postcodes()[3]).toBe('20000');
  expect(toasts()).toEqual(['¡Se modificó la dirección correctamente!']);
});

test('a refused save or deletion is a failure', async () => {
  const request = await requestFor('76000');
  await failNext(ADDRESSES);
  await dispatch(addNewUserAddress(request));
  expect(progress().addressStatus).toBe('failed');
  const [{ id }] = (await readProfile()).addresses;
  await failNext(`${ADDRESSES}/${id}`, { status: 500, times: 2 });
  await dispatch(editUserAddressCheckout(request, id));
  expect(getState().address).toMatchObject({ status: 'failed', error: 'Failure saving address' });
  await dispatch(deleteUserAddress(id));
  expect(progress().deleteAddressStatus).toBe('failed');
  expect(toasts()).toEqual([
    'No se pudo agregar una nueva dirección',
    'No se pudo agregar o editar la dirección',
    'No se pudo eliminar la dirección',
  ]);
  expect(postcodes()).toEqual(['06000', '44100', '37000']);
});

test('an address is saved even if nobody knows how long a delivery takes', async () => {
  const request = await requestFor('76000', true);
  await failNext('/v1/estimates', { drop: true, times: 5 });
  await dispatch(addNewUserAddress(request));
  expect([progress().addressStatus, postcodes()[3], toasts()]).toEqual(['success', '76000', []]);
});

test('an address is there once it is saved, also when the first look at it gets lost', async () => {
  const request = await requestFor('76000');
  await failNext('/v1/customers/me', { drop: true });
  await dispatch(addNewUserAddress(request));
  expect([postcodes()[3], toasts()]).toEqual(['76000', []]);
});

test('whoever has moved finds her open bag going to the new default address', async () => {
  const [{ id: old }, { id: next }] = (await readProfile()).addresses;
  const edit = async (id: number) => {
    dispatch(choseInCheckout({ ownAddressId: next }));
    await dispatch(editUserAddress(await requestFor('76000', true), id));
    return getState().checkoutChoices.ownAddressId;
  };
  expect([await edit(old), await edit(next)]).toEqual([next, undefined]);
});

test('the addresses are loaded anew, and stay when that fails', async () => {
  await dispatch(deleteUserAddress(addresses()[0]?.id ?? ''));
  expect(postcodes()).toEqual(['44100', '37000']);
  await failNext('/v1/customers/me', { drop: true });
  await dispatch(getPostalCodeDataForShippingAddresses());
  expect(toasts()).toEqual([]);
  await failNext('/v1/customers/me', { status: 500, times: 2 });
  await dispatch(getPostalCodeDataForShippingAddresses());
  expect([progress().status, postcodes()]).toEqual(['failed', ['44100', '37000']]);
  expect(toasts()).toEqual(['No se pudo obtener todas las direcciones']);
});

describe('a change of her addresses whose answer is lost', () => {
  const changes = [
    ['adding', ADDRESSES, async () => addNewUserAddress(await requestFor('76000')), 4],
    ['changing', '/*', async () => editUserAddress(await requestFor('76000'), firstId()), 3],
    ['deleting', '/*', async () => deleteUserAddress(firstId()), 2],
  ] as const;
  const firstId = () => addresses()[0]?.id ?? '';
  const pathOf = (path: string) => (path === '/*' ? `${ADDRESSES}/*` : path);

  test.each(changes)('%s is found out, and not told as a failure', async (_, path, make, count) => {
    const operation = await make();
    await failNext(pathOf(path), { lost: true });
    expect((await dispatch(operation)).how).toBe('done');
    expect([addresses().length, toasts()]).toEqual([count, []]);
  });

  test('a new one that may be there is looked for before it is sent again', async () => {
    const request = await requestFor('76000');
    await failNext(ADDRESSES, { lost: true });
    await failNext('/v1/customers/me', { drop: true, times: 2 });
    expect((await dispatch(addNewUserAddress(request))).how).toBe('unknown');
    expect(toasts()).toEqual([expect.stringMatching(/antes de repetirlo/)]);
    expect((await dispatch(addNewUserAddress(request))).how).toBe('done');
    expect(postcodes()).toEqual(['06000', '44100', '37000', '76000']);
  });
});

test.each([false, true])(
  'sent twice by the network, it is there once; default: %s',
  async (isDefault) => {
    const request = await requestFor('76000', isDefault);
    const stop = sendTwice('/addresses');
    await dispatch(addNewUserAddress(request));
    stop();
    expect(postcodes()).toEqual(['06000', '44100', '37000', '76000']);
    expect(addresses()[3]?.default_shipping).toBe(isDefault);
  },
);

test('the same address once more takes nothing from the one that is the default', async () => {
  await dispatch(addNewUserAddress(await requestFor('76000', true)));
  const id = addresses()[3]?.id;
  await dispatch(addNewUserAddress(await requestFor('76000')));
  expect(addresses().find(({ default_shipping }) => default_shipping)?.id).toBe(id);
});

test('an older reload that ends last takes no saved address away', async () => {
  await failNext('/v1/customers/me', { delay: 300 });
  const older = dispatch(getPostalCodeDataForShippingAddresses());
  await dispatch(addNewUserAddress(await requestFor('76000')));
  await older;
  expect(postcodes()).toHaveLength(4);
});

describe('an address of a client', () => {
  const address = {
    ...{ street: 'Corregidora', external_number: '95', internal_number: '', colony: 'Centro' },
    ...{ municipality: 'Querétaro', state: 'Querétaro', city: 'Santiago de Querétaro' },
    ...{ postcode: '76000', reference: 'Portón azul' },
  };
  const person = { first_name: 'Inés', last_name: 'Rojas', phone: '4421234567' };
  const add = (
    client: Parameters<typeof addNewContactAddressThunk>[0]['client'] = person,
    place = address,
  ) => dispatch(addNewContactAddressThunk({ address: place, client }));
  const clients = (name = 'Inés') =>
    getState().user.contacts.filter(({ first_name }) => first_name === name);

  test('goes also to a client whose addresses are null', async () => {
    const network = globalThis.fetch;
    const answers = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
      const answer = await network(url, options);
      if (!/contacts\/.*member_id/.test(String(url)) || String(url).includes('search'))
        return answer;
      const client = await answer.json();
      return Response.json({
        ...client,
        addresses: client.addresses?.length ? client.addresses : null,
      });
    });
    await add({ ...person, first_name: 'Alma' });
    answers.mockRestore();
    expect(clients('Alma')[0]?.addresses).toHaveLength(1);
  });

  test('goes to a new client or to a known one, and can be changed with her name', async () => {
    // Whoever waits for it sees it all the same.
    await failNext('/v1/contacts/search', { drop: true, times: 2 });
    await add();
    const [{ contact_id } = { contact_id: '' }] = clients();
    await add({ contact_id });
    expect(clients()[0]?.addresses).toHaveLength(1);
    await add({ contact_id }, { ...address, street: 'Juárez' });
    const [, second] = clients()[0]?.addresses ?? [];
    if (!second) throw new Error('The address is missing');
    await dispatch(
      editContactAddressThunk({
        address: { ...address, street: 'Zaragoza' },
        addressId: second.address_id,
        client: { contact_id, last_name: 'Rojas Luna' },
      }),
    );
    expect(clients()).toMatchObject([
      { last_name: 'Rojas Luna', addresses: [{ street: 'Corregidora' }, { street: 'Zaragoza' }] },
    ]);
    expect(toasts()).toEqual([
      '¡Se agregó la dirección al contacto!',
      '¡Se agregó la dirección al contacto!',
      '¡Se agregó la dirección al contacto!',
      '¡Se modificó la dirección del contacto!',
    ]);
  });

  test.each([
    ['telephone', 'Chelo'],
    ['surname', 'Tía Mary'],
  ])('is taken for somebody without a %s', async (_, name) => {
    await dispatch(getContactsThunk());
    const [client] = clients(name);
    const before = client?.addresses?.length ?? 0;
    expect((await add({ contact_id: client?.contact_id ?? '' })).how).toBe('done');
    expect(clients(name)[0]?.addresses).toHaveLength(before + 1);
  });

  test('whose answer is lost is there once, also when it is sent twice', async () => {
    const stop = sendTwice('/address');
    await failNext('/v1/contacts/*', { method: 'POST', lost: true, times: 2 });
    expect((await add()).how).toBe('done');
    expect(clients()).toMatchObject([{ addresses: [{ street: 'Corregidora' }] }]);
    stop();
    // Another one may have her name and her telephone.
    await add(person, { ...address, street: 'Zaragoza' });
    expect(clients()).toMatchObject([{}, { addresses: [{ street: 'Zaragoza' }] }]);
  });

  test('that a client had twice before stays, whatever becomes of another try', async () => {
    await add();
    const [{ contact_id } = { contact_id: '' }] = clients();
    await addContactAddress(contact_id, address);
    await failNext(`/v1/contacts/${contact_id}`, { drop: true, times: 2 });
    await add({ contact_id });
    await dispatch(getContactsThunk());
    expect(clients()[0]?.addresses).toHaveLength(2);
  });

  test.each([
    ['a new client', '/contacts', 'failed'],
    ['the address', '/address', 'unknown'],
  ])('is there once when the network ends after %s was sent', async (_, end, how) => {
    const network = globalThis.fetch;
    let hasEnded = false;
    const ending = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
      const answer = hasEnded ? undefined : await network(url, options);
      hasEnded ||= options?.method === 'POST' && String(url).endsWith(end);
      if (!answer || hasEnded) throw new Error('No network');
      return answer;
    });
    const outcome = await add();
    ending.mockRestore();
    expect(outcome.how).toBe(how);
    expect((await add()).how).toBe('done');
    expect(clients()).toMatchObject([{ addresses: [{ street: 'Corregidora' }] }]);
  });

  test.each([
    ['/v1/contacts', 'No se pudo agregar el contacto'],
    ['/v1/contacts/*', 'No se pudo agregar una nueva dirección al contacto'],
  ])('is not saved when %s refuses', async (path, message) => {
    await failNext(path, { method: 'POST', status: 500 });
    await add();
    expect([progress().contactAddressStatus, toasts()]).toEqual(['failed', [message]]);
    await add();
    expect(clients()).toMatchObject([{ addresses: [{ street: 'Corregidora' }] }]);
  });
});
