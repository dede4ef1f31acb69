import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ArrowDown } from '@/assets/icons/ArrowDown';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { BackComponent } from '@/components/kit/BackComponent/BackComponent';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import { ITEM_IDS } from '@/domain/priceRows';
import { getCartTotalList } from '@/state/cart/cartReading';
import { selectTotalsStatus } from '@/state/cart/cartSelectors';
import { selectShippingInfoLoading } from '@/state/checkoutStores/checkoutStoresSelectors';
import { selectIsPricing } from '@/state/order/orderSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';
import { Status } from '@/utils/status';
import { CartCheckoutList } from './CartCheckoutList';
import { usePriceList } from './usePriceList';

/** The amount to pay, in sight through the whole checkout; a press tells how it comes about. */
export const CartCheckoutDropdown = ({ onGoBack }: { onGoBack: () => void }) => {
  const [isOpen, setOpen] = useState(false);
  const dispatch = useDispatch<AppDispatch>();
  const status = useSelector(selectTotalsStatus);
  const isPricing = useSelector(selectIsPricing);
  const isSending = useSelector(selectShippingInfoLoading);
  const total = usePriceList().find(({ id }) => id === ITEM_IDS.TOTAL);
  const amount = formatPrice(total && 'value' in total ? total.value : 0);
  return (
    <View style={styles.header}>
      <BackComponent navigation={{ goBack: onGoBack }} />
      <Pressable
        role="button"
        aria-expanded={isOpen}
        accessibilityHint="Presiona 2 veces para desplegar la información"
        testID="checkout-total"
        style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
        onPress={() => {
          if (status === Status.FAILED) void dispatch(getCartTotalList());
          else setOpen(true);
        }}
      >
        <Text category="b3" style={styles.label}>
          Total de tu bolsa
        </Text>
        {isPricing || isSending ? (
          <ActivityIndicator size={8} />
        ) : status === Status.FAILED ? (
          <Text category="b2" style={styles.retry}>
            Volver a calcular
          </Text>
        ) : (
          <Text category="b4" aria-label={`${amount.replace('$', '')} pesos`}>
            {amount}
          </Text>
        )}
        <ArrowDown width={14} height={9} color={Colors.TEXT_BLACK_500} />
      </Pressable>
      <BottomSheetModal
        isVisible={isOpen}
        handleClose={() => setOpen(false)}
        onBackdropPress={() => setOpen(false)}
        showCloseButton
        title="Total de tu bolsa"
      >
        <CustomScrollView contentContainerStyle={styles.list}>
          <CartCheckoutList />
        </CustomScrollView>
      </BottomSheetModal>
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: Colors.GRAY_400,
    backgroundColor: Colors.GRAY_200,
  },
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 50,
    paddingRight: 16,
  },
  pressed: { backgroundColor: Colors.GRAY_300 },
  label: { flex: 1 },
  retry: { color: Colors.BRAND_BLUE_500 },
  list: { padding: 16, paddingTop: 8 },
});
