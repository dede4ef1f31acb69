import { findPaidHere, isBuying, isPaying } from '@/routes/confirmations';
import { navigationRef } from '@/routes/navigationRef';
import { returnToShop } from '@/routes/places';
import { askToLeave, isHeldAbove, isHeldInTab, isSheetHeld, NOT_SENT } from './useHeldPage';

/** Her bag stays, and what she has chosen for it. */
const NOT_BOUGHT = 'Aún no has terminado tu compra.';

/** On a provider's page. */
export const MAY_BE_PAID =
  'Si ya pagaste, te lo confirmaremos. Si no, podrás pagar después, mientras tu pedido no venza.';

/**
 * For what has nothing to do with what she is at: a tapped message, a link, a notice. Neither a form nor
 * a payment is closed for it without asking, and no purchase stays below: the next one would share its bag.
 * What her purchase would gain by it is told with the question.
 */
export const openUnasked = (
  flow: string | undefined,
  open: () => void,
  { screen = '', gain = '' } = {},
): void => {
  const isLeft = isBuying();
  const routes = navigationRef.current?.getRootState()?.routes ?? [];
  // What lies above the place that opens goes.
  const place = isLeft ? 0 : routes.findIndex(({ name }) => name === flow);
  const leave = () => {
    if (isLeft) returnToShop();
    open();
  };
  const unfinished = findUnfinished(place, screen, gain);
  if (unfinished) askToLeave(leave, unfinished);
  else leave();
};

const findUnfinished = (place: number, screen: string, gain: string): string | undefined => {
  if (isSheetHeld()) return NOT_SENT;
  if (place < 0) return undefined;
  if (findPaidHere() !== undefined) return MAY_BE_PAID;
  if (isHeldAbove(place) || isHeldInTab(screen)) return NOT_SENT;
  return isPaying() ? `${NOT_BOUGHT} ${gain}`.trim() : undefined;
};
