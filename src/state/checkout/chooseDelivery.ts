/*
 * Has the cart take a delivery to an address or a pickup in a store, and records it in the state
 * once the cart has it. Both ways build a plan, send it with sendPlan, reread the totals and end
 * in a single deliverySubmitted; a home delivery first waits for the addresses to settle.
 * watchCheckoutVisit gives a check that is asked again after waiting, so that a visit that has
 * ended gets false and leaves what was submitted alone.
 */
import { MAGENTO_SHIPPING_REGION_ID } from '@/config/constants';
import type { Cart } from '@/domain/cart';
import type { CustomerAddress } from '@/domain/customer';
import { type AddressEstimate, getBillingAddress } from '@/domain/deliveryAddresses';
import {
  type DeliveryPlan,
  type HomeDelivery,
  planHomeDelivery,
  planStorePickup,
} from '@/domain/deliveryChoice';
import { CHECKOUT_TYPE, DELIVERY_METHOD, DELIVERY_TYPE } from '@/domain/deliveryMethods';
import type { CartPickupStore } from '@/domain/pickupStores';
import { sum } from '@/domain/prices';
import { getAppVersion } from '@/platform/deviceInfo';
import { validateZipCode } from '@/services/affiliationService';
import { validateZipCodeAddresses } from '@/state/cache/cacheOperations';
import { getCartTotalList } from '@/state/cart/cartReading';
import { selectCart } from '@/state/cart/cartSelectors';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import { selectEstimatesForAddresses } from '@/state/checkoutStores/checkoutStoresSelectors';
import { deliverySubmitted } from '@/state/checkoutStores/checkoutStoresSlice';
import { settleAddresses } from '@/state/shippingAddresses/settleAddresses';
import type { AppThunk } from '@/state/store';
import {
  selectContactAddresses,
  selectUserAddresses,
  selectUserCustomerData,
} from '@/state/user/userSelectors';
import { CrashReporter } from '@/utils/crashReporter';
import { logInfo, logWarning } from '@/utils/logger';
import { CHECKOUT, ORDER } from '@/utils/logSteps';
import { showToastError } from '@/utils/toast';
import { getEstimatesForAddresses } from './checkoutStoresOperations';
import { sendShippingInformation } from './shippingInformationOperations';
import { watchCheckoutVisit } from './visitWatch';

type SelectedPlan = NonNullable<ReturnType<typeof planHomeDelivery>>;
/**
 * The fields left out are looked up by makePlan, so that a caller passes just an id, and the
 * address is read from the state after settleAddresses.
 */
type HomeDeliveryChoice = Omit<HomeDelivery, 'address' | 'ownAddresses' | 'places' | 'customer'> & {
  addressId: CustomerAddress['id'];
};

/**
 * Has the order brought to an address or to a pickup point. Answers whether the cart knows it; what
 * was submitted is in the state only then, and as a whole.
 */
export const submitHomeDelivery =
  (choice: HomeDeliveryChoice): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // Taken before the first wait: a watch started later could belong to the next visit and let an
    // abandoned delivery through.
    const isWanted = watchCheckoutVisit();
    const isForClient = choice.type === DELIVERY_TYPE.CONTACT_ADDRESS;
    if (!(await dispatch(settleAddresses(isForClient, isWanted)))) return false;
    const plan = await dispatch(makePlan(choice));
    // Asked before the missing plan is reported, or a visit that has ended would still show its
    // toast in the next one.
    if (!isWanted()) return false;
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
    if (!(await dispatch(sendPlan(plan)))) return false;
    const hasDevolutionGuide = deliveryMethod === DELIVERY_METHOD.RETURN_DELIVERY;
    // The totals depend on the address that the cart has just been given, and feeOf reads them
    // below, so they are fetched after sending. Without them the fee is unknown and nothing is
    // recorded.
    const isPriced = await dispatch(getCartTotalList({ hasDevolutionGuide }));
    if (!isWanted()) return false;
    if (!isPriced) {
      showToastError(NOT_SENT);
      return false;
    }
    // One action carries all five fields, so that subscribers don't see a checkout type without
    // its delivery. The fee comes from the new totals: shipping of 79 and a guide of 30 give 109.
    // A digital order has no selected delivery.
    dispatch(
      deliverySubmitted({
        checkoutType: CHECKOUT_TYPE.DELIVERY,
        deliverySelected: choice.isDigital ? null : plan.selected,
        scheduleSelected: null,
        delivery: { ...plan.delivery, shipping_fee: feeOf(selectCart(getState())) },
        deliverToFinalCustomer: choice.type !== DELIVERY_TYPE.SOCIA_ADDRESS,
      }),
    );
    return true;
  };

/**
 * Answers undefined when the address or a payer is missing, or when days are needed and none are
 * known; the caller turns that into a toast.
 */
const makePlan =
  ({ addressId, ...choice }: HomeDeliveryChoice): AppThunk<Promise<SelectedPlan | undefined>> =>
  async (dispatch, getState) => {
    const ownAddresses = selectUserAddresses(getState());
    const isForClient = choice.type === DELIVERY_TYPE.CONTACT_ADDRESS;
    const addresses = isForClient ? selectContactAddresses(getState()) : ownAddresses;
    const address = addresses.find(({ id }) => id === addressId);
    // For a client's address or a new membership the payer is picked from the customer's own
    // addresses. Otherwise the one address both receives and pays.
    const isBilledApart = isForClient || choice.membership === 'membership';
    const payer = isBilledApart ? getBillingAddress(ownAddresses) : address;
    if (!address || !payer) return undefined;
    // Who becomes a member gets her catalogs, whether or not anybody knows when.
    const needsDays = !choice.point && !choice.membership;
    // With a point or a membership the caller's estimate is taken as it is. Otherwise it is looked
    // up for the postcode of the address, and null or a minimumDays of 0 ends without a plan.
    const estimate = needsDays ? await dispatch(findEstimate(address)) : choice.estimate;
    if (needsDays && !estimate?.minimumDays) return undefined;
    const postcodes = [payer.postcode, address.postcode];
    const places = await dispatch(validateZipCodeAddresses(postcodes));
    // Places are matched to postcodes by position, payer first, even when both codes are the same.
    // A postcode without a place is only logged, and planning goes on.
    const unplaced = postcodes.find((_, index) => !places[index]);
    if (unplaced !== undefined) {
      logWarning({
        messsage: `Error getting zipcode data for addresses: no place for ${unplaced}`,
        step: CHECKOUT.GET_POSTAL_CODE_DATA,
      });
    }
    const customer = selectUserCustomerData(getState());
    // The estimate stands after the spread choice, so that the one just looked up replaces the
    // caller's.
    return planHomeDelivery({ ...choice, estimate, address, ownAddresses, places, customer });
  };

/** She may have moved it to another postal code since she chose it. */
export const findEstimate =
  ({ postcode }: CustomerAddress): AppThunk<Promise<AddressEstimate>> =>
  async (dispatch, getState) => {
    await dispatch(getEstimatesForAddresses([postcode]));
    return selectEstimatesForAddresses(getState())[postcode] ?? null;
  };

/** What the delivery costs by the last totals, with a return guide. */
const feeOf = ({ shippingAmount = 0, customTotals }: Cart): number =>
  sum([shippingAmount, customTotals?.devolution_guide_price ?? 0]);

/** Keeps the order in a store, where she collects it. Answers whether the cart knows it. */
export const submitStorePickup =
  (store: CartPickupStore): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isWanted = watchCheckoutVisit();
    const regionId = await findRegion(store.postal_code);
    if (!isWanted()) return false;
    const plan = planStorePickup(store, selectUserCustomerData(getState()), regionId);
    logInfo({
      message: 'Order step 1 - pickup selected',
      step: ORDER.VALIDATION,
      delivery: plan.delivery,
      shippingData: plan.shipping,
      scheduleData: plan.selected,
      appVersion: getAppVersion(),
    });
    if (!(await dispatch(sendPlan(plan)))) return false;
    // The store hands the order over, whatever the totals say by now.
    await dispatch(getCartTotalList({ hasDevolutionGuide: false }));
    if (!isWanted()) return false;
    // Next time she may be elsewhere, or her position comes late.
    dispatch(choseInCheckout({ storeId: store.store_id }));
    // The fee stays as planned: unlike a home delivery, nothing from the totals is added.
    dispatch(
      deliverySubmitted({
        checkoutType: CHECKOUT_TYPE.PICKUP,
        deliverySelected: null,
        scheduleSelected: plan.selected,
        delivery: plan.delivery,
        deliverToFinalCustomer: false,
      }),
    );
    return true;
  };

const sendPlan =
  ({ carrier, billing, shipping }: DeliveryPlan): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // Starts without a wait after the caller's own check, so both watches mean the same visit.
    const isWanted = watchCheckoutVisit();
    const isSent = await dispatch(sendShippingInformation(carrier, billing, shipping));
    // Comes before the toast and the answer: even a successful sending counts as false once she
    // has left.
    if (!isWanted()) return false;
    if (!isSent) showToastError(NOT_SENT);
    return isSent;
  };

const NOT_SENT = 'Hubo un problema al cargar la información. Vuelva a intentarlo mas tarde';

/**
 * A missing postal code, a failed lookup and a state without internal_id all end in the same
 * default region. A failure is recorded but not thrown, so it doesn't stop the pickup.
 */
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
