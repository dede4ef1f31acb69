import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { orderLogInformationSelector, selectPaymentDue } from '@/state/order/orderSelectors';
import { isWantedByClients } from '@/state/sociaStore/clientOrderOperations';
import type { AppDispatch } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';

/** Her clients' orders don't know what she buys for them: they would have her buy it again. */
export const ClientGoodsNotice = () => {
  const dispatch = useDispatch<AppDispatch>();
  const isSocia = useSelector(selectUserIsSocia);
  const isPaid = useSelector(selectPaymentDue) === undefined;
  const items = useSelector(orderLogInformationSelector).order?.items;
  const [isWanted, setWanted] = useState(false);
  useEffect(() => {
    const skus = items?.map(({ sku }) => sku) ?? [];
    if (!isSocia || !isPaid || skus.length === 0) return;
    // Without an answer she finds a word about it in their orders.
    dispatch(isWantedByClients(skus)).then(setWanted, () => {});
  }, [dispatch, isSocia, isPaid, items]);
  return (
    isPaid &&
    isWanted && (
      <AlertContainer
        type="info"
        message="Lo que compraste para tus clientes, márcalo como comprado en sus órdenes."
        style={{ marginTop: 24 }}
      />
    )
  );
};
