import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { MissingLine } from '@/domain/availability';
import type { PickitData } from '@/domain/cart';
import { getBillingAddress, tellAddress } from '@/domain/deliveryAddresses';
import { canHaveReturnGuide, getDeliveryTypePrice } from '@/domain/deliveryChoice';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import { useNextAction } from '@/screens/Checkout/nextAction';
import { removeItemsFromCart, updateCartItemQuantity } from '@/state/cart/cartOperations';
import { getCartTotalList } from '@/state/cart/cartReading';
import {
  getPickitInfoForCurrentCart,
  getTotalLoadingStateSelector,
  selectCart,
} from '@/state/cart/cartSelectors';
import { removePickitPoint } from '@/state/cart/cartSlice';
import { submitHomeDelivery, submitStorePickup } from '@/state/checkout/chooseDelivery';
import { getPickitBudgetForPoint, leavePickupPoints } from '@/state/checkout/pickitOperations';
import { selectCheckoutChoices } from '@/state/checkoutChoices/checkoutChoicesSelectors';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import { setDeliveryPrice } from '@/state/checkoutPayment/checkoutPaymentSlice';
import {
  selectCheckoutStateStatus,
  selectChosenStore,
  selectEstimateForPickitPoint,
  selectShippingInfoLoading,
} from '@/state/checkoutStores/checkoutStoresSelectors';
import { checkoutLoading, deliveryWithdrawn } from '@/state/checkoutStores/checkoutStoresSlice';
import type { AppDispatch, AppThunk } from '@/state/store';
import { selectUserAddresses, selectUserCustomerData } from '@/state/user/userSelectors';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import { useSheets } from '@/utils/useSheets';
import { emailVal } from '@/utils/validationRules';
import { CheckoutWarning } from './CheckoutWarning';
import { ChosenPoint } from './ChosenPoint';
import { DeliveryAddresses } from './DeliveryAddresses';
import { OwnAddressNeeded } from './OwnAddressNeeded';
import { PickitMapWebView } from './PickitMapWebView';
import { PickupStores } from './PickupStores';
import { ReturnGuide } from './ReturnGuide';
import { SelectShippingType } from './SelectShippingType';
import { UnavailableProductsModal } from './UnavailableProductsModal';
import { useBagSupply } from './useBagSupply';
import { useCanBeBilled } from './useCanBeBilled';
import { useChosenAddress } from './useChosenAddress';
import { useKnownAddresses } from './useKnownAddresses';

interface ShippingTypeStepProps {
  /** The step is open. Closed, it keeps what was chosen. */
  isActive: boolean;
  /** The choice is in the state, and so are the totals that follow from it. */
  onFinishStep: () => void;
  /** Turns on when she was sent back, because something is no longer to be had. */
  reset: boolean;
  pickitData: PickitData | undefined;
  /** The page on which she chooses a pickup point. */
  showPickitModal: boolean;
  setShowPickitModal: (isShown: boolean) => void;
  /** How many pages of a long list she has scrolled through. */
  pages: number;
}

/** How the order gets to her. */
export const ShippingTypeStep = ({
  isActive,
  onFinishStep,
  reset,
  pickitData,
  showPickitModal,
  setShowPickitModal,
  pages,
}: ShippingTypeStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const cart = useSelector(selectCart);
  const isPricing = useSelector(getTotalLoadingStateSelector);
  const isSending = useSelector(selectShippingInfoLoading);
  const storesStatus = useSelector(selectCheckoutStateStatus);
  const store = useSelector(selectChosenStore);
  const pointEstimate = useSelector(selectEstimateForPickitPoint);
  const ownAddresses = useSelector(selectUserAddresses);
  const { email = '' } = useSelector(selectUserCustomerData);
  const canBeReached = emailVal.validate?.(email) === true;
  const { type, ...choices } = useSelector(selectCheckoutChoices);
  const [isSubmitting, setSubmitting] = useState(false);
  const { sheet, showSheet, closeSheet } = useSheets<'missing'>();
  const isAtStore = type === DELIVERY_TYPE.STORE_ADDRESS;
  const isAtPoint = type === DELIVERY_TYPE.PICKIT_ADDRESS;
  const isForClient = type === DELIVERY_TYPE.CONTACT_ADDRESS;
  const known = useKnownAddresses(isForClient);
  const { options, chosen, choose } = useChosenAddress(
    isForClient,
    known.status === Status.SUCCESS,
  );
  const payer = isForClient ? getBillingAddress(ownAddresses) : chosen?.address;
  const canBeBilled = useCanBeBilled(payer);
  const { coords, unavailable, findStoresAgain } = useBagSupply(reset);
  const isLocked = isPricing || isSending || isSubmitting;
  const missing = (isAtStore ? store?.unavailableProds : unavailable) ?? [];
  const point = isAtPoint && pickitData?.point?.direccion ? pickitData.point : undefined;
  const price = getDeliveryTypePrice(type, cart);
  const offersReturnGuide = canHaveReturnGuide(type, cart);
  const hasReturnGuide = offersReturnGuide && choices.hasReturnGuide;
  const isEstimating = chosen?.estimate === undefined && chosen?.problems.length === 0;

  useEffect(() => {
    if (isActive) dispatch(setDeliveryPrice(price));
  }, [dispatch, isActive, price]);

  /** The totals count it again once she goes on with it. */
  const leaveOutReturnGuide = () => {
    if (!cart.customTotals?.devolution_guide_price) return;
    dispatch(deliveryWithdrawn());
    void dispatch(getCartTotalList({ hasDevolutionGuide: false }));
  };

  const changeReturnGuide = (isWanted: boolean) => {
    if (!isWanted) leaveOutReturnGuide();
    dispatch(choseInCheckout({ hasReturnGuide: isWanted }));
  };

  const changeType = (next: DELIVERY_TYPE) => {
    const opensMap = next === DELIVERY_TYPE.PICKIT_ADDRESS;
    if (next !== type) {
      dispatch(deliveryWithdrawn());
      leaveOutReturnGuide();
      dispatch(choseInCheckout({ type: next }));
    }
    if (!opensMap || !point) dispatch(removePickitPoint());
    setShowPickitModal(opensMap && !point);
  };

  const openPickitModal = () => {
    dispatch(removePickitPoint());
    setShowPickitModal(true);
  };

  // In this visit or an earlier one.
  const hasChosenPoint = useRef(isAtPoint);
  const closePickitModal = async () => {
    const hasPoint = await dispatch(findPoint());
    if (hasPoint) hasChosenPoint.current = true;
    setShowPickitModal(false);
    if (!hasPoint) dispatch(leavePickupPoints());
  };

  // She has left the checkout from the map. Next time she isn't asked to choose again what she never chose.
  useEffect(
    () => () => {
      if (!hasChosenPoint.current) dispatch(leavePickupPoints());
    },
    [dispatch],
  );

  const submission = (): AppThunk<Promise<boolean>> | undefined => {
    if (type === DELIVERY_TYPE.STORE_ADDRESS) return store && submitStorePickup(store);
    if (!chosen) return undefined;
    const estimate = (isAtPoint ? pointEstimate : chosen.estimate) ?? null;
    return submitHomeDelivery({
      ...{ type, point, estimate, hasReturnGuide },
      addressId: chosen.address.id,
    });
  };

  const submit = async () => {
    if (missing.length) {
      showSheet('missing');
      return;
    }
    const operation = submission();
    if (!operation || isSubmitting) return;
    setSubmitting(true);
    const isDone = await dispatch(operation);
    setSubmitting(false);
    if (isDone) onFinishStep();
  };

  /** What there is of a line stays. */
  const removeMissing = async (lines: MissingLine[]) => {
    closeSheet('missing');
    dispatch(checkoutLoading());
    const gone = lines.filter(({ left }) => left === 0);
    if (gone.length > 0) await dispatch(removeItemsFromCart(gone));
    for (const { itemId, left } of lines) {
      if (itemId && left > 0) await dispatch(updateCartItemQuantity(itemId, left));
    }
  };

  const isReady = () => {
    if (isAtStore) return storesStatus === Status.SUCCESS && store !== undefined;
    if (!chosen) return false;
    if (isAtPoint) return canBeBilled && point !== undefined && !showPickitModal;
    return canBeReached && chosen.isUsable && (canBeBilled || !isForClient);
  };
  const tellDestination = () => {
    // Her bag may have grown since she chose it, and its row stands among the last.
    if (isAtStore) {
      return store && `Tienda ${store.store_name}${missing.length > 0 ? ': no tiene todo' : ''}`;
    }
    if (point) return point.name;
    if (!chosen) return undefined;
    const place = tellAddress(chosen.address);
    return isForClient ? `${chosen.address.firstname}, ${place}` : place;
  };
  useNextAction(1, {
    about: isReady() ? tellDestination() : undefined,
    label: isAtStore ? 'Siguiente' : 'Continuar con esta dirección',
    testID: isAtStore ? undefined : 'continue-with-this-address',
    disabled: !isReady() || isLocked,
    isLoading: isSubmitting || (!isAtStore && !isAtPoint && isEstimating),
    onPress: () => void submit(),
  });

  const returnGuide = offersReturnGuide && (
    <ReturnGuide isChosen={hasReturnGuide} disabled={isLocked} onChange={changeReturnGuide} />
  );

  return (
    <View style={styles.step}>
      <SelectShippingType
        selectedTypeShippingIndex={type}
        disabled={isLocked}
        onChange={changeType}
        estimate={chosen?.estimate}
        unavailable={unavailable}
        pickitData={pickitData}
      />
      {/* Above the clients: whoever has many never comes to the end of their list. */}
      {(isForClient || point) && <OwnAddressNeeded address={payer} isComplete={canBeBilled} />}
      {isAtStore ? (
        <PickupStores coords={coords} disabled={isLocked} onRetry={findStoresAgain} />
      ) : showPickitModal && pickitData?.mapUrl ? (
        <PickitMapWebView htmlSource={pickitData.mapUrl} onClose={() => void closePickitModal()} />
      ) : point ? (
        <ChosenPoint point={point} onEdit={openPickitModal}>
          {returnGuide}
        </ChosenPoint>
      ) : (
        <DeliveryAddresses
          isContactDelivery={isForClient}
          canBeReached={canBeReached}
          status={known.status}
          onRetry={known.retry}
          options={options}
          chosen={chosen}
          disabled={isLocked}
          pages={pages}
          onChoose={choose}
        >
          <CheckoutWarning />
          {returnGuide}
        </DeliveryAddresses>
      )}
      <UnavailableProductsModal
        isVisible={sheet === 'missing'}
        setIsVisible={() => closeSheet('missing')}
        cartItems={missing}
        storeId={store?.store_id ?? ''}
        onDeleteCartItems={() => void removeMissing(missing)}
      />
    </View>
  );
};

/** Answers whether she has chosen one. A lost answer alone doesn't send the order elsewhere. */
const findPoint = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const read = () => dispatch(getPickitBudgetForPoint());
  if ((await read()) === false && (await read()) === false) showToastError(POINT_UNKNOWN);
  return Boolean(getPickitInfoForCurrentCart(getState()).point?.direccion);
};

const POINT_UNKNOWN = 'No pudimos consultar tu punto de entrega. Elígelo de nuevo.';

const styles = StyleSheet.create({
  step: { gap: 24, paddingHorizontal: 16, paddingBottom: 24 },
});
