import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { selectCart, selectTotalsStatus } from '@/state/cart/cartSelectors';
import { applyCouponToCart } from '@/state/cart/couponOperations';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';
import { deleteData, getData, STORAGE_IDENTIFIERS, storeData } from '@/utils/storage';

const { LINKED_COUPON } = STORAGE_IDENTIFIERS;

const forget = () => void deleteData(LINKED_COUPON).catch(() => {});

/**
 * Applies the coupon that a link has brought, now or before she had anything in her bag: the device keeps
 * it until a filled one has tried it. Answers it, and how to drop it.
 */
export const useLinkedCoupon = (fromRoute?: string) => {
  const dispatch = useDispatch<AppDispatch>();
  const { items, couponCode } = useSelector(selectCart);
  const isCounted = useSelector(selectTotalsStatus) === Status.SUCCESS;
  const [coupon, setCoupon] = useState(fromRoute);
  const triedWith = useRef('');

  useEffect(() => {
    if (!fromRoute) {
      void getData(LINKED_COUPON).then((kept) => setCoupon((known) => known ?? kept ?? undefined));
      return;
    }
    setCoupon(fromRoute);
    void storeData(LINKED_COUPON, fromRoute);
  }, [fromRoute]);

  const apply = useEffectEvent(async () => {
    const bag = items.map(({ sku, qty }) => `${sku}:${qty}`).join();
    if (!coupon || couponCode || !bag) return;
    // Once it has changed, a coupon that was refused may suit it.
    if (triedWith.current === `${coupon} ${bag}`) return;
    triedWith.current = `${coupon} ${bag}`;
    if ((await dispatch(applyCouponToCart(coupon))) !== undefined) forget();
  });
  // The totals say whether the bag has a coupon already, and come anew with every change of it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another link has another coupon
  useEffect(() => {
    if (isCounted) void apply();
  }, [coupon, isCounted]);

  const drop = () => {
    setCoupon(undefined);
    forget();
  };
  return { coupon, drop };
};
