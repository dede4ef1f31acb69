import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { selectCart, selectTotalsStatus } from '@/state/cart/cartSelectors';
import { applyCouponToCart } from '@/state/cart/couponOperations';
import {
  forgetKeptCoupon,
  keepCoupon,
  type LinkedCoupon,
  readKeptCoupon,
} from '@/state/cart/linkedCoupon';
import type { AppDispatch, RootState } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { Status } from '@/utils/status';
import { showToast } from '@/utils/toast';

const isSame = (one?: string | null, other?: string | null) =>
  one?.trim().toUpperCase() === other?.trim().toUpperCase();

/**
 * Applies the coupon that a link has brought, now or before she had anything in her bag: the device keeps
 * it until a bag has taken it. Each tap on a link counts, and comes with parameters of its own.
 * Answers the coupon that waits for a filled bag, and what is called when the bag's is taken out.
 */
export const useLinkedCoupon = (params?: { coupon?: string }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { items, couponCode } = useSelector(selectCart);
  const isCounted = useSelector(selectTotalsStatus) === Status.SUCCESS;
  const [linked, setLinked] = useState<LinkedCoupon>({});
  const triedWith = useRef('');
  const isTapped = useRef(false);
  const wasHeld = useRef(false);
  const { coupon, refusedWith } = linked;
  const { getState } = useStore<RootState>();

  useEffect(() => {
    const customerId = selectUserCustomerId(getState());
    if (!params?.coupon) {
      void readKeptCoupon(customerId).then((kept) =>
        setLinked((known) => (known.coupon ? known : kept)),
      );
      return;
    }
    triedWith.current = '';
    isTapped.current = true;
    wasHeld.current = false;
    const tapped = { coupon: params.coupon, customerId };
    setLinked(tapped);
    void keepCoupon(tapped);
  }, [params, getState]);

  const apply = useEffectEvent(async () => {
    const bag = items.map(({ sku, qty }) => `${sku}:${qty}`).join();
    if (!coupon || !bag) return;
    const isNew = isTapped.current;
    isTapped.current = false;
    if (couponCode) {
      if (isSame(coupon, couponCode)) {
        wasHeld.current = true;
        void forgetKeptCoupon();
      } else if (isNew) {
        const text1 = `Tu bolsa ya tiene el cupón ${couponCode}. Solo puedes usar uno a la vez.`;
        showToast({ type: 'info', text1, isLong: true });
      }
      return;
    }
    // Once it has changed, a coupon that was refused may suit it: many ask for a minimum.
    if (triedWith.current === `${coupon} ${bag}` || refusedWith === bag) return;
    triedWith.current = `${coupon} ${bag}`;
    // She has read that it was refused, and may have given it up, or that her bag has lost it.
    const isTold = refusedWith === undefined && !wasHeld.current;
    const isValid = await dispatch(applyCouponToCart(coupon, { isTold }));
    if (isValid) void forgetKeptCoupon();
    if (isValid !== false) return;
    const refused = { ...linked, refusedWith: bag };
    setLinked((known) => (known === linked ? refused : known));
    void keepCoupon(refused);
  });
  // The totals say whether the bag has a coupon already, and come anew with every change of it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another link has another coupon
  useEffect(() => {
    if (isCounted) void apply();
  }, [linked, isCounted]);

  const onRemove = () => {
    // Whoever takes the link's coupon out doesn't want it back. Another one was only in its way.
    if (!isSame(coupon, couponCode)) return;
    setLinked({});
    void forgetKeptCoupon();
  };
  return { coupon: refusedWith === undefined ? coupon : undefined, onRemove };
};
