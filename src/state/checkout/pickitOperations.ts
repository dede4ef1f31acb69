import { remoteConfigs } from '@/config/remoteConfig';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import { getPickitBudget, getPickitEstimate } from '@/services/pickupPointService';
import { getPickitInfoForCurrentCart, selectCart } from '@/state/cart/cartSelectors';
import { getPickitDataSuccess, getPickitPointBudgetSuccess } from '@/state/cart/cartSlice';
import { selectCheckoutChoices } from '@/state/checkoutChoices/checkoutChoicesSelectors';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import type { AppThunk } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { CrashReporter } from '@/utils/crashReporter';
import { showToast } from '@/utils/toast';
import { toastBoard } from '@/utils/toastBoard';
import { getEstimateForPickitPoint } from './checkoutStoresOperations';
import { latestOfVisit, watchCheckoutVisit } from './visitWatch';

const estimates = latestOfVisit();

/**
 * The checkout opens. A way to get the order that she had chosen, and that isn't offered any more, gives
 * way to her own door. A pickup point is chosen on a page that each visit gets anew.
 */
export const offerDeliveryTypes =
  (hasPickupPoints: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameVisit = watchCheckoutVisit();
    const findPage = () => dispatch(getPickitEsimateForCart());
    // One lost request would hide the points for the whole visit.
    if (hasPickupPoints && (await findPage()) === false && isSameVisit()) await findPage();
    if (!isSameVisit()) return;
    const { type } = selectCheckoutChoices(getState());
    const { mapUrl, uuid } = getPickitInfoForCurrentCart(getState());
    const canShipToClients =
      selectUserIsSocia(getState()) && remoteConfigs.shipOrderCustomerHouseFeature();
    const isOffered =
      type === DELIVERY_TYPE.PICKIT_ADDRESS
        ? Boolean(mapUrl && uuid)
        : type !== DELIVERY_TYPE.CONTACT_ADDRESS || canShipToClients;
    if (!isOffered) dispatch(choseInCheckout({ type: DELIVERY_TYPE.SOCIA_ADDRESS }));
    else if (type !== DELIVERY_TYPE.PICKIT_ADDRESS) return;
    // The page asks for a point anyway. Where her balance has gone is said only once.
    if (isOffered && toastBoard.read('info')) return;
    const text1 = isOffered
      ? 'Elige de nuevo dónde quieres recoger tu pedido.'
      : 'El tipo de envío que elegiste no está disponible. Revisa a dónde va tu pedido.';
    showToast({ type: 'info', text1, isLong: true });
  };

/** Without a point there is still her own door. */
export const leavePickupPoints = (): AppThunk => (dispatch, getState) => {
  if (selectCheckoutChoices(getState()).type !== DELIVERY_TYPE.PICKIT_ADDRESS) return;
  dispatch(choseInCheckout({ type: DELIVERY_TYPE.SOCIA_ADDRESS }));
};

/** Asks where a pickup point for this bag can be chosen. */
export const getPickitEsimateForCart =
  (): AppThunk<Promise<false | undefined>> => async (dispatch, getState) => {
    const { id } = selectCart(getState());
    const isAwaited = estimates.begin();
    try {
      const estimate = await getPickitEstimate(selectCart(getState()), getState().user);
      if (isAwaited() && selectCart(getState()).id === id) dispatch(getPickitDataSuccess(estimate));
      return undefined;
    } catch (error) {
      CrashReporter.recordError('getPickitEsimateForCart', error);
      return false;
    }
  };

/** Asks which point was chosen, and when an order gets there. */
export const getPickitBudgetForPoint =
  (): AppThunk<Promise<false | undefined>> => async (dispatch, getState) => {
    const { uuid } = getPickitInfoForCurrentCart(getState());
    try {
      const point = await getPickitBudget(uuid);
      if (getPickitInfoForCurrentCart(getState()).uuid !== uuid) return undefined;
      dispatch(getPickitPointBudgetSuccess(point));
      void dispatch(getEstimateForPickitPoint());
      return undefined;
    } catch (error) {
      CrashReporter.recordError('getPickitBudgetForPoint', error);
      return false;
    }
  };
