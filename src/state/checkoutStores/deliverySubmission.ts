import { MAGENTO_SHIPPING_REGION_ID } from '@/config/constants';
import {
  type DeliveryPlan,
  type HomeDelivery,
  planHomeDelivery,
  planStorePickup,
} from '@/domain/deliveryChoice';
import { CHECKOUT_TYPE, DELIVERY_METHOD, DELIVERY_TYPE } from '@/domain/deliveryMethods';
import type { CartPickupStore } from '@/domain/pickupStores';
import { getAppVersion } from '@/platform/deviceInfo';
import { validateZipCode } from '@/services/affiliationService';
import { getCartTotalList } from '@/state/cart/cartOperations';
import { setDeliverToFinalCustomer } from '@/state/order/orderSlice';
import type { AppThunk } from '@/state/store';
import { selectUserAddresses, selectUserCustomerData } from '@/state/user/userSelectors';
import { CrashReporter } from '@/utils/crashReporter';
import { watchSession } from '@/utils/lateAnswers';
import { logInfo } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { showToastError } from '@/utils/toast';
import { getPostalCodeDataForAddresses } from './checkoutStoresOperations';
import { selectZipCodeDataForAddresses } from './checkoutStoresSelectors';
import {
  checkoutSetDeliveryDetails,
  checkoutStoresUpdateCheckoutType,
  checkoutStoresUpdateDeliverySelected,
  checkoutStoresUpdateScheduleSelected,
} from './checkoutStoresSlice';
import {
  checkoutUpdateDeliveryShippingFee,
  sendShippingInformation,
} from './shippingInformationOperations';

type HomeDeliveryChoice = Omit<HomeDelivery, 'ownAddresses' | 'places' | 'customer'>;

/** Has the order brought to an address or to a pickup point. Answers whether the cart knows it. */
export const submitHomeDelivery =
  (choice: HomeDeliveryChoice): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const makePlan = () =>
      planHomeDelivery({
        ...choice,
        ownAddresses: selectUserAddresses(getState()),
        places: selectZipCodeDataForAddresses(getState()),
        customer: selectUserCustomerData(getState()),
      });
    let plan = makePlan();
    if (!plan) {
      // Its postal code may only have been out of reach for a moment.
      await dispatch(getPostalCodeDataForAddresses());
      if (!isSameSession()) return false;
      plan = makePlan();
    }
    if (!plan) {
      showToastError('Error al seleccionar dirección');
      return false;
    }
    const { deliveryMethod } = plan.selected;
    logInfo({
      message: 'Order step 1 - delivery selected',
      step: ORDER.VALIDATION,
      delivery: plan.delivery,
      shippingValues: plan.delivery.shipping_address,
      typeOfDelivery: deliveryMethod,
      flatRate: plan.carrier,
      estimate: choice.estimate,
      appVersion: getAppVersion(),
    });
    dispatch(setDeliverToFinalCustomer(choice.type !== DELIVERY_TYPE.SOCIA_ADDRESS));
    if (!(await dispatch(sendPlan(plan)))) return false;
    const hasDevolutionGuide = deliveryMethod === DELIVERY_METHOD.RETURN_DELIVERY;
    const isPriced = await dispatch(getCartTotalList({ hasDevolutionGuide }));
    if (!isSameSession()) return false;
    if (!isPriced) {
      showToastError(NOT_SENT);
      return false;
    }
    dispatch(checkoutUpdateDeliveryShippingFee());
    dispatch(checkoutStoresUpdateCheckoutType(CHECKOUT_TYPE.DELIVERY));
    dispatch(checkoutStoresUpdateDeliverySelected(plan.selected));
    return true;
  };

/** Keeps the order in a store, where she collects it. Answers whether the cart knows it. */
export const submitStorePickup =
  (store: CartPickupStore): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const regionId = await findRegion(store.postal_code);
    if (!isSameSession()) return false;
    const plan = planStorePickup(store, selectUserCustomerData(getState()), regionId);
    logInfo({
      message: 'Order step 1 - pickup selected',
      step: ORDER.VALIDATION,
      delivery: plan.delivery,
      shippingData: plan.shipping,
      scheduleData: plan.selected,
      appVersion: getAppVersion(),
    });
    dispatch(setDeliverToFinalCustomer(false));
    if (!(await dispatch(sendPlan(plan)))) return false;
    // The store hands the order over, whatever the totals say by now.
    await dispatch(getCartTotalList({ hasDevolutionGuide: false }));
    if (!isSameSession()) return false;
    dispatch(checkoutStoresUpdateCheckoutType(CHECKOUT_TYPE.PICKUP));
    dispatch(checkoutStoresUpdateDeliverySelected(null));
    dispatch(checkoutStoresUpdateScheduleSelected(plan.selected));
    return true;
  };

const sendPlan =
  ({ carrier, delivery, billing, shipping }: DeliveryPlan): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    dispatch(checkoutSetDeliveryDetails(delivery));
    const isSent = await dispatch(sendShippingInformation(carrier, billing, shipping));
    if (!isSameSession()) return false;
    if (!isSent) showToastError(NOT_SENT);
    return isSent;
  };

const NOT_SENT = 'Hubo un problema al cargar la información. Vuelva a intentarlo mas tarde';

const findRegion = async (postalCode?: string): Promise<number> => {
  if (!postalCode) return MAGENTO_SHIPPING_REGION_ID;
  try {
    const { state } = await validateZipCode(postalCode);
    return Number(state?.internal_id ?? MAGENTO_SHIPPING_REGION_ID);
  } catch (error) {
    CrashReporter.recordError(`Could not validate selected store zip code: ${postalCode}.`, error);
    return MAGENTO_SHIPPING_REGION_ID;
  }
};
