import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { type FundsName, findHeldFunds } from '@/state/checkout/choosePayment';
import type { AppDispatch } from '@/state/store';

/**
 * Where less is left than she had, says that an order which she hasn't paid yet uses it. Give it what is left as
 * its key: she may order with it while the page stays.
 */
export const HeldFunds = ({ name }: { name: FundsName }) => {
  const dispatch = useDispatch<AppDispatch>();
  const [held, setHeld] = useState<string>();
  useEffect(() => {
    void dispatch(findHeldFunds(name)).then(setHeld);
  }, [dispatch, name]);
  return held && <Text category="b3">{held}</Text>;
};
