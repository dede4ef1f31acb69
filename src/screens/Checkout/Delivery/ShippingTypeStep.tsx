import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { CartLine, PickitData } from '@/domain/cart';
import { tellAddress } from '@/domain/deliveryAddresses';
import { getDeliveryTypePrice } from '@/domain/deliveryChoice';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import { useNextAction } from '@/screens/Checkout/nextAction';
import { getCartTotalList, removeItemsFromCart } from '@/state/cart/cartOperations';
import {
  getPickitInfoForCurrentCart,
  getTotalLoadingStateSelector,
  selectCart,
} from '@/state/cart/cartSelectors';
import { removePickitPoint } from '@/state/cart/cartSlice';
import { submitHomeDelivery, submitStorePickup } from '@/state/checkout/chooseDelivery';
import { getPickitBudgetForPoint } from '@/state/checkout/pickitOperations';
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
  const hasOwnAddress = useSelector(selectUserAddresses).length > 0;
  const { email = '' } = useSelector(selectUserCustomerData);
  const canBeReached = emailVal.validate?.(email) === true;
  const [type, setType] = useState(DELIVERY_TYPE.SOCIA_ADDRESS);
  const [hasReturnGuide, setReturnGuide] = useState(false);
  const [isSubmitting, setSubmitting] = useState(false);
  const { sheet, showSheet, closeSheet } = useSheets<'missing'>();
  const isAtStore = type === DELIVERY_TYPE.STORE_ADDRESS;
  const isAtPoint = type === DELIVERY_TYPE.PICKIT_ADDRESS;
  const isForClient = type === DELIVERY_TYPE.CONTACT_ADDRESS;
  const known = useKnownAddresses(isForClient);
  const { options, chosen, choose } = useChosenAddress(isForClient);
  const { coords, unavailable, findStoresAgain } = useBagSupply(reset);
  const isLocked = isPricing || isSending || isSubmitting;
  const missing = (isAtStore ? store?.unavailableProds : unavailable) ?? [];
  const point = isAtPoint && pickitData?.point?.direccion ? pickitData.point : undefined;
  const price = getDeliveryTypePrice(type, cart);

  useEffect(() => {
    if (isActive) dispatch(setDeliveryPrice(price));
  }, [dispatch, isActive, price]);

  /** A guide belongs to the delivery that she ordered it with. */
  const dropReturnGuide = () => {
    setReturnGuide(false);
    if (!cart.customTotals?.devolution_guide_price) return;
    dispatch(deliveryWithdrawn());
    void dispatch(getCartTotalList({ hasDevolutionGuide: false }));
  };

  const changeReturnGuide = (isWanted: boolean) => {
    if (!isWanted) dropReturnGuide();
    setReturnGuide(isWanted);
  };

  const changeType = (next: DELIVERY_TYPE) => {
    const opensMap = next === DELIVERY_TYPE.PICKIT_ADDRESS;
    if (next !== type) {
      choose(undefined);
      dispatch(deliveryWithdrawn());
      dropReturnGuide();
      setType(next);
    }
    if (!opensMap || !point) dispatch(removePickitPoint());
    setShowPickitModal(opensMap && !point);
  };

  const openPickitModal = () => {
    dispatch(removePickitPoint());
    setShowPickitModal(true);
  };

  const closePickitModal = async () => {
    const hasPoint = await dispatch(findPoint());
    setShowPickitModal(false);
    // Without a point there is still her own door.
    if (!hasPoint) {
      setType((current) =>
        current === DELIVERY_TYPE.PICKIT_ADDRESS ? DELIVERY_TYPE.SOCIA_ADDRESS : current,
      );
    }
  };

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

  const removeMissing = (lines: CartLine[]) => {
    closeSheet('missing');
    dispatch(checkoutLoading());
    void dispatch(removeItemsFromCart(lines));
  };

  const isReady = () => {
    if (isAtStore) return storesStatus === Status.SUCCESS && store !== undefined;
    if (!chosen || !hasOwnAddress) return false;
    if (isAtPoint) return point !== undefined && !showPickitModal;
    return canBeReached && chosen.isUsable;
  };
  const tellDestination = () => {
    if (isAtStore) return store && `Tienda ${store.store_name}`;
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
    isLoading: isSubmitting,
    onPress: () => void submit(),
  });

  const returnGuide = (
    <ReturnGuide isChosen={hasReturnGuide} disabled={isLocked} onChange={changeReturnGuide} />
  );

  return (
    <View style={styles.step}>
      <SelectShippingType
        selectedTypeShippingIndex={type}
        disabled={isLocked}
        onChange={changeType}
        estimate={chosen?.estimate}
        unavailableCount={unavailable.length}
        pickitData={pickitData}
      />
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
          {!isForClient && returnGuide}
        </DeliveryAddresses>
      )}
      {(isForClient || point) && <OwnAddressNeeded isMissing={!hasOwnAddress} />}
      <UnavailableProductsModal
        isVisible={sheet === 'missing'}
        setIsVisible={() => closeSheet('missing')}
        cartItems={missing}
        storeId={store?.store_id ?? ''}
        onDeleteCartItems={() => removeMissing(missing)}
      />
    </View>
  );
};

/** Answers whether she has chosen one. */
const findPoint = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if ((await dispatch(getPickitBudgetForPoint())) === false) showToastError();
  return Boolean(getPickitInfoForCurrentCart(getState()).point?.direccion);
};

const styles = StyleSheet.create({
  step: { gap: 24, paddingHorizontal: 16, paddingBottom: 24 },
});
