import { act, render, screen, waitFor } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { PreferredStoreButton } from '@/components/PreferredStoreButton/PreferredStoreButton';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import { StoreSelectionModal } from '@/components/StoreSelect/StoreSelectionModal';
import { getStoresSuccess } from '@/state/productLocations/productLocationsSlice';
import { stateStore } from '@/state/store';
import {
  setSelectedStore,
  setUserGeolocationCoords,
  updateSetStoreRequired,
} from '@/state/user/userSlice';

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
  // The near ones first.
  await screen.findAllByText(/km lejos de ti/);
});

const open = {
  ...{ id: 5, name: 'Tacubaya', lat: 19.4, lng: -99.18 },
  ...{ address: '', schedule: '', telephone: '', image_url: '' },
};

test('home asks for another store once hers has closed', () => {
  stateStore.dispatch(setSelectedStore(999));
  stateStore.dispatch(getStoresSuccess([]));
  render(
    <Provider store={stateStore}>
      <PreferredStoreButton />
    </Provider>,
  );
  screen.getByText('Tu tienda');
  act(() => void stateStore.dispatch(getStoresSuccess([open])));
  screen.getByText('Seleccionar una tienda');
});

test('where the app knows her position already, a list that opens has the near ones first', async () => {
  const far = { ...open, id: 1, name: 'Acapulco', lat: 16.85, lng: -99.9 };
  stateStore.dispatch(getStoresSuccess([far, open]));
  stateStore.dispatch(setUserGeolocationCoords({ lat: 19.43, long: -99.13 }));
  render(
    <Provider store={stateStore}>
      <StoreSelectionModal isVisible title="Tiendas" handleClose={jest.fn()} onSelect={jest.fn()} />
    </Provider>,
  );
  const shown = await screen.findAllByText(/^(Acapulco|Tacubaya)$/);
  expect(shown.map(({ props }) => props.children)).toEqual(['Tacubaya', 'Acapulco']);
});

test('a store that has closed is hers no more, so that not everything seems to be sold out', async () => {
  stateStore.dispatch(setSelectedStore(999));
  render(
    <Provider store={stateStore}>
      <StoreSelect />
    </Provider>,
  );
  await waitFor(() => expect(stateStore.getState().user.selectedStore).toBeUndefined());
});
