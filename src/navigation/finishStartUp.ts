import { getAppTutorialInformation } from '@/services/appGuideService';
import { init as startMonitoring } from '@/services/monitoring';
import { getEstimatedDefaultTime } from '@/services/storesService';
import { updateCart } from '@/state/cart/cartOperations';
import { resetEstimateDeliveryTime } from '@/state/checkoutStores/checkoutStoresSlice';
import { verifyUserRole } from '@/state/login/verifyUserRole';
import type { AppThunk } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';

/** What can wait until the shop is open. */
export const finishStartUp = (): AppThunk<Promise<void>> => async (dispatch) => {
  await getEstimatedDefaultTime();
  await startMonitoring().catch((error) => CrashReporter.recordError('startMonitoring', error));
  void dispatch(verifyUserRole());
  dispatch(resetEstimateDeliveryTime());
  void getAppTutorialInformation();
  void dispatch(updateCart());
};
