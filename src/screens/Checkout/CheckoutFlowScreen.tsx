import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { CardPayment } from '@/components/PaymentOptions/CardPayment';
import { remoteConfigs } from '@/config/remoteConfig';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import { beginPlace } from '@/platform/doubleTap';
import { leadHome } from '@/routes/confirmations';
import type { CheckoutRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { getCartTotalList } from '@/state/cart/cartReading';
import {
  getCardLoadingListState,
  getPickitInfoForCurrentCart,
  selectCart,
} from '@/state/cart/cartSelectors';
import { keepPayment } from '@/state/checkout/choosePayment';
import { offerDeliveryTypes } from '@/state/checkout/pickitOperations';
import { selectCheckoutChoices } from '@/state/checkoutChoices/checkoutChoicesSelectors';
import { setDeliveryPrice } from '@/state/checkoutPayment/checkoutPaymentSlice';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { orderPaymentLoadingSelector, selectSentKind } from '@/state/order/orderSelectors';
import { confirmBoughtBag } from '@/state/payment/confirmBought';
import { leaveCheckout, openCheckout } from '@/state/purchase/checkoutVisit';
import {
  explainEmptyBag,
  setOrderCartInfo,
  setOrderCustomer,
  setOrderDeliveryInfo,
} from '@/state/purchase/orderOperations';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { logAnalyticsCheckoutProgress } from '@/utils/analytics';
import { useRemoteValue } from '@/utils/remoteValue';
import { Status } from '@/utils/status';
import { useBackKey } from '@/utils/useBackKey';
import { CartCheckoutDropdown } from './CartCheckoutDropdown';
import { ShippingTypeStep } from './Delivery/ShippingTypeStep';
import { OfferAction, useOfferedActions } from './nextAction';
import { PaymentMethods } from './Payment/PaymentMethods';
import { StepContainer, type StepState } from './StepContainer';
import { CheckoutSummary } from './Summary/CheckoutSummary';
import { useCheckoutReports } from './useCheckoutReports';
import { usePages } from './usePages';
import { useStepSubtitles } from './useStepSubtitles';

/** From the bag to a paid order, in three steps. */
export const CheckoutFlowScreen = ({
  navigation,
}: FlowScreenProps<CheckoutRoutes, 'CheckoutFlow'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const scroll = useRef<ScrollView>(null);
  const [current, setCurrent] = useState(1);
  const [reset, setReset] = useState(false);
  // Points are offered anew for each visit, and so is the choice of one.
  const wasAtPoint = useSelector(selectCheckoutChoices).type === DELIVERY_TYPE.PICKIT_ADDRESS;
  const [showPickitModal, setShowPickitModal] = useState(wasAtPoint);
  const { pages, onScroll } = usePages();
  const { actions, offer } = useOfferedActions();
  const isSignedIn = useSelector(selectIsLoggedUser);
  const isSent = useSelector(selectSentKind) === 'bag';
  const isCreating = useSelector(orderPaymentLoadingSelector);
  const bag = useSelector(selectCart);
  const [openedBag] = useState(bag.id);
  const isBagEmpty =
    useSelector(getCardLoadingListState) === Status.SUCCESS && bag.items.length === 0;
  const pickitData = useSelector(getPickitInfoForCurrentCart);
  const hasPickupPoints = useRemoteValue(remoteConfigs.pickitFlag)?.app === true;
  const subtitles = useStepSubtitles();
  const reportCheckout = useCheckoutReports();

  // Before the steps begin to fill the state anew.
  useLayoutEffect(() => {
    void dispatch(openCheckout());
    return () => {
      dispatch(leaveCheckout());
    };
  }, [dispatch]);

  useEffect(() => {
    void dispatch(offerDeliveryTypes(hasPickupPoints));
  }, [dispatch, hasPickupPoints]);

  useEffect(() => {
    // What another delivery would cost is shown while she compares them.
    if (current !== 1) dispatch(setDeliveryPrice(undefined));
    void logAnalyticsCheckoutProgress({ checkout_step: current });
  }, [dispatch, current]);

  useEffect(() => {
    if (!isSignedIn) navigation.goBack();
  }, [isSignedIn, navigation]);

  const leaveEmptyBag = useEffectEvent(async () => {
    // Another bag takes the place of one that was bought. This one she has emptied herself.
    const isOrdered = await dispatch(bag.id === openedBag ? confirmBoughtBag() : explainEmptyBag());
    // She may have gone somewhere else meanwhile.
    if (!isOrdered && navigation.isFocused()) navigation.goBack();
  });
  useEffect(() => {
    if (isBagEmpty && !isCreating) void leaveEmptyBag();
  }, [isBagEmpty, isCreating]);

  useEffect(() => {
    if (!isSent) return;
    leadHome();
    // There is no way back into a checkout that is over.
    navigation.reset({ index: 0, routes: [{ name: Routes.OrderConfirmation }] });
  }, [isSent, navigation]);

  const go = (step: number) => {
    // She may still tap on the button before, whose answer has taken its time.
    beginPlace();
    scroll.current?.scrollTo({ y: 0, animated: false });
    setCurrent(step);
  };

  const finishDelivery = () => {
    void dispatch(keepPayment());
    // She may have given another e-mail address just now.
    void dispatch(setOrderCustomer());
    void dispatch(setOrderCartInfo());
    void dispatch(setOrderDeliveryInfo());
    setReset(false);
    go(2);
  };

  const finishPayment = () => {
    reportCheckout('add_payment_info', 2);
    go(3);
  };

  const edit = (step: number, startsAnew = false) => {
    if (step === 1) void dispatch(getCartTotalList());
    if (startsAnew) setReset(true);
    go(step);
  };

  const stateOf = (step: number): StepState => {
    if (step === current) return 'active';
    return step > current ? 'pending' : 'finished';
  };
  const action = actions[current];
  const isBusy = Boolean(action?.isLoading);
  useBackKey(current > 1, () => {
    if (!isBusy) edit(current - 1);
  });
  const frame = (stepNumber: number) => ({
    ...{ stepNumber, state: stateOf(stepNumber), subtitle: subtitles[stepNumber] },
    canEdit: !isBusy,
    onEditPress: edit,
  });

  return (
    <OfferAction value={offer}>
      <Screen
        ref={scroll}
        onScroll={onScroll}
        header={<CartCheckoutDropdown onGoBack={navigation.goBack} />}
        contentStyle={styles.steps}
        footer={
          action && (
            <View style={styles.footer}>
              {action.about && (
                <Text category="b5" numberOfLines={1} style={styles.about}>
                  {action.about}
                </Text>
              )}
              <Button
                // Each step's button is a new one: a double tap doesn't press the next step's as well.
                key={current}
                size="large"
                isLoading={action.isLoading}
                disabled={action.disabled}
                testID={action.testID}
                onPress={action.onPress}
              >
                {action.label}
              </Button>
            </View>
          )
        }
      >
        <StepContainer {...frame(1)} title="Tipo de envío">
          <ShippingTypeStep
            isActive={current === 1}
            onFinishStep={finishDelivery}
            {...{ reset, pickitData, showPickitModal, setShowPickitModal, pages }}
          />
        </StepContainer>
        <StepContainer {...frame(2)} title="Medio de pago">
          <PaymentMethods onFinishStep={finishPayment} />
        </StepContainer>
        <StepContainer {...frame(3)} title="Resumen">
          <CheckoutSummary handleEditstep={edit} />
        </StepContainer>
      </Screen>
      <CardPayment />
    </OfferAction>
  );
};

// The last amounts can be scrolled out from under the button that floats over every screen.
const styles = StyleSheet.create({
  steps: { padding: 0, paddingBottom: 96 },
  footer: { gap: 8 },
  about: { textAlign: 'center', color: Colors.GRAY_800 },
});
