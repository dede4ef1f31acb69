import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import type { ProfileRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { MyOrdersScreen } from '@/screens/Profile/MyOrders/MyOrdersScreen';
import * as history from '@/services/orderHistoryService';
import { signInForTests } from '@/state/user/signInForTests';
import { showPage } from './showPage';

const Stack = createNativeStackNavigator<ProfileRoutes>();

test('a page with nothing but ended orders doesn’t take her away from its list', async () => {
  await signInForTests();
  const read = history.getMyHistoricOrders;
  jest
    .spyOn(history, 'getMyHistoricOrders')
    .mockImplementation(async (id, page, kind, ...since) => {
      const found = await read(id, page, kind, ...since);
      const orders = found.orders.map((order) => ({ ...order, status: 'CANCELED' }));
      return kind === 'delivery' && page === 2 ? { ...found, orders } : found;
    });
  showPage(<Stack.Screen name={Routes.MyOrders} component={MyOrdersScreen} />);
  fireEvent.press(await screen.findByLabelText('Página 2'));
  await screen.findAllByText('Cancelado');
  const [first] = screen.getAllByRole('tab');
  expect(first).toBeSelected();
});
