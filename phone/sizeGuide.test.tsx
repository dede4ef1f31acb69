import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { SizesGuide } from '@/screens/Product/SizeGuide/SizesGuide';
import { getProduct } from '@/services/productService';
import { productUpdateSelectedProd } from '@/state/product/productSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';

test.each(['BEBE', 'BEBA'])(
  "the guide to a baby's shoes begins with small feet: %s",
  async (seccion) => {
    await signInForTests();
    const product = await getProduct('414711');
    const custom_attributes = Object.entries({ seccion, division: 'CALZADO' }).map(
      ([attribute_code, value]) => ({ attribute_code, value }),
    );
    stateStore.dispatch(productUpdateSelectedProd({ ...product, custom_attributes }));
    render(
      <Provider store={stateStore}>
        <SizesGuide />
      </Provider>,
    );
    screen.getByText('Guía de tallas bebés');
    screen.getByText('13.5');
  },
);
