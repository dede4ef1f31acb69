import { Delivery } from '@/config/delivery';
import type { CartLine } from '@/domain/cart';
import {
  checkDeliveryAvailability,
  checkPickupAvailability,
  checkSociaDeliveryAvailability,
} from './bagAvailability';
import { getSizesById } from './inventoryService';
import {
  getEstimates,
  getNearbyStores,
  getProduct,
  getProductsList,
  getScannedProduct,
  getSimilarProducts,
  updateEarningsMargin,
} from './productService';
import { failNext, startSessionForTests } from './signInForTests';
import { createStockAlert, deleteStockAlert, getStockAlerts } from './stockAlertService';
import {
  getEstimatedDefaultTime,
  getInventoriesForStores,
  getStoreInventoryForProduct,
  getStores,
} from './storesService';

const SNEAKER = '412306';
const COMING_SOON = '412898';
const ONE_STORE = '412528';
const SOLD_OUT = '412713';
const DRESS = '425626';
const MEMBER = '100001';

test('a product is found by its address, its number and its barcode', async () => {
  const { sku, children } = await getProduct('tenis-casual-amapola-412306');
  expect([sku, children[0]?.sku]).toEqual([SNEAKER, '41230645']);
  expect((await getProduct(SNEAKER)).name).toBe('Tenis casual Amapola');
  for (const barcode of ['7500412306453', SNEAKER]) {
    expect(await getScannedProduct({ barcode })).toBe('tenis-casual-amapola-412306');
  }
  await expect(getProduct('zapato/ñ')).rejects.toThrow('Producto no encontrado');
  await expect(getScannedProduct({ barcode: '1$&q=tenis' })).rejects.toThrow();
  const [size] = await getProductsList(['41230645']);
  expect(size?.image_urls[0]).toMatch(/412306/);
  await expect(getProductsList(['nada'])).rejects.toThrow('Item was not found');
});

test('every way to ask for stock gives the stores that were named', async () => {
  const stores = (inventory: Awaited<ReturnType<typeof getSizesById>>) =>
    inventory?.inventories.map(({ store_id }) => store_id);
  expect(stores(await getSizesById(SNEAKER))).toEqual([29]);
  expect(stores(await getInventoriesForStores([5, 12], SNEAKER))).toEqual([5, 12]);
  expect(stores(await getInventoriesForStores([], SNEAKER))).toEqual([]);
  expect(stores(await getStoreInventoryForProduct(7, SNEAKER))).toEqual([7]);
  expect(await getSizesById(COMING_SOON)).toBeNull();
  expect(await getInventoriesForStores([5], COMING_SOON)).toBeNull();
  const place = { latitude: 0, longitude: 0, size: 45 };
  expect(await getNearbyStores({ artID: COMING_SOON, ...place })).toBeNull();
});

test('stores are those one can walk into, unless all are asked for', async () => {
  const ids = async (all?: boolean) => (await getStores(all)).map(({ id }) => id);
  expect(await ids()).not.toContain(29);
  expect(await ids(true)).toContain(29);
  await failNext('/v1/stores/physical');
  await expect(getStores()).rejects.toThrow('500: Failed on demand');
});

test('estimates: none when refused, and one for everybody that never fails', async () => {
  expect(await getEstimates('06000')).toEqual({ id: 6000, minimumDays: 2, maximumDays: 4 });
  expect(await getEstimates('6')).toBeUndefined();
  await failNext('/v1/estimates', { drop: true, times: 2 });
  await expect(getEstimates('06000')).rejects.toThrow('Network request failed');

  await getEstimatedDefaultTime();
  expect(Delivery.DEFAULT_DELIVERY_ESTIMATE).toBe(
    '2 a 4 días hábiles en CDMX y Zona Metropolitana',
  );
  await failNext('/v1/estimates/default_cdmx');
  await getEstimatedDefaultTime();
  expect(Delivery.DEFAULT_DELIVERY_ESTIMATE).toBe(
    '3 a 5 días hábiles en CDMX y Zona Metropolitana',
  );
});

test('a refused write is a failure', async () => {
  await startSessionForTests('socia@corvessa.example', 'socia123');
  await failNext(`/v1/customers/${MEMBER}/earnings-margin`);
  await expect(updateEarningsMargin(MEMBER, { earnings_margin: 35 })).rejects.toThrow('500');
  const { id } = await createStockAlert(MEMBER, 12, SNEAKER, '41230649');
  await failNext(`/v1/alerts/customers/${MEMBER}/stock-alerts/${id}`);
  await expect(deleteStockAlert(MEMBER, id)).rejects.toThrow('500');
  expect(await getStockAlerts(MEMBER, SNEAKER)).toHaveLength(1);
});

describe('just before paying', () => {
  const line = (size: string, qty: number, productId = SNEAKER): CartLine => ({
    ...{ productId, sku: productId + size, name: '', price: 1, model: '', thumbnail: '' },
    ...{ division: '', imageUrls: [], priceCustomer: 1, priceMember: 1, attributes: { size }, qty },
  });
  const read = (lines: CartLine[]) => lines.map(({ sku, qty }) => `${sku}x${qty}`);

  test('lines that can’t be delivered are named', async () => {
    const online = (await getSizesById(SNEAKER))?.inventories[0]?.availability[0]?.quantity ?? 0;
    const bag = [line('45', online), line('45', online + 1), line('46', 1, COMING_SOON)];
    expect(read(await checkDeliveryAvailability(bag))).toEqual([
      `41230645x${online + 1}`,
      '41289846x1',
    ]);
    expect(await checkDeliveryAvailability()).toEqual([]);
    // One lost answer of many doesn't keep her from paying.
    await failNext('/v1/inventories', { drop: true });
    expect(await checkDeliveryAvailability(bag)).toHaveLength(2);
    await failNext('/v1/inventories');
    await expect(checkDeliveryAvailability(bag)).rejects.toThrow('Failure getting sizes');
  });

  test('lines that the chosen store lacks are named', async () => {
    // Store 12 has no 24.5.
    const bag = [line('48', 1), line('49', 1), line('50', 1, COMING_SOON)];
    const nowhere = { loaded: false, latitude: 0, longitude: 0 };
    expect(read(await checkPickupAvailability(bag, nowhere, 12))).toEqual([
      '41230649x1',
      '41289850x1',
    ]);
  });

  test('a client’s order is sorted by what can be bought', async () => {
    const item = (product_id: string, size_label: string, size: number | null) => ({
      ...{ sku: product_id + size_label, product_id, size, size_label, name: '', color: '' },
      ...{ qty: 1, price: 1, base_price: 1, image_urls: [], status: 'pending' as const },
    });
    // One lost answer of many changes nothing.
    await failNext('/v1/inventories', { drop: true });
    const { availableItems, ...others } = await checkSociaDeliveryAvailability([
      item(SNEAKER, '24', 24),
      item(SNEAKER, '', 48),
      item(DRESS, 'CH', null),
      item(ONE_STORE, '24', 24),
      item(SOLD_OUT, '24', 24),
      item(SNEAKER, '99', 99),
      item('999999', '24', 24),
    ]);
    expect(
      availableItems.map((each) => [each.is_available_online, each.is_available_pickup]),
    ).toEqual([
      [true, true],
      [true, true],
      [true, true],
      [false, true],
    ]);
    expect(others).toMatchObject({
      itemsWithoutStoreInventory: [{ product_id: SOLD_OUT }],
      itemsWithoutSizeAvailability: [{ size: 99 }, { product_id: '999999' }],
    });
  });
});

test('substitutes are offered for what a store lacks', async () => {
  const [answer] = await getSimilarProducts({
    storeId: '12',
    originProducts: [{ name: 'Tenis', product_id: SNEAKER, size: 49, corrida: '' }],
  });
  expect(answer?.origin_product_id).toBe(SNEAKER);
  expect(answer?.similar_products?.length).toBeGreaterThan(1);
  expect(answer?.similar_products?.[0]).toHaveProperty('price_member');
});
