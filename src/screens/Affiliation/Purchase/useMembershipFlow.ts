import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { MembershipKind } from '@/domain/purchaseKinds';
import { endCheckoutVisit } from '@/state/checkout/visitWatch';
import { selectConfirmedKind, selectPurchaseResult } from '@/state/order/orderSelectors';
import { leaveConfirmation } from '@/state/purchase/checkoutVisit';
import {
  beginMembership,
  leaveMembership,
  selectMembershipPurchase,
} from '@/state/purchase/membershipVisit';
import type { AppDispatch, RootState } from '@/state/store';
import { logAnalyticsEvent } from '@/utils/analytics';
import { useHeldPage } from '@/utils/useHeldPage';

interface MembershipFlow {
  kind: MembershipKind;
  payment: number;
  confirmation: number;
  /** A step that is over once it is done: the way back leads past it. */
  proof?: number;
  /** Where the way back ends. */
  first?: number;
  /** What the reports call each step, in their order. */
  events: readonly string[];
}

/** The steps to a membership. However late a payment is heard of, its confirmation follows. */
export const useMembershipFlow = ({
  kind,
  payment,
  confirmation,
  proof,
  first = 0,
  events,
}: MembershipFlow) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const result = useSelector(selectPurchaseResult);
  const confirmed = useSelector(selectConfirmedKind);
  const [step, setStep] = useState(0);
  const hasPurchase = useRef(false);
  // A membership that she paid before may be confirmed on any step.
  const isOver = confirmed === kind || (step === payment && result === 'unknown');
  if (isOver && step !== confirmation) setStep(confirmation);

  useEffect(() => void dispatch(beginMembership(kind)), [dispatch, kind]);

  useEffect(() => {
    const event = events[step];
    if (event) void logAnalyticsEvent(event);
    if (step >= payment) hasPurchase.current = true;
  }, [step, events, payment]);

  const leave = useEffectEvent(() => {
    // The confirmation of another purchase takes this flow's place.
    const isOther = confirmed !== undefined && confirmed !== kind;
    if (hasPurchase.current && !isOther) void dispatch(leaveMembership(kind));
  });
  useEffect(() => () => leave(), []);

  const goTo = (next: number) => {
    // What was bought before says nothing about this purchase.
    if (next === payment) dispatch(leaveConfirmation());
    // After a restart it isn't known any more what she had chosen, one step before.
    const isChosen = next !== payment || selectMembershipPurchase(getState(), kind) !== undefined;
    setStep(isChosen ? next : payment - 1);
  };

  const goBack = () => {
    // What the payment still prepares must not reach her next choice.
    if (step === payment) endCheckoutVisit();
    goTo(step - 1 === proof ? step - 2 : step - 1);
  };

  const isPaying = result === 'paying';
  const canGoBack = step > first && step < confirmation;
  useHeldPage(canGoBack || isPaying, () => {
    if (!isPaying) goBack();
  });

  return { step, goTo, goBack };
};
