import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { PlusCircleIcon } from '@/assets/icons/PlusCircleIcon';
import { XCircle } from '@/assets/icons/XCircle';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Button } from '@/components/kit/Button/Button';
import { Input } from '@/components/kit/Input/Input';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import {
  getCouponLoadingStateSelector,
  getCouponSucessStateSelector,
  getRemoveCouponLoading,
  selectCart,
  selectTotalsStatus,
} from '@/state/cart/cartSelectors';
import { resetCouponState } from '@/state/cart/cartSlice';
import { applyCouponToCart, removeCouponsFromCart } from '@/state/cart/couponOperations';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';
import { showToast } from '@/utils/toast';

/** The discount on the bag: one to enter, or the one that holds. */
export const CouponBand = ({ linkedCoupon }: { linkedCoupon?: string }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { items, couponCode } = useSelector(selectCart);
  const isCounted = useSelector(selectTotalsStatus) === Status.SUCCESS;
  const isApplying = useSelector(getCouponLoadingStateSelector);
  const isApplied = useSelector(getCouponSucessStateSelector);
  const isRemoving = useSelector(getRemoveCouponLoading);
  const [text, setText] = useState('');
  const [isOpen, setOpen] = useState(false);
  // Whoever takes the link's coupon out doesn't want it back.
  const [isLinkPending, setLinkPending] = useState(true);
  const triedWith = useRef('');

  const applyLinked = useEffectEvent(() => {
    const bag = items.map(({ sku, qty }) => `${sku}:${qty}`).join();
    if (!linkedCoupon || !isLinkPending || couponCode || !bag) return;
    // Once it has changed, a coupon that was refused may suit it.
    if (triedWith.current === `${linkedCoupon} ${bag}`) return;
    triedWith.current = `${linkedCoupon} ${bag}`;
    void dispatch(applyCouponToCart(linkedCoupon));
  });
  // The totals say whether the bag has a coupon already, and come anew with every change of it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another link has another coupon
  useEffect(() => {
    if (isCounted) applyLinked();
  }, [linkedCoupon, isCounted]);

  useEffect(() => {
    // It is sure once the totals have it.
    if (isApplied && couponCode) {
      showToast({ type: 'success', text1: 'Cupón valido!', visibilityTime: 2000 });
      Keyboard.dismiss();
      setText('');
      setOpen(false);
      dispatch(resetCouponState());
    }
  }, [dispatch, isApplied, couponCode]);

  if (couponCode) {
    return isRemoving ? (
      <ActivityIndicator size={8} />
    ) : (
      <View style={styles.chip}>
        <Text category="b1">{couponCode}</Text>
        <Touchable
          role="button"
          aria-label={`Quitar cupón ${couponCode}`}
          hitSlop={12}
          onPress={() => {
            setLinkPending(false);
            void dispatch(removeCouponsFromCart());
          }}
        >
          <XCircle width={20} height={20} />
        </Touchable>
      </View>
    );
  }
  if (!isOpen) {
    return (
      <Touchable role="button" style={styles.opener} onPress={() => setOpen(true)}>
        <PlusCircleIcon width={32} height={32} color={Colors.BRAND_BLUE_500} />
        <Text category="b2">Agregar cupón de descuento</Text>
      </Touchable>
    );
  }
  const apply = async () => {
    if (!text || isApplying) return;
    const isValid = await dispatch(applyCouponToCart(text));
    // What couldn't be checked needn't be typed again.
    if (isValid === false) setText('');
  };
  return (
    <View style={styles.form}>
      <View style={styles.input}>
        <Input
          label="Cupón de descuento"
          placeholder="Inserta tu código"
          accessibilityHint="Presiona 2 veces para escribir"
          autoCapitalize="none"
          autoCorrect={false}
          autoFocus
          returnKeyType="go"
          value={text}
          onChangeText={setText}
          onSubmitEditing={apply}
        />
      </View>
      <Button
        appearance="filled-inv"
        size="large"
        style={styles.apply}
        isLoading={isApplying}
        disabled={!text}
        onPress={apply}
      >
        Aplicar
      </Button>
    </View>
  );
};

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 10,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 20,
    backgroundColor: Colors.BRAND_BLUE_200,
  },
  opener: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  form: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  input: { flex: 1 },
  apply: { width: '30%' },
});
