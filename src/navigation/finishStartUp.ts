import { getAppTutorialInformation } from '@/services/appGuideService';
import { init as startMonitoring } from '@/services/monitoring';
import { getEstimatedDefaultTime } from '@/services/storesService';
import { updateCart } from '@/state/cart/cartOperations';
import { verifyUserRole } from '@/state/session/verifyUserRole';
import type { AppThunk } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { STORAGE_IDENTIFIERS, verifyData } from '@/utils/storage';
import { confirmOrders } from './confirmOrders';

/** What can wait until the shop is open. */
export const finishStartUp = (): AppThunk<Promise<void>> => async (dispatch) => {
  // She may be looking at her bag already, so it waits for nothing.
  const bag = dispatch(updateCart());
  await getEstimatedDefaultTime();
  await startMonitoring().catch((error) => CrashReporter.recordError('startMonitoring', error));
  void dispatch(verifyUserRole());
  void getAppTutorialInformation();
  await bag;
  if (await verifyData(STORAGE_IDENTIFIERS.LONE_PURCHASE)) {
    const { dropLeftPurchase } = await import('@/state/purchase/purchaseBag');
    await dispatch(dropLeftPurchase());
  }
  if (await verifyData(STORAGE_IDENTIFIERS.SENT_ORDER)) await dispatch(confirmOrders());
};
