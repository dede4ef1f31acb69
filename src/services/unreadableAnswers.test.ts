import { getCatalogs } from './catalogsService';
import { getMyHistoricOrders } from './orderHistoryService';
import { getRelatedProducts } from './productService';
import { failNext, startSessionForTests } from './signInForTests';
import { getStockAlerts } from './stockAlertService';

const MEMBER = '100001';
const criteria = {
  division: 'CALZADO',
  section: 'DAMAS',
  category: 'TENIS',
  subcategory: 'CASUAL',
};

test.each([
  {
    path: '/v1/search/products/recommendations',
    body: null,
    read: () => getRelatedProducts({ ...criteria, name: 'Tenis', catalogs: [], shuffle: true }),
  },
  {
    path: `/v1/alerts/customers/${MEMBER}/stock-alerts`,
    body: {},
    read: () => getStockAlerts(MEMBER, '412306'),
  },
  { path: '/v1/api-composer/catalogs', body: {}, read: getCatalogs },
  {
    path: '/v1/api-composer/orders/historic',
    body: {},
    read: () => getMyHistoricOrders(MEMBER, 1, 'delivery'),
  },
])('$path fails with what is no list', async ({ path, body, read }) => {
  await startSessionForTests('socia@corvessa.example', 'socia123');
  await failNext(path, { body, times: 2 });
  await expect(read()).rejects.toThrow();
  expect(await read()).toBeTruthy();
});
