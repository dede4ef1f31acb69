import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform } from 'react-native';
import { Provider } from 'react-redux';
import { stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { ConvertIntoSociaScreen } from '@/screens/Affiliation/ConvertIntoSocia/ConvertIntoSociaScreen';
import { AffiliationFlow } from '@/screens/Affiliation/Onboarding/AffiliationFlow';
import { OnboardingScreen } from '@/screens/Affiliation/Onboarding/OnboardingScreen';
import { RegularUserSignInScreen } from '@/screens/Affiliation/RegularUserSignIn/RegularUserSignInScreen';
import { RenewalFlow } from '@/screens/Affiliation/Renewal/RenewalFlow';
import { CreditRegistrationScreen } from '@/screens/Credit/CreditRegistration/CreditRegistrationScreen';
import { DeleteAccountScreen } from '@/screens/Profile/DeleteAccount/DeleteAccountScreen';
import { SociaStoreActivationFlowScreen } from '@/screens/WebStore/ActivationFlow/SociaStoreActivationFlowScreen';
import { failNext } from '@/services/signInForTests';
import { loginSuccess } from '@/state/login/loginSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { goBack, press, see, type } from './app';

const pages = {
  Renewal: RenewalFlow,
  Reaffiliate: OnboardingScreen,
  RegularUserSignIn: RegularUserSignInScreen,
  ConvertIntoSocia: ConvertIntoSociaScreen,
  DeleteAccount: DeleteAccountScreen,
  CreditRegistration: CreditRegistrationScreen,
  SociaStoreActivationFlow: SociaStoreActivationFlowScreen,
  Joining: () => <AffiliationFlow onClose={() => {}} />,
};

const Root = createNativeStackNavigator();
const Login = stackNavigator(
  Object.entries(pages).map(([name, component]) => ({ name, component, options: withoutHeader })),
  'Renewal',
);

const open = (name: keyof typeof pages, onLeave = () => {}) =>
  render(
    <Provider store={stateStore}>
      <NavigationContainer
        initialState={{
          routes: [{ name: 'Shop' }, { name: 'Login', state: { routes: [{ name }] } }],
        }}
        onStateChange={onLeave}
      >
        <Root.Navigator screenOptions={{ headerShown: false }}>
          <Root.Screen name="Shop" component={() => null} />
          <Root.Screen name="Login" component={Login} />
        </Root.Navigator>
      </NavigationContainer>
    </Provider>,
  );

const onAndroid = Platform.OS === 'android' ? test : test.skip;
const onIPhone = Platform.OS === 'ios' ? test : test.skip;

onAndroid('the back key takes back one step at a time', async () => {
  const onLeave = jest.fn();
  await signInForTests();
  open('Renewal', onLeave);
  await press('Continuar');
  await press('Seleccionar');
  await see('Total a pagar ahora');
  await goBack();
  await see('Selecciona uno de los paquetes para renovar tu vigencia');
  await goBack();
  await see('* Campos obligatorios');
  expect(onLeave).not.toHaveBeenCalled();
  await goBack();
  expect(onLeave).toHaveBeenCalledTimes(1);
});

onAndroid('whose membership has run out renews it, and any other customer joins', async () => {
  await signInForTests('vencida@corvessa.example', 'vencida123');
  stateStore.dispatch(loginSuccess());
  open('Reaffiliate');
  await see('Renueva tu vigencia');
  screen.unmount();
  const pathOfHers = () =>
    `/v1/api-composer/customers/${stateStore.getState().user.customerId}/affiliation`;
  await failNext(pathOfHers());
  open('Reaffiliate');
  await press('Intentar de nuevo');
  await see('Renueva tu vigencia');
  screen.unmount();

  // The shop needn't tell her: she is no member any more.
  await failNext(pathOfHers(), { status: 403, times: 2 });
  open('Reaffiliate');
  await see('Intentar de nuevo');
  const { now } = Date;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + 31_000);
  await press('Intentar de nuevo');
  await see('Renueva tu vigencia');
  clock.mockRestore();
  screen.unmount();

  await signInForTests('cliente@corvessa.example', 'cliente123');
  stateStore.dispatch(loginSuccess());
  await failNext(pathOfHers(), { status: 404 });
  open('Reaffiliate');
  await see('Conviértete en soci@');
});

onAndroid('who makes an account is not left in that of whoever is signed in', async () => {
  await signInForTests();
  stateStore.dispatch(loginSuccess());
  open('RegularUserSignIn');
  const fill = async (fields: Record<string, string>) => {
    for (const [label, text] of Object.entries(fields)) await type(`Ingresar ${label} *`, text);
  };
  const email = 'vecina@correo.example';
  await fill({ Nombre: 'Rosalba', 'Apellido paterno': 'Medina', 'Apellido materno': 'Cruz' });
  await fill({ 'Correo electrónico': email, 'Confirmación de correo electrónico': email });
  await fill({ 'Crear contraseña': 'Vecina2026!', 'Reingrese la contraseña': 'Vecina2026!' });
  await press('Casilla de verificación');
  await press('Continuar');
  await fill({ 'Código postal': '06000' });
  await press('Validar');
  const neighbourhoods = screen.getByTestId('formDropDownInputTestID');
  await waitFor(() => expect(neighbourhoods).toBeEnabled());
  fireEvent.press(neighbourhoods);
  await press('Centro');
  await fill({ Calle: 'Sauce', 'Número exterior': '12', 'Número telefónico': '5512348765' });
  await fill({ Referencia: 'Puerta azul' });
  await failNext('/v1/customers');
  await press('Crear cuenta');
  await see(/Vuelve a presionar Crear cuenta/);
  await press('Crear cuenta');
  await waitFor(() => expect(stateStore.getState().user.customerId).toBe(''));
});

/** Whether a swipe takes it away: the shop below, the flow, and the page in it. */
const canSwipe = () =>
  screen.UNSAFE_root.findAll(({ type }) => String(type) === 'RNSScreen').map(
    ({ props }) => props.gestureEnabled ?? true,
  );

onIPhone('a swipe leaves the first step only, and not what she has typed there', async () => {
  open('Joining');
  await see('Correo electrónico *');
  expect(canSwipe()).toEqual([true, true, true]);
  // Suggested by the keyboard, with a blank after it.
  await type(/correo electrónico/i, 'ana@correo.example ');
  expect(screen.getByDisplayValue('ana@correo.example')).toBeTruthy();
  expect(canSwipe()).toEqual([true, false, false]);
  screen.unmount();

  await signInForTests();
  open('Renewal');
  await press('Continuar');
  await see('Selecciona uno de los paquetes para renovar tu vigencia');
  expect(canSwipe()).toEqual([true, false, false]);
  await press('Volver');
  await see('* Campos obligatorios');
  expect(canSwipe()).toEqual([true, true, true]);
  await press('Continuar');
  // The step holds it, too, while the package is put into the bag.
  await press('Seleccionar');
  await see('Total a pagar ahora');
  expect(canSwipe()).toEqual([true, false, false]);
});

onIPhone('nor what she has begun to fill as a customer', async () => {
  open('RegularUserSignIn');
  await type(/Ingresar Correo electrónico/, 'ana@correo.example');
  expect(canSwipe()).toEqual([true, false, false]);
  screen.unmount();

  await signInForTests();
  open('ConvertIntoSocia');
  await see('Fecha de nacimiento *');
  expect(canSwipe()).toEqual([true, true, true]);
  await press(/^Día/);
  fireEvent(screen.getByTestId('datePickerTestID'), 'valueChange', {}, new Date(1990, 4, 17));
  expect(canSwipe()).toEqual([true, false, false]);
});

onIPhone('nor a name for her store, why she leaves, or what she tells to have credit', async () => {
  await signInForTests('sintienda@corvessa.example', 'sintienda123');
  open('SociaStoreActivationFlow');
  await see('Nombre *');
  expect(canSwipe()).toEqual([true, true, true]);
  await type(/Ingresar Nombre/, 'Anita');
  expect(canSwipe()).toEqual([true, false, false]);
  screen.unmount();

  open('DeleteAccount');
  await press('Otros');
  expect(canSwipe()).toEqual([true, true, true]);
  await type(/Aquí puedes describir/, 'Me mudo');
  expect(canSwipe()).toEqual([true, false, false]);
  screen.unmount();

  open('CreditRegistration');
  expect(canSwipe()).toEqual([true, true, true]);
  const endCoordinates = { screenX: 0, screenY: 500, width: 390, height: 344 };
  act(() => DeviceEventEmitter.emit('keyboardWillShow', { endCoordinates }));
  expect(canSwipe()).toEqual([true, false, false]);
});
