import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { WaitingScreen } from '@/components/kit/WaitingScreen/WaitingScreen';
import { whenInSight } from '@/platform/appReturn';
import { closeBrowserWindow, openBrowserWindow } from '@/platform/browserWindow';
import { useLayer } from '@/platform/layers';
import type { RootRoutes } from '@/routes/routeParams';
import { followOrders } from '@/state/payment/followOrder';
import type { AppDispatch } from '@/state/store';
import { NO_ANSWER, UNPAID, useWebCheckout, type WebCheckoutProps } from './useWebCheckout';

/** Where the provider leads back to, with a `status` among what follows. */
const WAY_BACK = 'quillaria://app/pago?';
/** The shop hears of most payments within seconds. */
const PATIENCE_MS = 15_000;

/** `asking`: before the provider's page opens anew. */
type Step = 'paying' | 'confirming' | 'asking' | 'failed';

const TITLES: Partial<Record<Step, string>> = {
  paying: 'Completa tu pago en tu navegador',
  failed: 'No pudimos abrir la página de pago',
};

/**
 * What lies below the provider's page, which opens in the phone's own browser. Where that says nothing, it waits for
 * the shop's word.
 */
export const MercadoPagoFlowScreen = (props: WebCheckoutProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { source, wasAwaited, isOver, end, mayReopen } = useWebCheckout(props);
  const [step, setStep] = useState<Step>(wasAwaited ? 'paying' : 'confirming');
  /** Without a page she can't have paid: there is nothing to ask her. */
  const wasShown = useRef(!wasAwaited);

  // She may be reading her voucher there, which ends the payment as well.
  useLayer(step === 'paying' && !isOver);

  const pay = useEffectEvent(async () => {
    try {
      if (!source) throw new Error('The payment has no page');
      const link = await openBrowserWindow(source, WAY_BACK);
      wasShown.current = true;
      const status = link && readStatus(new URL(link).searchParams, props.route.params);
      if (status) end({ status });
      else setStep('confirming');
    } catch {
      setStep('failed');
    }
  });
  const giveUp = useEffectEvent(() => end(NO_ANSWER));

  useEffect(() => {
    if (isOver) return;
    if (step === 'paying') return whenInSight(() => void pay());
    if (step !== 'confirming') return;
    void dispatch(followOrders());
    const timer = setTimeout(() => giveUp(), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [step, isOver, dispatch]);

  useEffect(() => closeBrowserWindow, []);

  const payOn = async () => {
    setStep('asking');
    setStep(!wasShown.current || (await mayReopen()) ? 'paying' : 'confirming');
  };

  return (
    <WaitingScreen
      title={TITLES[step] ?? 'Estamos confirmando tu pago'}
      text={TITLES[step] ? undefined : 'Puede demorar unos segundos'}
      hasStopped={step === 'failed'}
      footer={
        <View style={{ gap: 10 }}>
          {step !== 'paying' && (
            <Button
              // Who has paid isn't to press it.
              appearance="filled-inv"
              size="large"
              isLoading={step === 'asking'}
              onPress={() => void payOn()}
            >
              {step === 'failed' ? 'Intentar de nuevo' : 'Seguir pagando'}
            </Button>
          )}
          <Button
            appearance="filled-inv"
            size="large"
            onPress={() => end(step === 'failed' && !wasShown.current ? UNPAID : NO_ANSWER)}
          >
            Salir del pago
          </Button>
        </View>
      }
    />
  );
};

/** What the provider says of this payment. A page that was opened before may lead back late, and says nothing of it. */
const readStatus = (
  answer: URLSearchParams,
  { preferenceId, orderId }: RootRoutes['MercadoPagoFlow'],
): string | null => {
  const preference = answer.get('preference_id');
  const order = answer.get('external_reference');
  const isOther = preference ? preference !== preferenceId : order && order !== String(orderId);
  return isOther ? null : answer.get('status');
};
