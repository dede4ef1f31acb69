import { SIZEBAY_URL } from '@/config/buildSettings';
import { ECOMMMERCE_STORE_ID } from '@/config/constants';
import { TRY_LATER_MESSAGE } from '@/services/connection';
import { failNext, sendTwice } from '@/services/signInForTests';
import { getCartItemsList } from '@/state/cart/cartReading';
import { fetchStores } from '@/state/productLocations/productLocationsOperations';
import { productsUpdateSelectedFilters } from '@/state/search/searchSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { setSelectedStore, updateClientMode } from '@/state/user/userSlice';
import { showToastError, showToastSuccess } from '@/utils/toast';
import { until } from '@/utils/untilForTests';
import { getSizebayProductInfo, getSizebayRecommendation } from './fitAdviceOperations';
import { fetchProduct } from './productOperations';
import {
  chooseSize,
  refreshProduct,
  reloadProduct,
  showProduct,
  switchProduct,
} from './productPageOperations';
import {
  selectCanBuy,
  selectChosenSize,
  selectChosenStoreStock,
  selectCurrentPromo,
  selectIsInReach,
  selectStoreData,
} from './productSelectors';
import {
  productResetState,
  productUpdateSelectedProd,
  quantityChanged,
  updateOtherStores,
  updateRelatedProducts,
} from './productSlice';
import { addChosenSize } from './purchaseOperations';
import {
  createProductStockAlert,
  deleteProductStockAlert,
  fetchStockAlertsPreferences,
  toggleStockAlertsPreferences,
} from './stockAlertOperations';
import { fetchNearbyStores, getStoreLocation } from './storeStockOperations';

jest.mock('@/utils/toast');

const SNEAKER = 'tenis-casual-amapola-412306';
const BUNDLED = 'tenis-casual-lluvia-412750';
const COMING_SOON = 'tenis-casual-selva-412898';
const IN_ONE_STORE = 'tenis-deportivo-olmo-413934';
const MEMBER = '100001';
const RECOMMENDATIONS = '/v1/search/products/recommendations';

const { dispatch, getState } = stateStore;
const product = () => getState().product;
const errors = () => jest.mocked(showToastError).mock.calls.map(([message]) => message);

beforeEach(() => {
  jest.clearAllMocks();
  dispatch(productResetState());
  dispatch(setSelectedStore(undefined));
  dispatch(productsUpdateSelectedFilters([]));
});

describe('a product’s page', () => {
  const statuses = () => {
    const { generalStatus, relatedProductsStatus, applicableProductsStatus, availabilityStatus } =
      product();
    return [generalStatus, relatedProductsStatus, applicableProductsStatus, availabilityStatus];
  };

  test('has the product, its sizes, others like it and its bundle', async () => {
    dispatch(setSelectedStore(12));
    await dispatch(fetchProduct(BUNDLED));
    expect(statuses()).toEqual(['success', 'success', 'success', 'success']);
    const { selectedProduct, selectedProductSizes, applicableProducts, relatedProducts } =
      product();
    expect(selectedProduct?.sku).toBe('412750');
    expect(selectedProductSizes?.inventories.map(({ store_id }) => store_id)).toEqual([5, 12]);
    expect(applicableProducts.map(({ _id }) => _id)).toEqual(['412750', '412787', '412824']);
    expect(relatedProducts.length).toBeGreaterThan(5);
    expect(product().suggestedProducts).toEqual([]);
  });

  test('has the prices of the day, also of others like it', async () => {
    await dispatch(fetchProduct(SNEAKER));
    const { length } = product().relatedProducts;
    const yesterday = product().relatedProducts.slice(0, 1);
    dispatch(updateRelatedProducts(yesterday));
    await failNext(RECOMMENDATIONS, { status: 500 });
    expect(await dispatch(refreshProduct())).toBe(true);
    expect(product().relatedProducts).toEqual(yesterday);
    await dispatch(refreshProduct());
    expect(product().relatedProducts).toHaveLength(length);
  });

  test('offers alternatives to what a store refused', async () => {
    dispatch(productsUpdateSelectedFilters([{ key: 'Negados', filterName: 'negados' }]));
    await dispatch(fetchProduct(SNEAKER));
    expect(product().suggestedProducts.length).toBeGreaterThan(5);
  });

  test.each([
    ['the product', '/v1/products-full/*', 'failed loading loading loading', []],
    ['recommendations', RECOMMENDATIONS, 'success failed success success', []],
    ['the bundle', '/v1/search/products', 'success success failed success', [undefined]],
    ['the sizes', '/v1/inventories', 'success success success failed', []],
  ])('without %s shows the rest', async (_missing, path, expected, told) => {
    await failNext(path);
    await dispatch(fetchProduct(BUNDLED));
    expect(statuses().join(' ')).toBe(expected);
    expect(errors()).toEqual(told);
  });

  test('names the real sizes of a product that was never in stock', async () => {
    await signInForTests();
    dispatch(setSelectedStore(12));
    await dispatch(fetchProduct(COMING_SOON));
    const { availabilities, inventories } = product().selectedProductSizes ?? {};
    expect(availabilities?.[0]).toEqual({
      ...{ sku: '41289850', size: '50', size_label: '25' },
      ...{ is_available_online: false, is_available_pickup: false },
    });
    expect(inventories?.map(({ store_id }) => store_id)).toEqual([5, 12]);
    expect(inventories?.[0]?.availability[0]).toMatchObject({ sku: '41289850', quantity: 0 });
  });

  test('shows the product that was asked for last, and nothing once it is closed', async () => {
    await failNext(`/v1/products-full/${SNEAKER}`, { delay: 300 });
    const late = dispatch(fetchProduct(SNEAKER));
    await dispatch(fetchProduct(BUNDLED));
    await late;
    expect(product().selectedProduct?.sku).toBe('412750');

    const closed = dispatch(fetchProduct(SNEAKER));
    dispatch(productResetState());
    await closed;
    expect(product().selectedProduct).toBeNull();
  });
});

describe('what is chosen', () => {
  const chosen = () => selectChosenSize(getState())?.size_label;

  test('follows a promotion until it ends', async () => {
    const promotion = { name: 'Hot Sale', client_type: 'ANY' as const, required_quantity: 1 };
    const promotions = [
      { ...promotion, end_date: new Date(Date.now() + 86_400_000).toISOString() },
    ];
    dispatch(
      productUpdateSelectedProd({
        sku: '1',
        name: '',
        children: [],
        custom_attributes: [],
        promotions,
      }),
    );
    const clock = jest.spyOn(Date, 'now');
    expect(selectCurrentPromo(getState())?.name).toBe('Hot Sale');
    clock.mockReturnValue(Date.now() + 3 * 86_400_000);
    expect(selectCurrentPromo(getState())).toBeNull();
    clock.mockRestore();
  });

  test('belongs to its product, whichever store it is loaded for', async () => {
    await dispatch(showProduct(SNEAKER));
    const size = product().selectedProductSizes?.availabilities[3];
    if (size) dispatch(chooseSize(size));
    dispatch(quantityChanged(3));
    dispatch(setSelectedStore(12));
    dispatch(reloadProduct());
    await until(() => product().availabilityStatus === 'success');
    expect([chosen(), product().purchase.quantity]).toEqual(['24', 3]);

    await dispatch(showProduct(BUNDLED));
    expect([chosen(), product().purchase.quantity]).toEqual([undefined, 1]);
  });

  test('comes back with its product when another colour can’t be had', async () => {
    await dispatch(showProduct(SNEAKER));
    const size = product().selectedProductSizes?.availabilities[3];
    if (size) dispatch(chooseSize(size));
    dispatch(quantityChanged(2));
    await failNext('/v1/products-full/*');
    await dispatch(switchProduct('tenis-casual-amapola-412343', true));
    expect([product().selectedProduct?.sku, product().generalStatus]).toEqual([
      '412306',
      'success',
    ]);
    expect([chosen(), errors()]).toEqual(['24', [TRY_LATER_MESSAGE]]);

    // She wants as many in the other colour, in a size that it has.
    await dispatch(switchProduct('tenis-casual-amapola-412343', true));
    expect([chosen(), product().purchase.quantity]).toEqual([undefined, 2]);
    await dispatch(switchProduct(BUNDLED, false));
    expect(product().purchase.quantity).toBe(1);
  });

  test('waits for the sizes while another store’s can’t be had', async () => {
    await dispatch(showProduct(SNEAKER));
    const size = product().selectedProductSizes?.availabilities[3];
    if (size) dispatch(chooseSize(size));
    await failNext('/v1/products-full/*');
    await failNext('/v1/inventories');
    dispatch(reloadProduct());
    await until(() => product().availabilityStatus === 'failed');
    expect([chosen(), product().generalStatus, errors()]).toEqual([undefined, 'success', []]);
    dispatch(reloadProduct());
    await until(() => product().availabilityStatus === 'success');
    expect(chosen()).toBe('24');
  });

  test('is the only size that there is, also when it is only known as she comes back', async () => {
    await failNext('/v1/inventories');
    await dispatch(showProduct('977370'));
    expect(chosen()).toBeUndefined();
    await dispatch(refreshProduct());
    expect(chosen()).toBe('UNITALLA');
    expect(selectCanBuy(getState())).toBe(true);
  });
});

describe('stock in the stores', () => {
  const load = async () => {
    await dispatch(fetchProduct(SNEAKER));
    await dispatch(fetchNearbyStores('412306', 0, 0, '45'));
  };

  test('has the own store first and tells which sizes are there', async () => {
    dispatch(setSelectedStore(12));
    await load();
    const { nearbyStores, otherStores, nearbyStoresStatus } = product();
    expect(nearbyStoresStatus).toBe('success');
    expect(nearbyStores.size_label).toBe('22.5');
    const names = nearbyStores.store_inventories.map(({ store_name }) => store_name);
    expect(names.slice(0, 3)).toEqual(['Veracruz', 'Zacatecas', 'Xalapa']);
    expect(otherStores['24.5']?.[0]).toMatchObject({ store_id: 12, quantity: 0 });
    const { storeName, storeAvailable } = selectStoreData(getState());
    expect([storeName, storeAvailable['24'], storeAvailable['24.5']]).toEqual([
      'Veracruz',
      true,
      false,
    ]);

    await until(() => product().arrivalDatesResponse.length > 0);
    const arrival = product().arrivalDatesResponse.find(
      ({ size, arrival_date }) => size === '51' && arrival_date,
    );
    expect(product().arrivalDates['25.5']).toContain(arrival?.arrival_date);
    expect(product().arrivalDates['22.5']?.every((date) => /^\d\d\/\d\d\/\d{4}$/.test(date))).toBe(
      true,
    );
  });

  test('is her own store’s, also before the others have answered', async () => {
    dispatch(setSelectedStore(12));
    await dispatch(fetchProduct(SNEAKER));
    // Another store has seven of this size.
    const size = product().selectedProductSizes?.availabilities[4];
    if (size) dispatch(chooseSize(size));
    expect(selectChosenStoreStock(getState())).toEqual({ isThere: false, quantity: 0 });
  });

  test('is out of reach for whoever has chosen the online store when nothing is sent home', async () => {
    await dispatch(fetchProduct(IN_ONE_STORE));
    const size = product().selectedProductSizes?.availabilities[4];
    if (size) dispatch(chooseSize(size));
    expect(selectIsInReach(getState())).toBe(true);
    dispatch(setSelectedStore(ECOMMMERCE_STORE_ID));
    expect(selectIsInReach(getState())).toBe(false);
  });

  test.each([
    ['with the prices of the day', refreshProduct],
    ['as its page is opened again', () => showProduct(SNEAKER)],
  ])('is looked up again %s', async (_when, readAgain) => {
    dispatch(setSelectedStore(12));
    await load();
    const size = product().selectedProductSizes?.availabilities[4];
    if (size) dispatch(chooseSize(size));
    // Somebody has bought the last ones since.
    const yesterday = product().otherStores['24.5']?.map((store) => ({
      ...store,
      ...{ quantity: 4, is_available: true },
    }));
    dispatch(updateOtherStores({ '24.5': yesterday ?? [] }));
    expect(selectChosenStoreStock(getState())).toEqual({ isThere: true, quantity: 4 });
    await dispatch<Promise<unknown>>(readAgain());
    expect(selectChosenStoreStock(getState())).toEqual({ isThere: false, quantity: 0 });
  });

  test('counts every size as there while no store is chosen', async () => {
    await load();
    const { storeName, storeAvailable } = selectStoreData(getState());
    expect(storeName).toBe('');
    expect(new Set(Object.values(storeAvailable))).toEqual(new Set([true]));
  });

  test('lists all stores, empty, for a product that was never in stock', async () => {
    await dispatch(fetchStores({ loaded: false, latitude: 0, longitude: 0 }));
    await dispatch(fetchProduct(COMING_SOON));
    await dispatch(fetchNearbyStores('412898', 0, 0, '50'));
    const { sku, size_label, store_inventories } = product().nearbyStores;
    expect([sku, size_label]).toEqual(['412898', '25']);
    expect(store_inventories).toHaveLength(getState().productLocations.getStores.stores.length);
    expect(store_inventories.some(({ is_available }) => is_available)).toBe(false);
  });

  test('stays as it was when it can’t be loaded again', async () => {
    // One lost answer, of one for each size, changes nothing.
    await failNext('/v1/api-composer/nearby-stores/inventories', { drop: true });
    await load();
    expect(product().nearbyStoresStatus).toBe('success');
    const before = product().nearbyStores;
    await failNext('/v1/api-composer/nearby-stores/inventories');
    await dispatch(fetchNearbyStores('412306', 19, -99, '45'));
    expect(product().nearbyStoresStatus).toBe('failed');
    expect(product().nearbyStores).toBe(before);
    expect(errors()).toHaveLength(1);
  });

  test('the place in the store belongs to the product on show', async () => {
    await dispatch(getStoreLocation(undefined, [{ product_id: 412306 }]));
    await load();
    await dispatch(getStoreLocation(12, [{ product_id: 412306 }]));
    expect(product().productLocation[0]).toMatchObject({ product_id: '412306' });
    await dispatch(fetchProduct(COMING_SOON));
    expect(product().productLocation).toEqual([]);
    expect(errors()).toEqual([]);
  });
});

describe('stock alerts', () => {
  beforeEach(async () => {
    await signInForTests();
    await dispatch(fetchProduct(SNEAKER));
  });

  test('are set and taken back', async () => {
    await dispatch(createProductStockAlert(MEMBER, 12, '412306', '41230649'));
    await until(() => product().stockAlerts?.length === 1);
    expect(showToastSuccess).toHaveBeenCalledWith('¡Alerta activada con éxito!');
    const [alert] = product().stockAlerts ?? [];
    expect(alert).toMatchObject({ sku: '41230649', storeId: 12, productId: '412306' });

    await failNext(`/v1/alerts/customers/${MEMBER}/stock-alerts/${alert?.id}`);
    await dispatch(deleteProductStockAlert(MEMBER, '412306', alert?.id ?? ''));
    expect(product()).toMatchObject({ deleteStockAlertStatus: 'failed', stockAlerts: [alert] });
    const stop = sendTwice(`/${alert?.id}`);
    await dispatch(deleteProductStockAlert(MEMBER, '412306', alert?.id ?? ''));
    stop();
    await until(() => product().stockAlerts?.length === 0);
    expect(product().deleteStockAlertStatus).toBe('success');
    expect(errors()).toEqual(['No se pudo eliminar la alerta', 'Alerta desactivada']);
  });

  test('are there though the answer got lost, and when they are set twice', async () => {
    await failNext(`/v1/alerts/customers/${MEMBER}/stock-alerts`, { lost: true });
    const set = () => dispatch(createProductStockAlert(MEMBER, 12, '412306', '41230649'));
    expect([(await set()).how, (await set()).how, errors()]).toEqual(['done', 'done', []]);
  });

  test('aren’t set for a size that doesn’t exist', async () => {
    await dispatch(createProductStockAlert(MEMBER, 12, '412306', ''));
    await dispatch(createProductStockAlert(MEMBER, 12, '412306', '4123060'));
    expect(product().createStockAlertStatus).toBe('failed');
    expect(errors()).toEqual(['No se pudo crear la alerta', 'No se pudo crear la alerta']);
  });

  test('come by the channel that she chose', async () => {
    const preferences = `/v1/alerts/customers/${MEMBER}/stock-alert-preferences`;
    await failNext(preferences, { lost: true });
    await dispatch(toggleStockAlertsPreferences('whatsapp'));
    await until(() => product().stockAlertsPreferences !== undefined);
    expect(product().stockAlertsPreferences).toEqual({ notificationMethods: ['whatsapp'] });
    await failNext(preferences);
    await dispatch(fetchStockAlertsPreferences());
    expect(product().stockAlertsPreferences).toEqual({ notificationMethods: ['whatsapp'] });
    expect(errors()).toEqual(['No pudimos obtener las preferencias de las alertas']);
  });
});

test('fit advice comes once somebody has told her size, and is silent until then', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await dispatch(fetchProduct(SNEAKER));
  await dispatch(getSizebayProductInfo('sid=yo&tenant-id=1&product-id=412306'));
  const { id } = product().sizebayProductInfo ?? {};
  const ask = () => dispatch(getSizebayRecommendation(`${id}?sid=yo&tenant=1`));
  await ask();
  expect(product().sizebayRecommendation?.recommendedSize).toBeNull();
  await fetch(`${SIZEBAY_URL}/V4/?mode=vfr&id=${id}&sid=yo&tenantId=1`, {
    method: 'POST',
    body: new URLSearchParams({ name: '', usualSize: '24', fit: '1' }),
  });
  await ask();
  expect(product().sizebayRecommendation).toEqual({
    recommendedSize: '24.5',
    profileName: 'szb-profile-no-name',
  });
  expect(errors()).toEqual([]);
});

test('while she shows her clients their prices, the bag’s sheet says what she pays herself', async () => {
  await signInForTests();
  await dispatch(fetchProduct(SNEAKER));
  dispatch(updateClientMode(true));
  const size = product().selectedProductSizes?.availabilities.find(({ sku }) => sku === '41230645');
  if (size) dispatch(chooseSize(size));
  expect(await dispatch(addChosenSize())).toBe(true);
  await dispatch(getCartItemsList());
  const { newCartItem, cart } = getState().cart;
  expect(newCartItem?.price).toBe(749);
  expect(cart.items.map(({ price }) => price)).toEqual([749]);

  // Of some products the record names no sizes.
  const { selectedProduct } = product();
  if (selectedProduct) dispatch(productUpdateSelectedProd({ ...selectedProduct, children: [] }));
  expect(await dispatch(addChosenSize())).toBe(true);
  expect(getState().cart.newCartItem?.price).toBe(749);
});
