import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';
import { RenewalFlow } from '@/screens/Affiliation/Renewal/RenewalFlow';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { goBack, press, see } from './app';

const Stack = createNativeStackNavigator();
const onAndroid = Platform.OS === 'android' ? test : test.skip;

onAndroid('the back key takes back one step at a time', async () => {
  await signInForTests();
  const onLeave = jest.fn();
  render(
    <Provider store={stateStore}>
      <NavigationContainer
        initialState={{ routes: [{ name: 'Shop' }, { name: 'Renewal' }] }}
        onStateChange={onLeave}
      >
        <Stack.Navigator>
          <Stack.Screen name="Shop" component={() => null} />
          <Stack.Screen name="Renewal" component={RenewalFlow} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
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
