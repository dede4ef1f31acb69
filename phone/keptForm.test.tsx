import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import type { ReactElement } from 'react';
import { Alert, AppState } from 'react-native';
import { Provider } from 'react-redux';
import { toAddressValues } from '@/components/AddressForm/toAddressValues';
import { AddressFormModal } from '@/components/AddressFormModal/AddressFormModal';
import { AddressSheet } from '@/components/AddressSheet/AddressSheet';
import { ContactAddressFormModal } from '@/components/ContactAddressFormModal/ContactAddressFormModal';
import { Form } from '@/components/kit/Form/Form';
import { isAnythingKept, KeptForm } from '@/components/kit/Form/KeptForm';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import type { CustomCartPaymentType } from '@/domain/clientOrders';
import { getFormAddressFromCustomerAddress } from '@/domain/deliveryAddresses';
import type { AffiliateData } from '@/domain/onboarding';
import { emptyProductRow, type ProductRowsValues } from '@/domain/productRows';
import type {
  AuthRoutes,
  CatalogsRoutes,
  ProfileRoutes,
  SalesRoutes,
  StoreRoutes,
} from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { RegularUserPersonalDataStep } from '@/screens/Affiliation/RegularUserSignIn/RegularUserPersonalDataStep';
import { AddressStep } from '@/screens/Affiliation/steps/AddressStep';
import { ContactInformationStep } from '@/screens/Affiliation/steps/ContactInformationStep';
import { PersonalDataStep } from '@/screens/Affiliation/steps/PersonalDataStep';
import { PhoneVerificationStep } from '@/screens/Affiliation/steps/PhoneVerificationStep';
import { ShareCatalogScreen } from '@/screens/Catalogs/ShareCatalog/ShareCatalogScreen';
import { MultiOrderForm } from '@/screens/Profile/MultiOrder/MultiOrderForm';
import { ShippingAddressFormModal } from '@/screens/Profile/ShippingAddresses/ShippingAddressFormModal';
import { ClientModalForm } from '@/screens/Sales/MyClients/ClientModalForm';
import { ProductLocationsScreen } from '@/screens/Stores/ProductLocations/ProductLocationsScreen';
import { RejectedInStoreScreen } from '@/screens/Stores/RejectedInStore/RejectedInStoreScreen';
import { SociaStoreActivationFlowScreen } from '@/screens/WebStore/ActivationFlow/SociaStoreActivationFlowScreen';
import { EditInformation } from '@/screens/WebStore/EditInformation/EditInformation';
import { emptyOrder } from '@/screens/WebStore/NewOrder/newOrderValues';
import { SociaStoreNewOrder } from '@/screens/WebStore/NewOrder/SociaStoreNewOrder';
import { getUserStoreById, updateSociaStore } from '@/services/customerService';
import { getEarningsMargins, updateEarningsMargin } from '@/services/productService';
import { failNext, holdNext } from '@/services/signInForTests';
import { addressResetState } from '@/state/addressOnboarding/addressOnboardingSlice';
import { resetLocalEarningsMargin, sendNewMargins } from '@/state/myMargins/myMarginsOperations';
import { selectLocalEarningsMargin } from '@/state/myMargins/myMarginsSelectors';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { selectUserAddresses } from '@/state/user/userSelectors';
import { setSelectedStore } from '@/state/user/userSlice';
import { DAY_MS } from '@/utils/dates';
import { Status } from '@/utils/status';
import {
  deleteAllData,
  getData,
  getRecord,
  STORAGE_IDENTIFIERS,
  storeRecord,
} from '@/utils/storage';
import { type AccountForm, forgetAccount, keyOfAccount } from '@/utils/unsentAccount';
import { isAnythingHeld } from '@/utils/useHeldPage';
import { press, see, type } from './app';
import { showPage } from './showPage';

const listen = jest.spyOn(AppState, 'addEventListener');
const turn = (state: 'background' | 'active') =>
  act(async () => {
    for (const [, tell] of listen.mock.calls) tell(state);
  });
const kept = () => getData(STORAGE_IDENTIFIERS.UNSENT_ORDER);
const keptAccount = (form: AccountForm) => getData(keyOfAccount(form));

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
  Pick<SalesRoutes, 'SociaStoreNewOrder' | 'SociaStoreActivationFlow' | 'EditInformation'> &
    Pick<ProfileRoutes, 'MultiOrder'> &
    Pick<StoreRoutes, 'ProductLocations' | 'RejectedInStore'> &
    Pick<AuthRoutes, 'RegularUserSignIn' | 'Onboarding'> &
    Pick<CatalogsRoutes, 'ShareCatalog'>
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
  await waitFor(() => expect(screen.queryByDisplayValue('415303')).toBeNull());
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
  await waitFor(() => expect(screen.queryByLabelText(/Calle/)).toBeNull());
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

  // Who opens an account may have to find her postal code elsewhere.
  const step = <AddressStep onConfirm={onClose} onBack={onClose} />;
  drawForm(step);
  await enter('Calle Negrete');
  stateStore.dispatch(addressResetState());
  drawForm(step);
  await expectBack('Calle Negrete');
  // She has gone back to her name, where the app ended.
  stateStore.dispatch(addressResetState());
  drawForm(step);
  await expectBack('Calle Negrete');
  // Her account is open, and she comes back to correct it.
  forgetAccount();
  drawForm(step);
  await expectBack('Calle Negrete');
  // She has gone back without knowing her postal code: nobody says yet that it can't be served.
  drawForm(step);
  await waitFor(() => expect(street().props.editable).not.toBe(false));
  fireEvent.changeText(screen.getByLabelText(/Código postal/), '340');
  screen.unmount();
  drawForm(step);
  await waitFor(async () => expect(await keptAccount('Address')).toBeNull());
  expect(screen.getByDisplayValue('340')).toBeTruthy();
  expect(stateStore.getState().addressOnboarding.zipCodeStatus).toBe(Status.IDLE);
});

test('who was opening an account is asked only for her password again', async () => {
  const goOn = jest.fn();
  const open = (data: AffiliateData = {}) =>
    openPage(
      <Stack.Screen name={Routes.RegularUserSignIn}>
        {() => (
          <RegularUserPersonalDataStep
            affiliateFormData={data}
            setAffiliateFormData={() => {}}
            onContinue={goOn}
          />
        )}
      </Stack.Screen>,
    );
  const email = 'esteban@correo.example';
  open();
  await type(/Ingresar Nombre/, 'Esteban');
  await type(/Apellido paterno/, 'Ruiz');
  await type(/Apellido materno/, 'Soto');
  await type(/Ingresar Correo/, email);
  await type(/Ingresar Confirmación/, email);
  await type(/Crear contraseña/, 'Durango1979');
  await type(/Reingrese/, 'Durango1979');
  fireEvent.press(screen.getByTestId('checkBoxID'));
  await press('Continuar');
  await waitFor(() => expect(goOn).toHaveBeenCalledWith(1));
  // The system ends the app in the next step.
  screen.unmount();
  expect(await keptAccount('Customer')).not.toContain('Durango1979');

  open();
  await screen.findByDisplayValue('Esteban');
  expect(screen.getAllByDisplayValue(email)).toHaveLength(2);
  expect(screen.getByLabelText(/Crear contraseña/).props.value).toBeFalsy();
  expect(screen.getByTestId('checkBoxID')).not.toBeChecked();
  screen.unmount();

  // Back from the next step, she corrects her address, and looks it up.
  const corrected = 'esteban.ruiz@correo.example';
  open({ first_name: 'Esteban', email });
  await type(/Ingresar Correo/, corrected);
  await turn('background');
  expect(await keptAccount('Customer')).toContain(corrected);
  screen.unmount();
  open();
  await screen.findByDisplayValue('Esteban');
  expect(screen.getByDisplayValue(corrected)).toBeTruthy();
});

test('who becomes a member has her number still there when she comes back with its code', async () => {
  const goOn = jest.fn();
  const openStep = (step: ReactElement) =>
    openPage(<Stack.Screen name={Routes.Onboarding}>{() => step}</Stack.Screen>);
  const open = () =>
    openStep(
      <ContactInformationStep
        affiliateFormData={{}}
        setAffiliateFormData={() => {}}
        onContinue={goOn}
      />,
    );
  open();
  await type(/Ingresar Correo/, 'lucia@correo.example');
  await type(/Ingresar Número de celular/, '6181112233');
  const know = await holdNext('/v1/customers/email*');
  await press('Continuar');
  await turn('background');
  expect(await keptAccount('Contact')).toContain('6181112233');
  await know();
  await waitFor(() => expect(goOn).toHaveBeenCalled());
  screen.unmount();

  open();
  await screen.findByDisplayValue('6181112233');
  expect(screen.getByDisplayValue('lucia@correo.example')).toBeTruthy();
  screen.unmount();

  // It was mistyped, and no code came.
  const change = jest.fn();
  openStep(
    <PhoneVerificationStep
      affiliateForm={{ email: 'lucia@correo.example', mobile_telephone: '6181112233' }}
      setAffiliateFormData={change}
      onVerified={() => {}}
      onContinue={goOn}
      sendOtp={false}
    />,
  );
  await press('Mi número');
  await type(/Ingresar Número de celular/, '6181112234');
  await press('Continuar');
  await waitFor(() => expect(change).toHaveBeenCalled());
  screen.unmount();

  open();
  await screen.findByDisplayValue('6181112234');
  screen.unmount();

  // Back from her address, she has changed nothing.
  const openPerson = (data: AffiliateData) =>
    openStep(
      <PersonalDataStep
        affiliateFormData={data}
        setAffiliateFormData={() => {}}
        onContinue={goOn}
      />,
    );
  openPerson({ first_name: 'Lucía' });
  await screen.findByDisplayValue('Lucía');
  await turn('background');
  expect(await keptAccount('Person')).toContain('Lucía');
  screen.unmount();
  openPerson({});
  await screen.findByDisplayValue('Lucía');
});

/** She has chosen a picture, and takes a better one. The system ends the app behind the camera, which answers nobody. */
const endBehindCamera = async (change: string) => {
  const picture = { uri: 'file:///rosa.jpg', width: 900, height: 1200 };
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [picture] });
  jest.mocked(launchCameraAsync).mockReturnValue(new Promise(() => {}));
  await press('Seleccionar desde galería');
  await press('Usar foto');
  await press(change);
  await press('Tomar una foto');
  await waitFor(() => expect(launchCameraAsync).toHaveBeenCalled());
  await turn('background');
  screen.unmount();
  stateStore.dispatch(resetLocalEarningsMargin());
};
const editedMargin = () => selectLocalEarningsMargin(stateStore.getState()).earnings_margin;

test('the store that she was opening is still there after its picture has ended the app', async () => {
  await signInForTests('sintienda@corvessa.example', 'sintienda123');
  const steps = (
    <Stack.Screen
      name={Routes.SociaStoreActivationFlow}
      component={SociaStoreActivationFlowScreen}
    />
  );
  openPage(steps);
  await type(/Ingresar Nombre/, 'Clau');
  fireEvent.press(screen.getByTestId('checkBoxID'));
  await press('Continuar');
  await press('+60%');
  await press('Continuar');
  await type(/Nombre de la tienda/, 'ClauModa');
  await type(/Mensaje de bienvenida/, 'Hola, vecinas');
  await press('Seleccione');
  await endBehindCamera('Cambiar');

  openPage(steps);
  await waitFor(() => expect(screen.getByTestId('checkBoxID')).toBeChecked());
  expect(screen.getByDisplayValue('Clau')).toBeTruthy();
  await press('Continuar');
  await press('Continuar');
  await see('Foto cargada correctamente');
  expect(screen.getByDisplayValue('ClauModa')).toBeTruthy();
  expect(screen.getByDisplayValue('Hola, vecinas')).toBeTruthy();
  expect(editedMargin()).toBe('60');
  screen.unmount();

  // She has left the steps: they begin anew.
  openPage(steps);
  await see('Nombre *');
  await act(async () => {});
  expect(screen.getByTestId('checkBoxID')).not.toBeChecked();

  // Margins that she hasn't touched in them are those that she has saved since.
  await type(/Ingresar Nombre/, 'Inés');
  await turn('background');
  screen.unmount();
  await updateEarningsMargin(stateStore.getState().user.customerId, { earnings_margin: 70 });
  openPage(steps);
  await screen.findByDisplayValue('Inés');
  await waitFor(() => expect(editedMargin()).toBe(70));
});

test('so is what she was changing in a store that is open, and can be saved', async () => {
  await deleteAllData();
  await signInForTests();
  const { customerId } = stateStore.getState().user;
  const navigation = { goBack: jest.fn() };
  const editor = (
    <Stack.Screen name={Routes.EditInformation}>
      {() => <EditInformation navigation={navigation} />}
    </Stack.Screen>
  );
  openPage(editor);
  await see('Cambiar foto');
  await turn('background');
  expect(await isAnythingKept()).toBe(false);
  await press('+80%');
  await press('Cambiar foto');
  await endBehindCamera('Cambiar foto');
  expect(await isAnythingKept()).toBe(true);
  const before = await getUserStoreById(customerId);
  const fromOtherPhone = { phone: '5533334444', display_inventory_favorite_store: false };
  await updateSociaStore(fromOtherPhone, before?.store_id ?? '');

  openPage(editor);
  await waitFor(() => expect(editedMargin()).toBe('80'));
  await press('Guardar');
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalled());
  const after = await getUserStoreById(customerId);
  expect(after).toMatchObject(fromOtherPhone);
  expect(after?.photo).not.toBe(before?.photo);
  expect(await getEarningsMargins(customerId)).toMatchObject({ earnings_margin: '80' });
});

const openCatalog = async () => {
  openPage(
    <Stack.Screen
      name={Routes.ShareCatalog}
      component={ShareCatalogScreen}
      initialParams={{
        catalog: { product_id: 880101, name: 'Moda', number_of_pages: 1, download_url: '' },
      }}
    />,
  );
  await press('Continuar');
};

test('how she greets the readers of a catalog outlasts a look at her prices, and the app', async () => {
  await signInForTests();
  const expectGreeting = async () => {
    await see('Tipo de ganancia');
    await press('Continuar');
    await screen.findByDisplayValue('Hola, vecinas');
    expect(screen.getByRole('checkbox', { name: 'Teléfono celular' })).not.toBeChecked();
  };
  await openCatalog();
  await see('Tipo de ganancia');
  await press('Continuar');
  await press('Teléfono celular');
  expect(isAnythingHeld()).toBe(true);
  await press('Teléfono celular');
  expect(isAnythingHeld()).toBe(false);
  await type(/Mensaje de bienvenida/, 'Hola, vecinas');
  await press('Teléfono celular');
  await press('Volver');
  await expectGreeting();

  const ask = jest.spyOn(Alert, 'alert').mockImplementation();
  await press('Cerrar');
  expect(ask.mock.calls[0]?.[0]).toBe('¿Quieres salir de aquí?');
  await turn('background');
  screen.unmount();
  await openCatalog();
  await expectGreeting();
});

test('the prices that she has chosen for a catalog aren’t lost unasked', async () => {
  await signInForTests();
  await openCatalog();
  await see('+60%');
  expect(isAnythingHeld()).toBe(false);
  await press('+60%');
  await press('Continuar');
  expect(isAnythingHeld()).toBe(true);
});
