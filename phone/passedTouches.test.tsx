import { render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import type { ReactTestInstance } from 'react-test-renderer';
import { ECOMMMERCE_STORE_ID } from '@/config/constants';
import { ProductBar } from '@/screens/Product/ProductBar';
import { SizesGrid } from '@/screens/Product/Sizes/SizesGrid';
import {
  nearbyStoresSuccess,
  updateArrivalDatesResponse,
  updateOtherStores,
} from '@/state/product/productSlice';
import { stateStore } from '@/state/store';
import { setSelectedStore } from '@/state/user/userSlice';

const stock = { store_id: ECOMMMERCE_STORE_ID, store_name: '', distance: 0 };
const size = { sku: '1', size: '24', size_label: '24' };

/** An Android text takes touches whatever its own style says; only a view around it can pass them on. */
const isPassedOn = (node: ReactTestInstance | null): boolean =>
  node !== null &&
  ((node.type === View && StyleSheet.flatten(node.props.style)?.pointerEvents === 'none') ||
    isPassedOn(node.parent));

test('a tap on the pieces or on when more arrive chooses the size below', () => {
  const { dispatch } = stateStore;
  dispatch(setSelectedStore(ECOMMMERCE_STORE_ID));
  dispatch(nearbyStoresSuccess());
  dispatch(updateOtherStores({ '24': [{ ...stock, quantity: 0, is_available: false }] }));
  dispatch(
    updateArrivalDatesResponse([
      { ...size, store_id: ECOMMMERCE_STORE_ID, arrival_date: '30/06/2099' },
    ]),
  );
  render(
    <Provider store={stateStore}>
      <SizesGrid
        sizes={[{ ...size, is_available_online: true, is_available_pickup: true }]}
        handleSelectSize={() => {}}
      />
    </Provider>,
  );
  for (const text of ['24', '0', /^Llegan el/]) {
    for (const shown of screen.getAllByText(text)) expect(isPassedOn(shown)).toBe(true);
  }
});

test('a touch on the name of a product reaches the picture below', () => {
  render(<ProductBar title="Falda" urlKey={null} onBack={() => {}} />);
  expect(isPassedOn(screen.getByText('Falda'))).toBe(true);
});
