import { getShippingAddress, isEstimated } from '@/domain/deliveryAddresses';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import { getPackageSkus } from '@/domain/onboarding';
import { OrderType } from '@/domain/orderCodes';
import type { MembershipKind } from '@/domain/purchaseKinds';
import { selectCart } from '@/state/cart/cartSelectors';
import {
  selectorCatalogSelected,
  selectorRenewCatalogSelected,
} from '@/state/catalogOnboarding/catalogOnboardingSelectors';
import { findEstimate, submitHomeDelivery } from '@/state/checkout/chooseDelivery';
import { dropLeftPurchase } from '@/state/checkout/lonePurchase';
import { getOpenCheckout, watchCheckoutVisit } from '@/state/checkout/visitWatch';
import { selectEstimatesForAddresses } from '@/state/checkoutStores/checkoutStoresSelectors';
import { confirmBoughtMembership } from '@/state/payment/confirmBought';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserAddresses, selectUserCustomerId } from '@/state/user/userSelectors';
import { noteLeftPurchase, readBagNote } from '@/state/waitingGoods/waitingGoods';
import { leaveCheckout, leaveConfirmation, openCheckout } from './checkoutVisit';
import { agreeToAnother } from './inside/buyAnother';
import { hasJoined } from './inside/hasJoined';
import type { OrderProblem } from './inside/orderCheck';
import { forgetMembershipEnd, watchMembershipEnd } from './inside/renewedElsewhere';
import { createOrder } from './orderCreationOperations';
import { bagAlone, holdsOnly, type LonePurchase } from './purchaseBag';

// Joining, converting an account and renewing: each is an order of its own, put together, paid and
// confirmed like every other one.

/** What she has chosen to buy; nothing before that. */
export const selectMembershipPurchase = (
  state: RootState,
  kind: MembershipKind,
): LonePurchase | undefined => {
  if (kind === 'renewal') {
    const renewal = selectorRenewCatalogSelected(state);
    return renewal ? { skus: [renewal.product_sku] } : undefined;
  }
  const catalogs = selectorCatalogSelected(state);
  return catalogs ? { skus: getPackageSkus(catalogs) } : undefined;
};

/** Whether it is in her bag, and nothing else would be paid along. */
export const selectIsBaggedAlone = (state: RootState, kind: MembershipKind): boolean => {
  const purchase = selectMembershipPurchase(state, kind);
  return purchase !== undefined && holdsOnly(state, purchase.skus);
};

/** The way to a membership opens: what she has by now is what she knows of. */
export const beginMembership = (kind: MembershipKind): AppThunk<Promise<void>> =>
  kind === 'renewal' ? watchMembershipEnd() : async () => {};

/** Printed catalogs are sent to her address; for all else the order only has to name one. */
export const selectIsPrinted = (state: RootState, kind: MembershipKind): boolean =>
  kind !== 'renewal' && selectorCatalogSelected(state)?.type === 'IMPRESO';

/** Nobody brings printed catalogs to where she lives. */
export const selectIsUndelivered = (state: RootState, kind: MembershipKind): boolean => {
  const address = getShippingAddress(selectUserAddresses(state));
  if (!address || !selectIsPrinted(state, kind)) return false;
  const estimate = selectEstimatesForAddresses(state)[address.postcode];
  return isEstimated(estimate) && !estimate?.id;
};

/**
 * The payment opens: the purchase is in the bag, and priced for where it goes. Answers whether it can
 * be paid.
 */
export const setOrderCatalog =
  (kind: MembershipKind): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const opening = dispatch(openCheckout(kind));
    const isWanted = watchCheckoutVisit();
    await opening;
    const purchase = selectMembershipPurchase(getState(), kind);
    // Whoever has paid and closed the provider's page too early doesn't pay again.
    if (!purchase || (await dispatch(confirmBoughtMembership(kind))) || !isWanted()) return false;
    if (kind === 'membership' && (await dispatch(hasJoined()))) return false;
    if (!isWanted() || !(await dispatch(agreeToAnother(kind, isWanted)))) return false;
    // Opened anew meanwhile, the payment needs it.
    const isOpen = () => getOpenCheckout() === kind;
    if (!(await dispatch(bagAlone(purchase, isOpen))) || !isWanted()) return false;
    return (await dispatch(estimateAddress(kind))) && isWanted();
  };

/** Tells the order which address is hers, and what sending it there costs. */
export const estimateAddress =
  (kind: MembershipKind): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const address = getShippingAddress(selectUserAddresses(getState()));
    if (!address) return false;
    const isDigital = !selectIsPrinted(getState(), kind);
    const estimate = isDigital ? null : await dispatch(findEstimate(address));
    if (selectIsUndelivered(getState(), kind)) return false;
    return dispatch(
      submitHomeDelivery({
        type: DELIVERY_TYPE.SOCIA_ADDRESS,
        addressId: address.id,
        estimate,
        hasReturnGuide: false,
        membership: kind,
        isDigital,
      }),
    );
  };

/** Orders what she has chosen and takes its payment. Called again, it pays the order that exists. */
export const makePayment =
  (kind: MembershipKind): AppThunk<Promise<OrderProblem[]>> =>
  (dispatch, getState) => {
    if (kind === 'renewal') return dispatch(createOrder(OrderType.ECOMMERCE, undefined, kind));
    const details = selectorCatalogSelected(getState())?.subscription_details;
    return dispatch(createOrder(OrderType.ONBOARDING, details, kind));
  };

/**
 * From its confirmation, where she doesn't see what she would pay: an order that is over has taken its bag
 * along, and another phone may have filled the next one.
 */
export const retryPayment =
  (kind: MembershipKind): AppThunk<Promise<OrderProblem[]>> =>
  async (dispatch, getState) => {
    if (!selectIsBaggedAlone(getState(), kind)) return ['changed'];
    return dispatch(makePayment(kind));
  };

/** However it ended: nothing of it stays in her bag. */
export const leaveMembership =
  (kind: MembershipKind): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const purchase = selectMembershipPurchase(getState(), kind);
    // Read before it is forgotten: one that she chose earlier may not have made room for the last one.
    const customerId = selectUserCustomerId(getState());
    const left = readBagNote(customerId);
    forgetMembershipEnd();
    dispatch(leaveCheckout());
    dispatch(leaveConfirmation());
    if (!purchase) return;
    const skus = [...purchase.skus, ...(await left).alone];
    // Until it is out of the bag, the shop needn't know it as a product.
    if (selectCart(getState()).items.some(({ sku }) => skus.includes(sku))) {
      await noteLeftPurchase(customerId, skus);
    }
    await dispatch(dropLeftPurchase(skus));
  };
