import { useDispatch, useSelector } from 'react-redux';
import type { SubscriptionType } from '@/domain/catalogs';
import { openFlow } from '@/routes/places';
import { selectRemovingAllCartItemsStatus } from '@/state/cart/cartSelectors';
import { setSubscriptionType } from '@/state/catalogs/catalogsSlice';
import { Status } from '@/utils/status';

/** The way to buy a subscription. It is closed while the last purchase still clears the bag. */
export const useSubscriptionFlow = () => {
  const dispatch = useDispatch();
  const isClosed = useSelector(selectRemovingAllCartItemsStatus) === Status.LOADING;
  const buy = (subscriptionType: SubscriptionType) => {
    dispatch(setSubscriptionType(subscriptionType));
    openFlow('SubscriptionFlow', {
      screen: 'SubscriptionFlow',
      params: { subscriptionType, step: 1 },
    });
  };
  return { isClosed, buy };
};
