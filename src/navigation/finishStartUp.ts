import { isReadyRef } from '@/routes/navigationRef';
import { openFlow } from '@/routes/places';
import { getAppTutorialInformation } from '@/services/appGuideService';
import { init as startMonitoring } from '@/services/monitoring';
import { getEstimatedDefaultTime } from '@/services/storesService';
import { updateCart } from '@/state/cart/cartOperations';
import { verifyUserRole } from '@/state/session/verifyUserRole';
import type { AppThunk } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { STORAGE_IDENTIFIERS, verifyData } from '@/utils/storage';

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
  await dispatch(showSentOrder());
};

/** The last visit may have ended before the customer knew what became of her order. */
const showSentOrder = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!isReadyRef.current || !(await verifyData(STORAGE_IDENTIFIERS.SENT_ORDER))) return;
  const { resumeOrder } = await import('@/state/payment/orderStatusOperations');
  if (!(await dispatch(resumeOrder()))) return;
  if (getState().order.order?.subscription_details) {
    openFlow('SubscriptionFlow', { screen: 'SubscriptionConfirmation' });
  } else openFlow('CheckoutFlow', { screen: 'OrderConfirmation' });
};
