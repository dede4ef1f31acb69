/*
 * Runs both catalog loads against the real store while chosen requests are made to fail, and
 * checks what the state holds afterwards; the store is shared, so a later load starts from what an
 * earlier one left.
 */
import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { showToastError } from '@/utils/toast';
import { fetchCatalogs, fetchRenewCatalogs } from './catalogOnboardingOperations';
import { selectCatalogState } from './catalogOnboardingSelectors';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const offeredKinds = () => new Set(selectCatalogState(getState()).catalogs.map(({ type }) => type));

test('printed catalogs are offered only while all of them are in stock', async () => {
  await dispatch(fetchCatalogs());
  expect(offeredKinds()).toEqual(new Set(['DIGITAL', 'IMPRESO']));
  // One lost answer takes none of them away.
  const offered = selectCatalogState(getState()).catalogs;
  await failNext('/v1/onboarding-packages', { drop: true });
  await failNext('/v1/inventories', { drop: true });
  await dispatch(fetchCatalogs());
  expect(selectCatalogState(getState()).catalogs).toEqual(offered);
  // With no stock answer for the printed catalogs, their packages are marked disabled and the
  // selector filters them out, while digital ones need no stock.
  await failNext('/v1/inventories', { status: 404, times: 100 });
  await dispatch(fetchCatalogs());
  expect(offeredKinds()).toEqual(new Set(['DIGITAL']));
});

test('renewals come with their benefits, and stay when they cannot be read again', async () => {
  await dispatch(fetchRenewCatalogs());
  const { renewCatalogs, benefits } = getState().catalogOnboarding;
  expect(renewCatalogs.length).toBeGreaterThan(0);
  expect(benefits.length).toBeGreaterThan(0);
  // Only the benefits fail, but that rejects the joint read, so the renewals loaded before must
  // stay beside the failed status.
  await failNext('/v1/affiliation-renewal/benefits');
  await dispatch(fetchRenewCatalogs());
  expect(getState().catalogOnboarding).toMatchObject({ renewCatalogs, status: 'failed' });
  expect(showToastError).toHaveBeenCalledWith('No se pudo obtener los catálogos');
});
