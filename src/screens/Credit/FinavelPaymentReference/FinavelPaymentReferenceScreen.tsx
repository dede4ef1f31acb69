import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import {
  forgetPaidReference,
  getUserCreditsInformation,
  recallPaymentReference,
} from '@/state/finavel/finavelOperations';
import type { AppDispatch } from '@/state/store';
import { useAppReturn } from '@/utils/useAppReturn';
import { PaymentAmountSelection } from './PaymentAmountSelection';
import { PaymentReferenceResult } from './PaymentReferenceResult';

/** She says what she will pay on her credits, and gets the references to pay it with. */
export const FinavelPaymentReferenceScreen = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [hasPromised, setPromised] = useState(false);

  const readCredits = async (isBehind: boolean) => {
    const { how } = await dispatch(getUserCreditsInformation(isBehind));
    if (how === 'done' && (await dispatch(forgetPaidReference()))) setPromised(false);
  };

  // Before the first draw, which would show the credits of an earlier visit.
  const begin = useEffectEvent(() => void readCredits(false));
  useLayoutEffect(() => begin(), []);

  // She may come back from paying.
  useAppReturn(() => readCredits(true));

  // Its codes are good until the evening: she comes back to them.
  useEffect(() => {
    void dispatch(recallPaymentReference()).then((hasReference) => {
      if (hasReference) setPromised(true);
    });
  }, [dispatch]);

  return hasPromised ? (
    <PaymentReferenceResult onEdit={() => setPromised(false)} />
  ) : (
    <PaymentAmountSelection onNext={() => setPromised(true)} />
  );
};
