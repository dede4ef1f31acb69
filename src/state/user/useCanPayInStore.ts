import { useSelector } from 'react-redux';
import { remoteConfigs } from '@/config/remoteConfig';
import { useRemoteValue } from '@/utils/remoteValue';
import { selectUserIsSocia } from './userSelectors';

/** Whether what is sent to her home can be paid at a store's till: while the shop offers it, by members. */
export const useCanPayInStore = (): boolean => {
  const isMember = useSelector(selectUserIsSocia);
  const isOffered = useRemoteValue(remoteConfigs.paymentInStore);
  return isMember && isOffered;
};
