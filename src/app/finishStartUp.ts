import { followOrders } from '@/navigation/ordersOnTheirWay';
import { onAppReturn } from '@/platform/appReturn';
import { getAppTutorialInformation } from '@/services/appGuideService';
import { init as startMonitoring } from '@/services/monitoring';
import { getEstimatedDefaultTime } from '@/services/storesService';
import { restoreCart } from '@/state/cart/handOverOperations';
import { dropLeftPurchase } from '@/state/checkout/lonePurchase';
import { readRememberedChoices } from '@/state/checkout/rememberChoices';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import { recheckCustomer } from '@/state/session/recheckCustomer';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { readBagNote } from '@/state/waitingGoods/waitingGoods';
import { CrashReporter } from '@/utils/crashReporter';
import { isLeftFromLastTime, STORAGE_IDENTIFIERS, verifyData } from '@/utils/storage';

/** What can wait until the shop is open. */
export const finishStartUp = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  void readRememberedChoices(selectUserCustomerId(getState())).then((choices) =>
    dispatch(choseInCheckout(choices)),
  );
  // None of these waits for another: a slow answer would reach into what she has begun meanwhile.
  void getEstimatedDefaultTime();
  startMonitoring().catch((error) => CrashReporter.recordError('startMonitoring', error));
  void dispatch(recheckCustomer());
  onAppReturn(() => void dispatch(recheckCustomer()));
  void getAppTutorialInformation();
  dispatch(awaitCatalogs()).catch((error) => CrashReporter.recordError('catalogs', error));
  // Once her bag is there, she may be about to pay another one.
  const { alone } = await readBagNote(selectUserCustomerId(getState()));
  await dispatch(restoreCart());
  await dispatch(dropLeftPurchase(alone));
  if (await verifyData(STORAGE_IDENTIFIERS.SENT_ORDER)) await dispatch(followOrders());
};

/** Catalogs that were being made when the app ended; not when Android has only closed its window. */
const awaitCatalogs = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!(await isLeftFromLastTime(STORAGE_IDENTIFIERS.AWAITED_CATALOGS))) return;
  const catalogs = await import('@/state/catalogs/customCatalogOperations');
  await dispatch(catalogs.awaitCatalogsAgain());
};
