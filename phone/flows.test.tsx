import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Platform, Text } from 'react-native';
import { Provider } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { update } from '@/components/UpdateAppModal/UpdatePrompt';
import { remoteConfigs } from '@/config/remoteConfig';
import { RootScreen } from '@/navigation/RootScreen';
import { navigationRef, onFlowChange, renewShop } from '@/routes/navigationRef';
import { returnToShop } from '@/routes/places';
import { stateStore } from '@/state/store';
import { setAffiliationInfo } from '@/state/user/userSlice';

const Stack = createNativeStackNavigator();

const Flows = ({ names, children }: { names: string[]; children?: ReactNode }) => (
  <Provider store={stateStore}>
    <NavigationContainer
      ref={navigationRef}
      initialState={{ routes: ['BottomTabNavigator', ...names].map((name) => ({ name })) }}
    >
      <Stack.Navigator screenLayout={(props) => <RootScreen {...props} />}>
        <Stack.Screen name="BottomTabNavigator">{() => <Text>Tienda</Text>}</Stack.Screen>
        {names.map((name) => (
          <Stack.Screen key={name} name={name}>
            {() => children ?? <Text>{name}</Text>}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  </Provider>
);

const notice = /Tu membresía vence/;
/** For code that comes when it is first drawn. */
const patience = { timeout: 20_000 };

test('on iPhones a flow brings along what the app draws above its screens elsewhere', async () => {
  const tutorials = [{ title: 'Bolsa', screen: 'CartList', available: true, video: [] }];
  jest.spyOn(remoteConfigs, 'appTutorialsVideos').mockReturnValue(tutorials);
  const { affiliationInformation: information } = stateStore.getState().user;
  const status = {
    ...information.affiliation_status,
    display_alert: true,
    remaining_days: 3,
    alert_message: 'Tu membresía vence pronto.',
  };
  act(() => {
    stateStore.dispatch(setAffiliationInfo({ ...information, affiliation_status: status }));
    update.set('forced');
  });
  render(<Flows names={['CheckoutFlow']} />);
  const flow = screen.UNSAFE_root.findAll(({ props }) => Boolean(props.onAppear)).at(-1);
  if (!flow) throw new Error('The flow is not there');
  const { queryByText, queryByLabelText } = within(flow);
  if (Platform.OS === 'android') {
    expect([queryByText(notice), queryByLabelText('Tutoriales')]).toEqual([null, null]);
    return;
  }
  await waitFor(() => expect(queryByText(notice)).not.toBeNull(), patience);
  expect(queryByLabelText('Tutoriales')).not.toBeNull();
  // No window opens over one that is still on its way.
  expect(queryByText('Actualizar')).toBeNull();
  fireEvent(flow, 'appear');
  await waitFor(() => expect(queryByText('Actualizar')).not.toBeNull(), patience);
});

test("over an iPhone's flow, even a sheet of full height leaves the clock free", async () => {
  render(
    <Flows names={['Profile']}>
      <BottomSheetModal fullScreen isVisible handleClose={() => {}} testID="sheet">
        <Text>Aviso de privacidad</Text>
      </BottomSheetModal>
    </Flows>,
  );
  await screen.findByText('Aviso de privacidad');
  const [around, sheet] = screen
    .getByTestId('sheet')
    .findAll(({ type }) => String(type) === 'RNCSafeAreaView')
    .map(({ props }) => props.edges.top);
  const isLow = Platform.OS === 'ios';
  expect([around, sheet]).toEqual(isLow ? ['additive', 'off'] : ['off', 'additive']);
});

test('whoever leaves takes her profile along, and no flow loses its place to another', () => {
  render(<Flows names={['CheckoutFlow', 'Profile', 'Login']} />);
  const read = () => navigationRef.current?.getRootState()?.routes ?? [];
  const [shop, bag, , login] = read();
  act(renewShop);
  expect(read().map(({ key }) => key)).toEqual([expect.anything(), bag?.key, login?.key]);
  expect(read()[0]?.key).not.toBe(shop?.key);
});

test.each([
  { flows: [], waits: false },
  { flows: ['CheckoutFlow'], waits: true },
])(
  'the way to a place in the shop waits for no window, unless it closes $flows: $waits',
  ({ flows, waits }) => {
    const chooseMoment = jest.fn();
    onFlowChange(chooseMoment);
    render(<Flows names={flows} />);
    act(returnToShop);
    expect(chooseMoment).toHaveBeenCalledTimes(waits ? 1 : 0);
  },
);
