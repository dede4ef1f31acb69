import { render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import { stateStore } from '@/state/store';
import { updateSetStoreRequired } from '@/state/user/userSlice';

/** Home's list begins anew when another person's home is loaded. */
const Home = () => {
  const [number, setNumber] = useState(0);
  useEffect(() => setNumber(1), []);
  return <StoreSelect key={number} showsSelectAutomatically />;
};

test('she is asked for her store, once, also where home begins anew as she signs in', async () => {
  stateStore.dispatch(updateSetStoreRequired(true));
  render(
    <Provider store={stateStore}>
      <Home />
    </Provider>,
  );
  await screen.findByText('¿Qué tienda vas a visitar?');
  expect(stateStore.getState().user.setStoreRequired).toBe(false);
});
