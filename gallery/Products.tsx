import { configureStore } from '@reduxjs/toolkit';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { ProductItem } from '@/components/ProductCard/ProductItem';
import type { ProductPromotion } from '@/domain/product';
import type { ProductSummary } from '@/domain/search';
import { rootReducer } from '@/state/rootReducer';
import { updateClientMode, userUpdateIsSocia } from '@/state/user/userSlice';
import { Section } from './Section';

const promotion: ProductPromotion = {
  name: 'Hot Sale',
  client_type: 'ANY',
  required_quantity: 1,
  discounted_price: 480,
  end_date: '2999-01-01T00:00:00.000Z',
};

const boot: ProductSummary = {
  product_id: '421001',
  name: 'BOTÍN MEZQUITE',
  url_key: 'botin',
  brand: 'TIRELLE',
  gender: 'DAMA',
  price_member: 600,
  price_customer: 600,
  images: ['/productos/421001_1.jpg'],
  inventory: true,
};
const reduced = { ...boot, previous_price: 800, previous_price_customer: 800 };

const products: Record<string, Partial<ProductSummary>> = {
  plain: boot,
  clothing: {
    name: 'FALDA ROBLE',
    brand: 'HILO & SOL',
    images: ['/productos/435320_1.jpg'],
  },
  accessory: { name: 'MOCHILA LAUREL', images: ['/productos/436615_1.jpg'] },
  range: { ...boot, price_customer: 1069, max_price_customer: 1169, max_price_member: 999 },
  'súper precio': { ...reduced, offer_flag: 'Súper precio', offer_flag_customer: 'Súper precio' },
  outlet: {
    ...reduced,
    offer_flag: 'Outlet Importados',
    offer_flag_customer: 'Outlet Importados',
  },
  promotion: { ...reduced, promotions: [promotion] },
  'velmora days': { ...boot, promotions: [{ ...promotion, name: 'Velmora Days' }] },
  'second at half price': {
    ...reduced,
    promotions: [{ ...promotion, name: 'Promo 2do al 50%', required_quantity: 2 }],
  },
  new: { ...boot, is_new: true, name: 'BLUSA DE MANGA LARGA CON ENCAJE Y BOTONES', images: [] },
  coming: { ...boot, is_new: true, inventory: false },
};

const storeOf = (isSocia: boolean, clientMode: boolean) => {
  const store = configureStore({ reducer: rootReducer });
  store.dispatch(userUpdateIsSocia(isSocia));
  store.dispatch(updateClientMode(clientMode));
  return store;
};

const viewers = {
  Customer: storeOf(false, false),
  Member: storeOf(true, false),
  'Member in client mode': storeOf(true, true),
};

/** Every kind of price and sign, for each kind of viewer. */
export const Products = () =>
  Object.entries(viewers).map(([viewer, store]) => (
    <Provider key={viewer} store={store}>
      <Section title={viewer}>
        <View style={styles.grid}>
          {Object.entries(products).map(([state, product]) => (
            <View key={state} style={styles.cell}>
              <ProductItem
                productDetails={{ _id: state, _source: { ...boot, ...product } }}
                isMember={store.getState().user.isSocia}
                isFootwear={false}
                onSelectItem={() => {}}
              />
            </View>
          ))}
        </View>
      </Section>
    </Provider>
  ));

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -4 },
  cell: { width: '50%', padding: 4 },
});
