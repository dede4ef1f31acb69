import { type RouteProp, useFocusEffect } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { Close } from '@/assets/icons/Close';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { HeaderText } from '@/components/kit/HeaderText/HeaderText';
import { IconButton } from '@/components/kit/IconButton/IconButton';
import { Text } from '@/components/kit/Text/Text';
import { MERCADO_PAGO_URL } from '@/config/buildSettings';
import { remoteConfigs } from '@/config/remoteConfig';
import { holdBackKey } from '@/platform/backKey';
import { showAlert } from '@/platform/dialog';
import type { RootRoutes } from '@/routes/routeParams';
import { type MercadoPagoState, MPStatus } from '@/state/mercadopago/mercadopagoInitialState';
import { selectMercadoPagoOpenInfo } from '@/state/mercadopago/mercadopagoSelectors';
import { finishMercadoPagoFlow } from '@/state/mercadopago/mercadopagoSlice';
import { mayReopenPage } from '@/state/payment/doubts';
import { followOrders } from '@/state/payment/followOrder';
import type { AppDispatch, RootState } from '@/state/store';
import { Colors } from '@/theme/colors';
import { isShopUrl } from '@/utils/links';
import { MAY_BE_PAID } from '@/utils/openUnasked';

type PaymentResult = MercadoPagoState['paymentResult'];

/** The provider hasn't said anything: she may have paid, or not. */
const NO_ANSWER: PaymentResult = {};
/** What the provider itself says of a page that she leaves unpaid. */
const UNPAID: PaymentResult = { status: 'null' };

interface Props {
  navigation: NativeStackNavigationProp<RootRoutes, 'MercadoPagoFlow'>;
  route: RouteProp<RootRoutes, 'MercadoPagoFlow'>;
}

/** The provider's own pages, until they lead back to the shop. */
export const MercadoPagoFlowScreen = ({ navigation, route }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const { initPoint, flowStatus } = useSelector(selectMercadoPagoOpenInfo);
  const isAwaited = flowStatus === MPStatus.OPEN;
  const [wasAwaited] = useState(isAwaited);
  const [source] = useState(() => checkoutAddress(route.params, initPoint));
  const [isCleared, setCleared] = useState(isAwaited);
  const hasEnded = useRef(false);
  /** On a page that never opened she can't have paid: there is nothing to ask her. */
  const wasShown = useRef(false);
  const [isOver, setOver] = useState(false);

  // In the middle of a payment, the phone's back key would be a mistake. Another screen may lie over it.
  useFocusEffect(holdBackKey);
  // A screen that lies over this one stays open: this one goes when it is in front again.
  useFocusEffect(
    useCallback(() => {
      if (isOver) navigation.goBack();
    }, [isOver, navigation]),
  );

  /** Once, to whoever waits for it. */
  const tell = (result: PaymentResult) => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    // Where the page was loaded anew, the flow that opened it is gone: the shop knows what became of it.
    const isOpen = wasAwaited && selectMercadoPagoOpenInfo(getState()).flowStatus === MPStatus.OPEN;
    if (isOpen) dispatch(finishMercadoPagoFlow(result));
    else void dispatch(followOrders());
  };

  // However the screen goes: Android may make the app's window anew, which closes nothing before.
  const leaveUnsaid = useEffectEvent(() => tell(NO_ANSWER));
  useEffect(() => () => leaveUnsaid(), []);

  // Her order was paid elsewhere meanwhile.
  useEffect(() => {
    if (!wasAwaited || isAwaited || hasEnded.current) return;
    hasEnded.current = true;
    setOver(true);
  }, [wasAwaited, isAwaited]);

  const end = (result: PaymentResult) => {
    tell(result);
    setOver(true);
  };

  /** She may have paid before the system ended the page, or before it was loaded anew. */
  const mayReopen = async () => {
    const { orderId } = route.params;
    if (orderId === undefined || (await dispatch(mayReopenPage(orderId)))) return true;
    end(NO_ANSWER);
    return false;
  };
  const clear = useEffectEvent(() => void mayReopen().then(setCleared));
  useEffect(() => {
    if (!wasAwaited) clear();
  }, [wasAwaited]);

  const leave = () =>
    showAlert({
      title: '¿Quieres salir del pago?',
      message: MAY_BE_PAID,
      buttons: [
        { text: 'Seguir pagando', style: 'cancel' },
        { text: 'Salir', onPress: () => end(wasShown.current ? NO_ANSWER : UNPAID) },
      ],
    });

  return (
    <View role="main" style={styles.screen}>
      <View style={styles.bar}>
        <HeaderText title="Pago en línea" />
        <IconButton label="Salir del pago" onPress={leave}>
          <Close width={14} height={14} />
        </IconButton>
      </View>
      {source && !isCleared && (
        <View style={styles.waiting}>
          <ActivityIndicator />
        </View>
      )}
      {source && isCleared && (
        <EmbeddedPage
          url={source}
          title="Mercado Pago"
          isPrivate
          hasWayBack
          mayReopen={async () => !wasShown.current || mayReopen()}
          onLoad={() => {
            wasShown.current = true;
          }}
          onAddressChange={(address) => {
            if (isShopUrl(address)) end(resultOf(address));
          }}
        />
      )}
      {!source && (
        <Text category="b2" style={styles.missing}>
          No pudimos abrir la página de pago.
        </Text>
      )}
    </View>
  );
};

const checkoutAddress = (
  { preferenceId, initPoint }: RootRoutes['MercadoPagoFlow'],
  latestInitPoint: string | null,
) => {
  if (remoteConfigs.mercadoPagoFlag()) return initPoint || latestInitPoint;
  const preference = encodeURIComponent(preferenceId ?? '');
  return `${MERCADO_PAGO_URL}/checkout/v1/payment/redirect/?preference-id=${preference}`;
};

const resultOf = (address: string): PaymentResult => {
  const [, query] = new URL(address).search.split('?');
  return Object.fromEntries(new URLSearchParams(query));
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  bar: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 4,
  },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  missing: { margin: 32, textAlign: 'center' },
});
