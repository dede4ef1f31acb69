import { useEffect, useEffectEvent, useState } from 'react';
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
  getCurrentCoupon,
  getRemoveCouponLoading,
} from '@/state/cart/cartSelectors';
import { resetCouponState } from '@/state/cart/cartSlice';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { showToast } from '@/utils/toast';

interface CouponBandProps {
  /** What she has typed. */
  text: string;
  onChangeText: (text: string) => void;
  onApply: () => void;
  onRemove: () => void;
}

/** The discount on the bag: one to enter, or the one that holds. */
export const CouponBand = ({ text, onChangeText, onApply, onRemove }: CouponBandProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const couponCode = useSelector(getCurrentCoupon);
  const isApplying = useSelector(getCouponLoadingStateSelector);
  const isApplied = useSelector(getCouponSucessStateSelector);
  const isRemoving = useSelector(getRemoveCouponLoading);
  const [isOpen, setOpen] = useState(false);

  const close = useEffectEvent(() => {
    onChangeText('');
    setOpen(false);
  });
  useEffect(() => {
    // It is sure once the totals have it.
    if (isApplied && couponCode) {
      showToast({ type: 'success', text1: 'Cupón valido!', visibilityTime: 2000 });
      Keyboard.dismiss();
      close();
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
          onPress={onRemove}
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
          onChangeText={onChangeText}
          onSubmitEditing={onApply}
        />
      </View>
      <Button
        appearance="filled-inv"
        size="large"
        style={styles.apply}
        isLoading={isApplying}
        disabled={!text.trim()}
        onPress={onApply}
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
  apply: { minWidth: '30%' },
});
