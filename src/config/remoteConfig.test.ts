import { fetchRemoteConfig, remoteConfigs } from './remoteConfig';

const serve = (values: object) =>
  fetch(`${process.env.EXPO_PUBLIC_SANDBOX_URL}/sandbox/remote-config`, {
    method: 'PUT',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(values),
  });

const names = { singular: 'Punto de Entrega', plural: 'Puntos de Entrega' };

test('defaults hold before the first answer', () => {
  expect(remoteConfigs.cartMaxItems()).toBe(50);
  expect(remoteConfigs.mercadoPagoFlag()).toBe(true);
  expect(remoteConfigs.pickitServiceName()).toEqual(names);
  expect(remoteConfigs.checkoutWarning()).toBeUndefined();
  expect(remoteConfigs.appTutorialsVideos()).toHaveLength(5);
});

test('fetched values replace them, unless they are unusable', async () => {
  const warnings = jest.spyOn(console, 'warn').mockImplementation(() => {});
  await serve({
    cart_total_items_max_quantity: '',
    affiliation_status_check_interval_min: '90 minutos',
    minimum_search_results_custom_catalog: 0,
    app_mercadopago: 'no',
    app_pickit: '{"web":true,"app":false}',
    pickit_service_name: '{"singular":',
    new_features: '{}',
    promotion_image: 'null',
  });
  await fetchRemoteConfig();
  expect(remoteConfigs.cartMaxItems()).toBe(50);
  expect(remoteConfigs.affiliationCheckIntervalFlag()).toBe(60);
  expect(remoteConfigs.minimumSearchResultsCustomCatalog()).toBe(0);
  expect(remoteConfigs.mercadoPagoFlag()).toBe(false);
  expect(remoteConfigs.pickitFlag()).toEqual({ web: true, app: false });
  expect(remoteConfigs.pickitServiceName()).toEqual(names);
  expect(remoteConfigs.newFeatures()).toEqual([]);
  expect(remoteConfigs.promotionImage()).toEqual({ active: false });
  expect(warnings).toHaveBeenCalledTimes(3);
});
