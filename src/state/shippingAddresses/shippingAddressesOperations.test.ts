import { type AddressRequest, createAddressRequest } from '@/domain/addresses';
import { getAddressFieldsValidation } from '@/domain/deliveryAddresses';
import { validateZipCode } from '@/services/affiliationService';
import { failNext, readProfile } from '@/services/signInForTests';
import {
  addNewUserAddressCheckout,
  editUserAddressCheckout,
} from '@/state/checkoutStores/checkoutAddressOperations';
import { getEstimatesForAddresses } from '@/state/checkoutStores/checkoutStoresOperations';
import { stateStore } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { readStoredUser, signInForTests } from '@/state/user/signInForTests';
import { toastBoard } from '@/utils/toastBoard';
import {
  addNewContactAddressThunk,
  type ContactAddressForm,
  editContactAddressThunk,
} from './contactAddressOperations';
import {
  addNewUserAddress,
  deleteUserAddress,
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
    ...{ zip_code, city: address.city?.name ?? '', colony: address.colonies[0]?.name ?? '' },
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
  const adding = dispatch(addNewUserAddressCheckout(await requestFor('76000')));
  // The checkout asks for the estimates at once, when the new address isn't there yet.
  await Promise.all([adding, dispatch(getEstimatesForAddresses())]);
  const saved = addresses()[3];
  if (!saved) throw new Error('The address is missing');
  const { addressesEstimates, zipCodeData } = getState().checkoutStores;
  const checks = getAddressFieldsValidation(3, saved, false, [], addressesEstimates);
  expect(Object.values(checks).every(({ valid }) => valid)).toBe(true);
  expect(zipCodeData[3]).toMatchObject({ postcode: '76000', state: { name: 'Querétaro' } });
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

test('the addresses are loaded anew, and stay when that fails', async () => {
  await dispatch(deleteUserAddress(addresses()[0]?.id ?? ''));
  expect(postcodes()).toEqual(['44100', '37000']);
  await failNext('/v1/customers/me');
  await dispatch(getPostalCodeDataForShippingAddresses());
  expect([progress().status, postcodes()]).toEqual(['failed', ['44100', '37000']]);
  expect(toasts()).toEqual(['No se pudo obtener todas las direcciones']);
});

describe('an address of a client', () => {
  const place = {
    ...{ street: 'Corregidora', external_number: '95', internal_number: '', colony: 'Centro' },
    ...{ municipality: 'Querétaro', state: 'Querétaro', city: 'Santiago de Querétaro' },
    reference: 'Portón azul',
  };
  const form: ContactAddressForm = {
    ...{ firstname: 'Inés', lastname: 'Rojas', mobile_telephone: '4421234567', zip_code: '76000' },
    ...place,
  };
  const data = { first_name: 'Inés', last_name: 'Rojas', phone: '4421234567', member_id: '100001' };
  const add = (contactId?: number | string) =>
    dispatch(
      addNewContactAddressThunk({
        ...{ address: form, customerId: '100001', contactData: data, contactId },
      }),
    );
  const clients = async () => {
    await dispatch(getContactsThunk());
    return getState().user.contacts.filter(({ first_name }) => first_name === 'Inés');
  };

  test('goes to a new client or to a known one, and can be changed with her name', async () => {
    await add();
    const [ines] = await clients();
    if (!ines) throw new Error('The client is missing');
    await add(ines.contact_id);
    const [, second] = (await clients())[0]?.addresses ?? [];
    if (!second) throw new Error('The address is missing');
    await dispatch(
      editContactAddressThunk({
        ...{ contactId: ines.contact_id, addressId: second.address_id },
        address: { ...place, street: 'Zaragoza', postcode: '76000' },
        shouldUpdateContact: true,
        contactData: { ...data, last_name: 'Rojas Luna', contact_id: ines.contact_id },
      }),
    );
    expect(await clients()).toMatchObject([
      { last_name: 'Rojas Luna', addresses: [{ street: 'Corregidora' }, { street: 'Zaragoza' }] },
    ]);
    expect(toasts()).toEqual([
      '¡Se agregó la dirección al contacto!',
      '¡Se agregó la dirección al contacto!',
      '¡Se modificó la dirección del contacto!',
    ]);
  });

  test.each([
    ['/v1/contacts', 'No se pudo agregar el contacto'],
    ['/v1/contacts/*', 'No se pudo agregar una nueva dirección al contacto'],
  ])('is not saved when %s refuses', async (path, message) => {
    await failNext(path, { method: 'POST', status: 500 });
    await add();
    expect([progress().contactAddressStatus, toasts()]).toEqual(['failed', [message]]);
    await add();
    expect(await clients()).toMatchObject([{ addresses: [{ street: 'Corregidora' }] }]);
  });
});
