import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import { remoteConfigs } from '@/config/remoteConfig';
import type { SalesRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { SalesScreen } from '@/screens/Sales/SalesScreen';
import { SociaStore } from '@/screens/WebStore/SociaStore/SociaStore';
import { holdNext } from '@/services/signInForTests';
import { signInForTests } from '@/state/user/signInForTests';
import { showPage } from './showPage';

const Stack = createNativeStackNavigator<SalesRoutes>();

test('who opens her store before it is read comes to it, and isn’t asked to open one', async () => {
  await signInForTests();
  // Her store is one tile of many then, and nothing shows that it is being read.
  jest.spyOn(remoteConfigs, 'negadosFlag').mockReturnValue(true);
  const answer = await holdNext('/v1/api-composer/custom-stores');
  showPage(
    <>
      <Stack.Screen name={Routes.Sales} component={SalesScreen} />
      <Stack.Screen name={Routes.SociaStore} component={SociaStore} />
      <Stack.Screen name={Routes.SociaStoreTutorial}>{() => null}</Stack.Screen>
    </>,
  );
  fireEvent.press(await screen.findByText('Mi tienda personalizada'));
  await answer();
  await screen.findByText('Compartir mi tienda');
});
