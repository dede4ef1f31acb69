import { useEffect, useLayoutEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import {
  getUserCreditsInformation,
  recallPaymentReference,
} from '@/state/finavel/finavelOperations';
import type { AppDispatch } from '@/state/store';
import { useFreshData } from '@/utils/useFreshData';
import { PaymentAmountSelection } from './PaymentAmountSelection';
import { PaymentReferenceResult } from './PaymentReferenceResult';

/** She says what she will pay on her credits, and gets the references to pay it with. */
export const FinavelPaymentReferenceScreen = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [hasPromised, setPromised] = useState(false);

  // Before the first draw, which would show the credits of an earlier visit.
  useLayoutEffect(() => void dispatch(getUserCreditsInformation()), [dispatch]);

  useFreshData(async () => (await dispatch(getUserCreditsInformation())).how === 'done');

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
