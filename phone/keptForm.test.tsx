import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { toAddressValues } from '@/components/AddressForm/toAddressValues';
import { AddressFormModal } from '@/components/AddressFormModal/AddressFormModal';
import { AddressSheet } from '@/components/AddressSheet/AddressSheet';
import { ContactAddressFormModal } from '@/components/ContactAddressFormModal/ContactAddressFormModal';
import { Form } from '@/components/kit/Form/Form';
import { KeptForm } from '@/components/kit/Form/KeptForm';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import type { CustomCartPaymentType } from '@/domain/clientOrders';
import { getFormAddressFromCustomerAddress } from '@/domain/deliveryAddresses';
import { emptyProductRow, type ProductRowsValues } from '@/domain/productRows';
import type { ProfileRoutes, SalesRoutes, StoreRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { AddressStep } from '@/screens/Affiliation/steps/AddressStep';
import { MultiOrderForm } from '@/screens/Profile/MultiOrder/MultiOrderForm';
import { ShippingAddressFormModal } from '@/screens/Profile/ShippingAddresses/ShippingAddressFormModal';
import { ClientModalForm } from '@/screens/Sales/MyClients/ClientModalForm';
import { ProductLocationsScreen } from '@/screens/Stores/ProductLocations/ProductLocationsScreen';
import { RejectedInStoreScreen } from '@/screens/Stores/RejectedInStore/RejectedInStoreScreen';
import { emptyOrder } from '@/screens/WebStore/NewOrder/newOrderValues';
import { SociaStoreNewOrder } from '@/screens/WebStore/NewOrder/SociaStoreNewOrder';
import { failNext, holdNext } from '@/services/signInForTests';
import { sendNewMargins } from '@/state/myMargins/myMarginsOperations';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { selectUserAddresses } from '@/state/user/userSelectors';
import { setSelectedStore } from '@/state/user/userSlice';
import { DAY_MS } from '@/utils/dates';
import { Status } from '@/utils/status';
import { getData, getRecord, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import { press } from './app';
import { showPage } from './showPage';

const listen = jest.spyOn(AppState, 'addEventListener');
const turn = (state: 'background' | 'active') =>
  act(async () => {
    for (const [, tell] of listen.mock.calls) tell(state);
  });
const kept = () => getData(STORAGE_IDENTIFIERS.UNSENT_ORDER);

const choosePayment = jest.fn();
const draw = (mayBePlaced: boolean, paymentType?: CustomCartPaymentType) => (
  <Form defaultValues={emptyOrder} onSubmit={() => {}}>
    <FormInput name="name" label="Nombre" />
    <KeptForm
      storageKey={STORAGE_IDENTIFIERS.UNSENT_ORDER}
      mayBeSent={mayBePlaced}
      choice={paymentType}
      onGiveBack={choosePayment}
    />
  </Form>
);
const show = (form: ReactElement) => {
  listen.mockClear();
  render(form);
};
const openPage = (page: ReactElement) => {
  listen.mockClear();
  showPage(page);
};
const open = async (paymentType?: CustomCartPaymentType) => {
  show(draw(false, paymentType));
  await act(async () => {});
};
const field = () => screen.getByLabelText(/Nombre/);

test('a client’s order is there again after the system has ended the app, once', async () => {
  await open();
  await turn('background');
  expect(await kept()).toBeNull();
  screen.rerender(draw(false, 'installments'));
  fireEvent.changeText(field(), 'Rosa');
  await turn('background');
  await turn('active');
  expect(await kept()).toBeNull();
  await turn('background');
  screen.unmount();

  await open();
  await waitFor(() => expect(field().props.value).toBe('Rosa'));
  expect(choosePayment).toHaveBeenCalledWith('installments');
  expect(await kept()).toBeNull();
  // It counts as entered: it is kept once more.
  await turn('background');
  expect(await kept()).toContain('Rosa');
});

test('an order that may be placed already isn’t kept to be placed again', async () => {
  await open();
  fireEvent.changeText(field(), 'Rosa');
  // She leaves the app just as she places it.
  await turn('background');
  expect(await kept()).toContain('Rosa');
  screen.rerender(draw(true));
  await waitFor(async () => expect(await kept()).toBeNull());
  await turn('background');
  expect(await kept()).toBeNull();
});

test('what she hasn’t entered is as it is by now, and after a day all of it', async () => {
  const submit = jest.fn();
  const openForm = async (phone: string) => {
    show(
      <Form defaultValues={{ name: '', phone }} onSubmit={submit}>
        <FormInput name="name" label="Nombre" textInputProps={{ returnKeyType: 'go' }} />
        <KeptForm storageKey={STORAGE_IDENTIFIERS.UNSENT_ADDRESS} />
      </Form>,
    );
    await act(async () => {});
  };
  const leave = async () => {
    await turn('background');
    screen.unmount();
  };
  await openForm('5511112222');
  fireEvent.changeText(field(), 'Rosa');
  await leave();

  await openForm('5533334444');
  await waitFor(() => expect(field().props.value).toBe('Rosa'));
  fireEvent(field(), 'submitEditing');
  await waitFor(() => expect(submit).toHaveBeenCalledWith({ name: 'Rosa', phone: '5533334444' }));
  await leave();

  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY_MS);
  await openForm('5533334444');
  now.mockRestore();
  expect(field().props.value).toBe('');
  expect(await getData(STORAGE_IDENTIFIERS.UNSENT_ADDRESS)).toBeNull();
});

const Stack = createNativeStackNavigator<
  Pick<SalesRoutes, 'SociaStoreNewOrder'> &
    Pick<ProfileRoutes, 'MultiOrder'> &
    Pick<StoreRoutes, 'ProductLocations' | 'RejectedInStore'>
>();

test('a client’s order that comes back says what it comes to, and follows her margin, without being sent', async () => {
  await signInForTests();
  stateStore.dispatch(setSelectedStore(12));
  // The last size is what she asks her client for.
  const search = ['23', '24', ''].map((size) => ({ productId: '412306', size, quantity: '1' }));
  await storeRecord(STORAGE_IDENTIFIERS.UNSENT_ORDER, { values: { search }, keptAt: Date.now() });
  showPage(<Stack.Screen name={Routes.SociaStoreNewOrder} component={SociaStoreNewOrder} />);
  await screen.findByText('Pago contado');
  const items = () => stateStore.getState().sociaStore.newOrder.cart?.cart_items;
  expect(items()?.map(({ size_label }) => size_label)).toEqual(['23', '24']);

  await act(() => stateStore.dispatch(sendNewMargins({ earnings_margin: '20' })));
  await waitFor(() => expect(items()?.map(({ price }) => price)).toEqual([899, 899]));
});

test('a client’s order that fails after she has left the app waits on the device', async () => {
  await signInForTests();
  stateStore.dispatch(setSelectedStore(12));
  const client = { name: 'Rosa', last_name: 'Ruiz', phone: '5512345678' };
  const search = [{ productId: '412306', size: '23', quantity: '1' }];
  await storeRecord(STORAGE_IDENTIFIERS.UNSENT_ORDER, {
    values: { ...client, search },
    keptAt: Date.now(),
  });
  openPage(<Stack.Screen name={Routes.SociaStoreNewOrder} component={SociaStoreNewOrder} />);
  await screen.findByText('Pago contado');
  const answer = await holdNext('/v1/custom-cart/*', { method: 'GET', status: 503 });
  await press('Registrar pedido');
  await turn('background');
  expect(await kept()).toBeNull();
  const { currentState } = AppState;
  AppState.currentState = 'background';
  await answer();
  await waitFor(async () => expect(await kept()).toContain('Rosa'));
  AppState.currentState = currentState;
  await turn('active');
  expect(await kept()).toBeNull();
});

test.each([
  {
    what: 'looks for in a store',
    page: <Stack.Screen name={Routes.ProductLocations} component={ProductLocationsScreen} />,
  },
  {
    what: 'hasn’t found there',
    page: <Stack.Screen name={Routes.RejectedInStore} component={RejectedInStoreScreen} />,
  },
])('what she $what waits while she walks through it', async ({ page }) => {
  await signInForTests();
  stateStore.dispatch(setSelectedStore(12));
  const open = async () => {
    openPage(page);
    return screen.findByLabelText(/^Ingresar? ID/);
  };
  fireEvent.changeText(await open(), '412306');
  await turn('background');
  screen.unmount();

  await open();
  await screen.findByDisplayValue('412306');
});

test('of many products on their way into the bag, those wait that haven’t got there', async () => {
  await signInForTests();
  const search = ['412306', '413342', '415303'].map((productId) => ({
    productId,
    size: productId === '415303' ? '18' : '26',
    quantity: '1',
  }));
  await storeRecord(STORAGE_IDENTIFIERS.UNSENT_PRODUCTS, {
    values: { search },
    keptAt: Date.now(),
  });
  const keptNumbers = async () => {
    const waiting = await getRecord<{ values: ProductRowsValues }>(
      STORAGE_IDENTIFIERS.UNSENT_PRODUCTS,
    );
    return waiting?.values.search.map(({ productId }) => productId);
  };
  const end = jest.fn();
  openPage(
    <Stack.Screen name={Routes.MultiOrder}>
      {() => (
        <Form defaultValues={{ search: [emptyProductRow] }} onSubmit={() => {}}>
          <MultiOrderForm debounceTime={0} onAdded={end} />
        </Form>
      )}
    </Stack.Screen>,
  );
  const areKnown = () =>
    stateStore.getState().multiOrder.sizes.filter(({ sizes }) => sizes.length > 0).length === 3;
  await waitFor(() => expect(areKnown()).toBe(true));
  const post = { method: 'POST' };
  const addFirst = await holdNext('/v1/carts/*', post);
  await failNext('/v1/carts/*', { ...post, status: 400 });
  const addLast = await holdNext('/v1/carts/*', post);
  await press('Agregar a bolsa');
  await turn('background');
  await addFirst();
  await waitFor(async () => expect(await keptNumbers()).toEqual(['413342', '415303']));
  await addLast();
  await waitFor(() => expect(screen.queryByDisplayValue('415303')).not.toBeOnTheScreen());
  expect(await keptNumbers()).toEqual(['413342']);
  await press('Agregar a bolsa');
  await waitFor(async () => expect(await keptNumbers()).toBeUndefined());
  await waitFor(() => expect(end).toHaveBeenCalled());
});

test('a new client waits for the rest of her data, until she is being saved', async () => {
  const newClient = (
    <ClientModalForm visible onClose={() => {}} onSubmit={() => new Promise(() => {})} />
  );
  const keptClient = () => getData(STORAGE_IDENTIFIERS.UNSENT_CLIENT);
  show(newClient);
  await screen.findByLabelText(/Nombre/);
  const enter = (label: RegExp, text: string) =>
    fireEvent.changeText(screen.getByLabelText(label), text);
  enter(/Nombre/, 'Ángeles');
  enter(/Apellido/, 'Ruiz');
  await turn('background');
  screen.unmount();

  show(newClient);
  await waitFor(() => expect(screen.getByLabelText(/Apellido/).props.value).toBe('Ruiz'));
  enter(/celular/, '9511234567');
  await press('Continuar');
  await act(async () => {});
  await turn('background');
  expect(await keptClient()).toBeNull();
});

test('an address that is saved late closes its own form, and not the next one', async () => {
  await signInForTests();
  const [address] = selectUserAddresses(stateStore.getState());
  if (!address) throw new Error('She has no address');
  const answers: ((isSaved: boolean) => void)[] = [];
  const onClose = jest.fn();
  const form = (isVisible: boolean) => (
    <Provider store={stateStore}>
      <AddressFormModal
        isVisible={isVisible}
        handleClose={onClose}
        title="Editar dirección"
        formButtonLabel="Guardar"
        formData={toAddressValues(getFormAddressFromCustomerAddress(address))}
        onSubmit={() => new Promise((answer) => answers.push(answer))}
      />
    </Provider>
  );
  const save = async () => {
    const asked = answers.length;
    await waitFor(() => expect(screen.getByLabelText(/Calle/).props.editable).not.toBe(false));
    await press('Guardar');
    await waitFor(() => expect(answers).toHaveLength(asked + 1));
  };
  render(form(true));
  await save();
  screen.rerender(form(false));
  await waitFor(() => expect(screen.queryByLabelText(/Calle/)).not.toBeOnTheScreen());
  screen.rerender(form(true));
  await save();
  await act(async () => answers[0]?.(true));
  expect(onClose).not.toHaveBeenCalled();
  await act(async () => answers[1]?.(true));
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a new address waits for its owner alone, and its postal code is looked up again', async () => {
  await signInForTests();
  const onClose = () => {};
  const drawForm = (form: ReactElement) => show(<Provider store={stateStore}>{form}</Provider>);
  const addressOf = (id: string) => (
    <ContactAddressFormModal
      isVisible
      setIsVisible={onClose}
      title="Añadir dirección"
      disableContactEdition
      keptFor={id}
      onSubmit={async () => false}
    />
  );
  const street = () => screen.getByLabelText(/Calle/);
  const enter = async (name: string) => {
    const zipCode = await screen.findByLabelText(/Código postal/);
    fireEvent.changeText(zipCode, '68000');
    fireEvent(zipCode, 'submitEditing');
    await waitFor(() => expect(street().props.editable).not.toBe(false));
    fireEvent.changeText(street(), name);
    await turn('background');
    screen.unmount();
  };
  const expectBack = async (name: string) => {
    await waitFor(() => expect(street().props.value).toBe(name));
    await waitFor(() => expect(street().props.editable).not.toBe(false));
    expect(screen.getByLabelText(/Estado/).props.value).toBe('Oaxaca');
    screen.unmount();
  };
  drawForm(addressOf('7'));
  await enter('Camino Real');

  drawForm(addressOf('8'));
  await screen.findByLabelText(/Calle/);
  await act(async () => {});
  expect(street().props.value).toBe('');
  screen.unmount();

  // Her own is there again wherever she goes on with it.
  drawForm(<ShippingAddressFormModal isVisible onClose={onClose} />);
  await enter('Avenida Patria');
  drawForm(<AddressSheet isVisible onClose={onClose} />);
  await expectBack('Avenida Patria');

  drawForm(addressOf('7'));
  await expectBack('Camino Real');

  // Who opens an account goes back to her name, and on again.
  const step = <AddressStep onConfirm={onClose} onBack={onClose} />;
  drawForm(step);
  await enter('Calle Negrete');
  drawForm(step);
  await expectBack('Calle Negrete');
  // She has gone back without knowing her postal code: nobody says yet that it can't be served.
  drawForm(step);
  await waitFor(() => expect(street().props.editable).not.toBe(false));
  fireEvent.changeText(screen.getByLabelText(/Código postal/), '340');
  screen.unmount();
  drawForm(step);
  await screen.findByDisplayValue('340');
  expect(stateStore.getState().addressOnboarding.zipCodeStatus).toBe(Status.IDLE);
});
