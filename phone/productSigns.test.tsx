import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ProductSigns } from '@/screens/Product/PriceImage/ProductSigns';
import { getProduct } from '@/services/productService';
import {
  productAvailabilityFailed,
  productAvailabilitySuccess,
} from '@/state/product/productSlice';
import { stateStore } from '@/state/store';

test.each([
  { answer: productAvailabilityFailed, sign: 'NUEVO' },
  { answer: productAvailabilitySuccess, sign: 'PRÓXIMA LLEGADA' },
])('only the shop can say that a new product has yet to come: $sign', async ({ answer, sign }) => {
  const product = await getProduct('412343');
  stateStore.dispatch(answer());
  render(
    <Provider store={stateStore}>
      <ProductSigns product={product} currentPromo={null} />
    </Provider>,
  );
  screen.getByText(sign);
});
