import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { leaveConfirmation } from '@/state/order/checkoutVisit';
import { leaveMembership } from '@/state/order/membershipVisit';
import { selectPurchaseResult } from '@/state/order/orderSelectors';
import type { MembershipKind } from '@/state/order/sentOrder';
import type { AppDispatch } from '@/state/store';
import { logAnalyticsEvent } from '@/utils/analytics';

interface MembershipFlow {
  kind: MembershipKind;
  payment: number;
  confirmation: number;
  /** What the reports call each step, in their order. */
  events: readonly string[];
}

/** The steps to a membership. However late a payment is heard of, its confirmation follows. */
export const useMembershipFlow = ({ kind, payment, confirmation, events }: MembershipFlow) => {
  const dispatch = useDispatch<AppDispatch>();
  const result = useSelector(selectPurchaseResult);
  const [step, setStep] = useState(0);
  const hasPurchase = useRef(false);
  const isBought = result === 'paid' || result === 'registered' || result === 'unknown';
  if (step === payment && isBought) setStep(confirmation);

  useEffect(() => {
    const event = events[step];
    if (event) void logAnalyticsEvent(event);
    if (step >= payment) hasPurchase.current = true;
  }, [step, events, payment]);

  const leave = useEffectEvent(() => {
    if (hasPurchase.current) void dispatch(leaveMembership(kind));
  });
  useEffect(() => () => leave(), []);

  const goTo = (next: number) => {
    // What was bought before says nothing about this purchase.
    if (next === payment) dispatch(leaveConfirmation());
    setStep(next);
  };
  return { step, goTo };
};
