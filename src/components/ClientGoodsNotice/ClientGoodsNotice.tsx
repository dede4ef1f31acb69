import { useEffect, useState } from 'react';
import type { ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { isWantedByClients } from '@/state/sociaStore/clientOrderOperations';
import type { AppDispatch } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { readGMT_0Date } from '@/utils/dates';

interface ClientGoodsNoticeProps {
  /** What she has paid, as `isWantedByClients` takes it. */
  paid: string[];
  /** In UTC. Without it, she has ordered them just now. */
  orderedAt?: string;
  style?: ViewStyle;
}

/** Her clients' orders don't know what she buys for them: they would have her buy it again. */
export const ClientGoodsNotice = ({ paid, orderedAt, style }: ClientGoodsNoticeProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isSocia = useSelector(selectUserIsSocia);
  const [isWanted, setWanted] = useState(false);
  const goods = isSocia ? paid.join('\n') : '';
  useEffect(() => {
    // Without an answer she finds a word about it in their orders.
    if (!goods) return;
    const boughtAt = readGMT_0Date(orderedAt);
    dispatch(isWantedByClients(goods.split('\n'), boughtAt)).then(setWanted, () => {});
  }, [dispatch, goods, orderedAt]);
  return (
    goods !== '' &&
    isWanted && (
      <AlertContainer
        type="info"
        message="Lo que compraste para tus clientes, márcalo como comprado en sus órdenes."
        style={style}
      />
    )
  );
};
