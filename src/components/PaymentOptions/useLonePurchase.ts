import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { bagAlone, type LonePurchase } from '@/state/purchase/purchaseBag';
import type { AppDispatch } from '@/state/store';
import { useLatest } from '@/utils/useLatest';

/** Takes what she chose to its payment. Until all of it can be paid, she stays where she is. */
export const useLonePurchase = (onContinue: (purchase: LonePurchase) => void) => {
  const dispatch = useDispatch<AppDispatch>();
  const [isBusy, setBusy] = useState(false);
  const visits = useLatest();
  const proceed = async (purchase: LonePurchase) => {
    if (isBusy) return;
    const isStillHere = visits.begin();
    setBusy(true);
    const canPay = await dispatch(bagAlone(purchase, isStillHere));
    setBusy(false);
    if (canPay) onContinue(purchase);
  };
  return { isBusy, proceed };
};
