import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { CartItem } from '@/components/CartItem/CartItem';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Button } from '@/components/kit/Button/Button';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { useSpoken } from '@/components/kit/Text/useSpoken';
import type { CartLine } from '@/domain/cart';
import { openFlow } from '@/routes/places';
import type { CheckoutRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { removeItemFromCart, updateCartItemQuantity } from '@/state/cart/cartOperations';
import {
  getCartItemsList,
  getCartTotalList,
  readMissingLines,
  totalsArrived,
} from '@/state/cart/cartReading';
import {
  getCardLoadingListState,
  getCartNewItemLoadingStateSelector,
  getCouponLoadingStateSelector,
  selectAnalyticsCartInfo,
  selectCart,
  selectTotalsStatus,
} from '@/state/cart/cartSelectors';
import { applyCouponToCart, removeCouponsFromCart } from '@/state/cart/couponOperations';
import { dropFromBag } from '@/state/checkout/lonePurchase';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { isBagOrdered } from '@/state/payment/unpaidBag';
import type { AppDispatch, RootState } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { column, panel } from '@/theme/surfaces';
import { logAnalyticsBeginCheckout, logAnalyticsViewCart } from '@/utils/analytics';
import { formatPrice } from '@/utils/formatting';
import { isOwed } from '@/utils/owedReadings';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import { useFreshData } from '@/utils/useFreshData';
import { CouponBand } from './CouponBand';
import { EmptyCart } from './EmptyCart';
import { reloadBag } from './reloadBag';
import { TipIcon } from './TipIcon';
import { useLinkedCoupon } from './useLinkedCoupon';

/** The bag: what is in it, what it costs, and the way to the checkout. */
export const CartScreen = ({ navigation, route }: FlowScreenProps<CheckoutRoutes, 'CartList'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const { items, subtotalWithDiscount, couponCode } = useSelector(selectCart);
  const status = useSelector(getCardLoadingListState);
  const totalsStatus = useSelector(selectTotalsStatus);
  const isCounting = totalsStatus === Status.LOADING;
  const isCheckingCoupon = useSelector(getCouponLoadingStateSelector);
  const isSignedIn = useSelector(selectIsLoggedUser);
  const isMember = useSelector(selectUserIsSocia);
  const report = useSelector(selectAnalyticsCartInfo);
  const isLoading = status === Status.LOADING;
  const isAdding = useSelector(getCartNewItemLoadingStateSelector);
  const linked = useLinkedCoupon(route.params);
  const [couponText, setCouponText] = useState('');
  // Keyboards and pasting leave a blank behind it.
  const typedCoupon = couponText.trim();
  const [isPaying, setPaying] = useState(false);

  useFocusEffect(
    useCallback(() => {
      void dispatch(reloadBag());
    }, [dispatch]),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a member's prices are others
  useEffect(() => {
    if (navigation.isFocused()) void dispatch(getCartItemsList());
  }, [dispatch, navigation, isMember]);
  useFreshData(async () => {
    if (navigation.isFocused()) await dispatch(reloadBag());
    return true;
  });

  useEffect(() => {
    if (report.items.length > 0) void logAnalyticsViewCart(report);
  }, [report]);

  const applyTyped = async (): Promise<boolean> => {
    const isValid = await dispatch(applyCouponToCart(typedCoupon));
    // What couldn't be checked needn't be typed again. What she types meanwhile is another one.
    if (isValid === false) setCouponText((text) => (text === couponText ? '' : text));
    return isValid === true && (await totalsArrived());
  };

  const pay = async () => {
    if (typedCoupon && !couponCode) {
      setPaying(true);
      const isCounted = await applyTyped();
      setPaying(false);
      if (!isCounted) return;
    }
    // Still a visitor's since the line broke off, it can't be ordered. What she had in her own comes along.
    if (isOwed('hand-over')) return void dispatch(reloadBag());
    if (!(await dispatch(readMissingLines()))) return;
    // On a slow line, a membership or a subscription that she has just left may still be in it. Ordered from here,
    // it would make no member of her, and be delivered for a fee.
    if (!(await dispatch(dropFromBag()))) return showToastError(NOT_COMPLETED_MESSAGE);
    // What had made room for it is what she wants to pay.
    if (selectCart(getState()).items.length === 0) return;
    if (!navigation.isFocused()) return;
    if (!isSignedIn) {
      openFlow('Login', { screen: 'Login', params: { previousScreen: Routes.CartList } });
      return;
    }
    if (report.items.length > 0) {
      void logAnalyticsBeginCheckout({ ...report, coupon: couponCode || typedCoupon });
    }
    navigation.navigate(Routes.CheckoutFlow);
  };

  const total = formatPrice(subtotalWithDiscount ?? 0);
  const spokenTotal = `Total: ${total.replace('$', '')} pesos`;
  // What she has removed is gone, and its button with it.
  useSpoken(items.length > 0 && subtotalWithDiscount ? spokenTotal : '');
  return (
    <Screen
      scrolls={false}
      footer={
        items.length > 0 && (
          <View style={styles.footer}>
            <CouponBand
              text={couponText}
              onChangeText={setCouponText}
              onApply={() => {
                if (typedCoupon && !isCheckingCoupon) void applyTyped();
              }}
              onRemove={() => {
                linked.onRemove();
                void dispatch(removeCouponsFromCart());
              }}
            />
            <View style={styles.payment}>
              <View style={styles.total}>
                {isLoading ? (
                  <View role="status" style={styles.loading}>
                    <ActivityIndicator size={8} />
                    <Text category="b2" style={styles.loadingText}>
                      {isAdding ? 'Agregando tu producto…' : 'Actualizando tu bolsa…'}
                    </Text>
                  </View>
                ) : isCounting ? (
                  <ActivityIndicator size={8} />
                ) : totalsStatus === Status.FAILED ? (
                  <LinkButton
                    label="Volver a calcular el total"
                    onPress={() => void dispatch(getCartTotalList())}
                  />
                ) : (
                  <Text category="b10" aria-label={spokenTotal}>
                    Total: {total}
                  </Text>
                )}
              </View>
              <Button
                size="large"
                testID="gotToPayButtonTestID"
                isLoading={isPaying}
                disabled={isCounting || isLoading || isCheckingCoupon}
                onPress={() => void pay()}
              >
                Pagar | Apartar
              </Button>
            </View>
          </View>
        )
      }
    >
      <Loadable
        status={status}
        data={items}
        failure="No pudimos cargar tu bolsa"
        onRetry={() => void dispatch(reloadBag())}
        empty={<EmptyCart coupon={linked.coupon} />}
      >
        {(lines) => (
          <CustomFlatList
            data={lines}
            keyExtractor={({ sku }) => String(sku)}
            ItemSeparatorComponent={Separator}
            contentContainerStyle={styles.list}
            refreshControl={
              <RefreshControl refreshing={false} onRefresh={() => void dispatch(reloadBag())} />
            }
            ListHeaderComponent={<OrderedNote lines={lines} />}
            ListFooterComponent={<Tip />}
            renderItem={({ item }) => (
              <Line
                line={item}
                onOpen={(urlKey) => navigation.navigate(Routes.Product, { urlKey })}
              />
            )}
          />
        )}
      </Loadable>
    </Screen>
  );
};

const Line = ({ line, onOpen }: { line: CartLine; onOpen: (urlKey: string) => void }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { attributes, productId } = line;
  return (
    <CartItem
      displayType="edit"
      itemId={line.itemId}
      name={line.name}
      image={line.thumbnail ?? ''}
      color={attributes?.color || '-'}
      size={attributes?.sizeLabel || '-'}
      productId={productId || '-'}
      qty={line.qty}
      price={line.price || undefined}
      onEditItem={(itemId, qty) => void dispatch(updateCartItemQuantity(Number(itemId), qty))}
      onDelete={(itemId) => void dispatch(removeItemFromCart(Number(itemId)))}
      onItemPress={() => onOpen(productId)}
    />
  );
};

/** She sees again what she has just paid, and may take out more than that. */
const OrderedNote = ({ lines }: { lines: CartLine[] }) => {
  const dispatch = useDispatch<AppDispatch>();
  const [isOrdered, setOrdered] = useState(false);
  useEffect(() => void dispatch(isBagOrdered(lines)).then(setOrdered), [dispatch, lines]);
  return (
    isOrdered && (
      <AlertContainer
        type="info"
        message="Ya pediste productos de esta bolsa. Saldrán de ella cuando tu pedido quede registrado."
      />
    )
  );
};

const Separator = () => <Divider style={styles.separator} />;

const Tip = () => (
  <View style={styles.tip}>
    <TipIcon />
    <Text category="b2" style={styles.tipText}>
      Durante el proceso de pago podrás elegir si quieres recibir tu pedido a domicilio, apartarlo o
      recogerlo en tienda
    </Text>
  </View>
);

const styles = StyleSheet.create({
  // An iPhone pulls a list down only by what is in it, be it empty space.
  list: { ...column, flexGrow: 1, padding: 16 },
  separator: { marginVertical: 16 },
  footer: { gap: 12 },
  payment: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  total: { flex: 1 },
  loading: { gap: 4 },
  loadingText: { textAlign: 'center' },
  tip: { ...panel, flexDirection: 'row', gap: 12, marginTop: 16 },
  tipText: { flex: 1 },
});
