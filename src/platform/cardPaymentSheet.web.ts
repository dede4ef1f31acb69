import { Colors } from '@/theme/colors';
import { openDialog } from './browserDialogs';
import { addStyles, element } from './browserStyles';
import { PaymentSheetError, type TakePayment } from './cardPaymentsTypes';
import { sandboxOrigin } from './origin';

const addressOf = (clientSecret: string) =>
  `${sandboxOrigin}/payment-pages/card-sheet?client_secret=${encodeURIComponent(clientSecret)}`;

const tellProvider = (clientSecret: string, way: 'cash' | 'cancel') =>
  fetch(addressOf(clientSecret), {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ way }),
  });

const cancelled = { code: PaymentSheetError.Canceled, message: 'The payment has been canceled' };
const unanswered = { code: PaymentSheetError.Timeout, message: 'The sheet was closed too early' };
const failed = { code: PaymentSheetError.Failed, message: 'The payment could not be made' };

export const payByCard: TakePayment = async ({ clientSecret }) => {
  const outcome = await showPage(addressOf(clientSecret), 'Pagar con tarjeta');
  if (outcome === 'paid') return undefined;
  if (outcome !== 'closed') return cancelled;
  // What is paid can't be cancelled any more.
  const answer = await tellProvider(clientSecret, 'cancel').catch(() => undefined);
  return answer?.ok ? cancelled : unanswered;
};

/** Whoever has the voucher has ordered, whether she looks at it for long or not. */
export const payAtOxxo: TakePayment = async ({ clientSecret }) => {
  try {
    const response = await tellProvider(clientSecret, 'cash');
    if (!response.ok) return failed;
    const { reference } = await response.json();
    await showPage(`${sandboxOrigin}/payment-pages/vouchers/${reference}`, 'Paga en OXXO');
    return undefined;
  } catch {
    return failed;
  }
};

/** Shows a page of the provider's until it tells how the payment ended, or until it is closed. */
const showPage = (address: string, title: string): Promise<string> =>
  new Promise((resolve) => {
    addStyles(css);
    const frame = element('iframe', { src: address, title });
    const close = element('button', { type: 'button', ariaLabel: 'Cerrar' }, '×');
    const sheet = element('dialog', { className: 'payment-sheet', ariaLabel: title }, close, frame);

    const listen = ({ origin, source, data }: MessageEvent) => {
      const isProvider = origin === new URL(address).origin && source === frame.contentWindow;
      if (isProvider && typeof data?.outcome === 'string') sheet.close(data.outcome);
    };
    window.addEventListener('message', listen);
    close.addEventListener('click', () => sheet.close());
    sheet.addEventListener('close', () => {
      window.removeEventListener('message', listen);
      sheet.remove();
      resolve(sheet.returnValue || 'closed');
    });
    document.body.append(sheet);
    openDialog(sheet);
  });

const css = `
.payment-sheet {
  box-sizing: border-box; width: min(100vw, 480px); max-width: none; height: min(92vh, 680px); max-height: none;
  margin: auto auto 0; padding: 0; border: 0; border-radius: 16px 16px 0 0; overflow: hidden; background: ${Colors.WHITE};
}
.payment-sheet::backdrop { background: ${Colors.BLACK_TRANSPARENT_50} }
.payment-sheet iframe { width: 100%; height: 100%; border: 0; display: block }
.payment-sheet button {
  position: absolute; top: 6px; right: 6px; width: 44px; height: 44px; border: 0; background: none;
  color: ${Colors.WHITE}; font: 28px/1 Roboto, system-ui, sans-serif; cursor: pointer;
}
`;
