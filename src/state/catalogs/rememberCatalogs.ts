import type { Middleware } from '@reduxjs/toolkit';
import type { CustomerNumber } from '@/domain/customer';
import type { RootState } from '@/state/rootReducer';
import { forgetData, getRecord, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import type { AwaitedCatalog } from './catalogsInitialState';

const { AWAITED_CATALOGS } = STORAGE_IDENTIFIERS;

/** What the shop has accepted or, while it waits for another one, what it will be asked for. */
type RememberedCatalog = Pick<AwaitedCatalog, 'id' | 'accepted' | 'request' | 'result'>;

/**
 * The system may end the app while the shop makes her catalog: the device remembers it until she has seen
 * it, or it couldn't be made.
 */
export const rememberCatalogs: Middleware<object, RootState> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const { awaitedCatalogs: before } = getState().catalogs;
    const result = next(action);
    const { awaitedCatalogs } = getState().catalogs;
    if (awaitedCatalogs !== before) void remember(awaitedCatalogs.flatMap(toRemembered));
    return result;
  };

const remember = async (catalogs: RememberedCatalog[]): Promise<void> => {
  if (catalogs.length > 0) await storeRecord(AWAITED_CATALOGS, catalogs);
  else await forgetData(AWAITED_CATALOGS);
};

/** The search that she would go back to ends with the app. */
const toRemembered = ({
  id,
  accepted,
  request,
  isFinished,
  result,
}: AwaitedCatalog): RememberedCatalog[] => {
  const { returnScreen: _, ...kept } = result;
  if (isFinished && !kept.links) return [];
  const asked = accepted ? { accepted } : { request };
  return [{ id, ...asked, result: kept }];
};

/** This customer's catalogs that are still of use. Others are forgotten. */
export const readRememberedCatalogs = async (
  customerId: CustomerNumber,
): Promise<RememberedCatalog[]> => {
  const catalogs = (await getRecord<RememberedCatalog[]>(AWAITED_CATALOGS)) ?? [];
  const hers = catalogs.filter(({ accepted, request }) =>
    accepted
      ? accepted.customerId === customerId && accepted.validUntil > Date.now()
      : request?.customer_id === customerId,
  );
  if (hers.length === 0) await remember([]);
  return hers;
};
