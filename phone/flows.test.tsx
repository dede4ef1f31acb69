import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Alert, DeviceEventEmitter, Platform, Text } from 'react-native';
import { Provider } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Form } from '@/components/kit/Form/Form';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { OTPComponent } from '@/components/OTPComponent/OTPComponent';
import { UpdateEmailModal } from '@/components/UpdateEmailModal/UpdateEmailModal';
import { UpdatePhoneNumberModal } from '@/components/UpdatePhoneNumberModal/UpdatePhoneNumberModal';
import { followAppLink } from '@/navigation/deepLinks';
import { oneOfEach } from '@/navigation/oneOfEach';
import { stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { navigationRef, renewShop, resetToLogin } from '@/routes/navigationRef';
import { openFlow } from '@/routes/places';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { PasswordCreation } from '@/screens/Auth/AccountActivation/PasswordCreation';
import { useReturn } from '@/screens/Auth/SignInStep/useReturn';
import { setApplyCartToUserStatus } from '@/state/cart/cartSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { Status } from '@/utils/status';
import {
  isAnythingHeld,
  isHeldAboveShop,
  isSheetHeld,
  leavePage,
  useHeldPage,
} from '@/utils/useHeldPage';
import { press, see, type } from './app';
import { showPage } from './showPage';

const Stack = createNativeStackNavigator();

let signIn = (_asker?: 'CartList') => {};
let fillIn = (_isFilled: boolean) => {};
let goToStep = (_step: number) => {};
const returnToMethods = jest.fn();

const SignIn = stackNavigator(
  [
    {
      name: 'Login',
      component: ({ navigation }: FlowScreenProps<AuthRoutes, 'Login'>) => {
        const [entry, setEntry] = useState<{ asker?: 'CartList' }>();
        const [isFilled, setFilled] = useState(false);
        useReturn(entry !== undefined, entry?.asker, navigation);
        const [step, setStep] = useState(0);
        useHeldPage(step > 0, () => setStep(step - 1));
        useHeldPage(isFilled);
        goToStep = setStep;
        signIn = (asker) => setEntry({ asker });
        fillIn = setFilled;
        return null;
      },
      options: withoutHeader,
    },
    { name: 'ForgotPass', component: () => null, options: withoutHeader },
    {
      name: 'AccountActivation',
      component: () => <OTPComponent type="phone" onReturn={returnToMethods} onSubmit={() => {}} />,
      options: withoutHeader,
    },
  ],
  'Login',
);

const open = (flows: string[]) => {
  const names = ['BottomTabNavigator', ...flows];
  render(
    <Provider store={stateStore}>
      <NavigationContainer
        ref={navigationRef}
        initialState={{ routes: names.map((name) => ({ name })) }}
      >
        <Stack.Navigator UNSTABLE_router={oneOfEach} screenOptions={{ headerShown: false }}>
          {names.map((name) => (
            <Stack.Screen key={name} name={name}>
              {() => (name === 'Login' ? <SignIn /> : <Text>{name}</Text>)}
            </Stack.Screen>
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
};

const read = () => navigationRef.current?.getRootState()?.routes ?? [];

test('whoever leaves takes her profile along, and the bag keeps its place', () => {
  open(['CheckoutFlow', 'Profile', 'Login']);
  const [shop, bag, , login] = read();
  act(renewShop);
  expect(read().map(({ key }) => key)).toEqual([expect.anything(), bag?.key, login?.key]);
  expect(read()[0]?.key).not.toBe(shop?.key);
});

test('once she has signed in, the sign-in closes, and not what she has opened over it meanwhile', () => {
  open(['Login', 'Tutorials']);
  act(() => signIn());
  expect(read().map(({ name }) => name)).toEqual(['BottomTabNavigator', 'Tutorials']);
});

test('a sign-in that lay below her bag closes, too, and never leads to the checkout again', () => {
  stateStore.dispatch(setApplyCartToUserStatus(Status.SUCCESS));
  open(['Login', 'CheckoutFlow']);
  // The bag asks her to sign in, and the page for it is there.
  act(() => navigationRef.current?.goBack());
  act(() => signIn('CartList'));
  expect(read().map(({ name }) => name)).toEqual(['BottomTabNavigator', 'CheckoutFlow']);
});

test('whom a message brings back after her session has ended signs in first, and finds it then', () => {
  const follow = (link: string) => {
    act(() => void followAppLink(link));
    return read().map(({ name }) => name);
  };
  open(['CheckoutFlow', 'Login']);
  act(resetToLogin);
  const login = read().at(-1)?.key;
  expect(follow('lp/tenis')).toEqual(['BottomTabNavigator', 'Login']);
  expect(follow('cart')).toEqual(['BottomTabNavigator', 'CheckoutFlow', 'Login']);
  expect(read().at(-1)?.key).toBe(login);

  // Whoever leaves the way to a new password for it sees it at once.
  act(resetToLogin);
  act(() => navigationRef.current?.dispatch(StackActions.push('ForgotPass')));
  expect(follow('lp/tenis')).toEqual(['BottomTabNavigator']);
  // So does whoever has opened the sign-in herself.
  open(['Login']);
  expect(follow('lp/tenis')).toEqual(['BottomTabNavigator']);
});

const onIPhone = Platform.OS === 'ios' ? test : test.skip;
const onAndroid = Platform.OS === 'android' ? test : test.skip;

onIPhone(
  'a swipe closes a flow on its first page alone, and not what she has filled in there',
  () => {
    open(['Login']);
    /** Whether a swipe counts for the flow, and for each of its pages. */
    const canSwipe = () =>
      screen.UNSAFE_root.findAll(({ type }) => String(type) === 'RNSScreen')
        .slice(1)
        .map(({ props }) => props.gestureEnabled ?? true);
    expect(canSwipe()).toEqual([true, true]);
    act(() => fillIn(true));
    expect(canSwipe()).toEqual([false, false]);
    act(() => fillIn(false));
    expect(canSwipe()).toEqual([true, true]);
    act(() => openFlow('Login', { screen: 'ForgotPass' }));
    expect(canSwipe()).toEqual([false, true, true]);
    act(() => navigationRef.current?.goBack());
    expect(canSwipe()).toEqual([true, true]);
  },
);

const alert = jest.spyOn(Alert, 'alert').mockImplementation();
const answer = (name: string) =>
  act(() => alert.mock.lastCall?.[2]?.find(({ text }) => text === name)?.onPress?.());

onAndroid('the back key goes back a step, and asks before it takes what she has filled in', () => {
  open(['Login']);
  const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  act(() => goToStep(1));
  act(() => fillIn(true));
  pressBack();
  expect(alert).not.toHaveBeenCalled();
  pressBack();
  answer('Quedarme');
  expect(read()).toHaveLength(2);
  pressBack();
  // What she sent has led on meanwhile.
  act(() => navigationRef.current?.dispatch(StackActions.push('BottomTabNavigator')));
  answer('Salir');
  expect(read()).toHaveLength(3);
  act(() => navigationRef.current?.goBack());
  pressBack();
  answer('Salir');
  expect(read()).toHaveLength(1);
});

test('the page’s own way back doesn’t close what has opened since it asked her', () => {
  open(['Login']);
  act(() => fillIn(true));
  const page = navigationRef.current?.getCurrentRoute()?.key ?? '';
  leavePage(page, () => navigationRef.current?.goBack());
  act(() => navigationRef.current?.dispatch(StackActions.push('BottomTabNavigator')));
  answer('Salir');
  expect(read()).toHaveLength(3);
});

test('no message takes her unasked from where she enters the code that is sent to her', () => {
  open(['Login']);
  expect(isHeldAboveShop()).toBe(false);
  act(() => openFlow('Login', { screen: 'AccountActivation' }));
  expect(isHeldAboveShop()).toBe(true);
  if (Platform.OS === 'android') {
    act(() => DeviceEventEmitter.emit('hardwareBackPress'));
    expect(returnToMethods).toHaveBeenCalledTimes(1);
  }
});

// On an iPhone the swipe is the only way out.
test('the back key asks before it takes her from the password for which she has proved who she is', () => {
  showPage(
    <Stack.Screen name="AccountActivation">
      {({ navigation }) => <PasswordCreation navigation={navigation} onContinue={() => {}} />}
    </Stack.Screen>,
  );
  expect(isAnythingHeld()).toBe(Platform.OS === 'android');
});

test('no message opens her bag over a half-filled form unasked, and none stays below it', () => {
  open(['Profile', 'Login', 'CheckoutFlow']);
  act(() => navigationRef.current?.goBack());
  const follow = () => {
    act(() => void followAppLink('cart'));
    return read().map(({ name }) => name);
  };
  act(() => fillIn(true));
  expect(follow().at(-1)).toBe('Login');
  answer('Salir');
  expect(read().map(({ name }) => name)).toEqual(['BottomTabNavigator', 'CheckoutFlow']);
});

test('asked whether to leave the checkout for a coupon, she reads that only her bag takes it', () => {
  open(['CheckoutFlow']);
  const readQuestion = (link: string) => {
    act(() => void followAppLink(link));
    answer('Quedarme');
    return alert.mock.lastCall?.[1];
  };
  expect(readQuestion('lp/tenis')).toBe('Aún no has terminado tu compra.');
  expect(readQuestion('cart/VERANO')).toMatch(/no has terminado tu compra\. Los cupones/);
});

test('a sheet asks before it goes with what she has filled in, unless that is sent', () => {
  const close = jest.fn();
  const draw = (sent?: { street: string }) => (
    <BottomSheetModal isVisible showCloseButton handleClose={close} testID="sheet">
      <Form defaultValues={{ street: '' }} onSubmit={() => {}}>
        <HeldForm sent={sent} />
        <FormInput name="street" label="Calle" />
      </Form>
    </BottomSheetModal>
  );
  render(draw());
  const leave = () => fireEvent(screen.getByTestId('sheet'), 'requestClose');
  leave();
  expect(close).toHaveBeenCalledTimes(1);
  fireEvent.changeText(screen.getByLabelText(/Calle/), 'Hidalgo');
  expect(isSheetHeld()).toBe(true);
  leave();
  answer('Quedarme');
  fireEvent.press(screen.getByLabelText('Cerrar'));
  expect(close).toHaveBeenCalledTimes(1);
  answer('Salir');
  expect(close).toHaveBeenCalledTimes(2);
  screen.rerender(draw({ street: 'Hidalgo' }));
  leave();
  expect(close).toHaveBeenCalledTimes(3);
});

test('no message takes away the sheet in which she proves another number or address', async () => {
  for (const [Sheet, field, value, button] of [
    [UpdatePhoneNumberModal, /Número de celular/, '7225550199', 'Guardar'],
    [UpdateEmailModal, /Correo electrónico/, 'ana@correo.example', 'Continuar'],
  ] as const) {
    await signInForTests();
    render(
      <Provider store={stateStore}>
        <Sheet isVisible toggleVisible={() => {}} />
      </Provider>,
    );
    await type(field, value);
    expect(isSheetHeld()).toBe(false);
    await press(button);
    await see('Código');
    expect(isSheetHeld()).toBe(true);
    screen.unmount();
  }
});
