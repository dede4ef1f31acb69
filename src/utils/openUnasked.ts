import { findPaidHere, isBuying, isPaying } from '@/routes/confirmations';
import { returnToShop } from '@/routes/places';
import { askToLeave, isHeldAboveShop, isHeldInTab, isSheetHeld, NOT_SENT } from './useHeldPage';

/** Her bag stays, and what she has chosen for it. */
const NOT_BOUGHT = 'Aún no has terminado tu compra.';

/** On a provider's page. */
export const MAY_BE_PAID =
  'Si ya pagaste, te lo confirmaremos. Si no, podrás pagar después, mientras tu pedido no venza.';

/**
 * For what has nothing to do with what she is at: a tapped message, a link, a notice. Neither a form nor
 * a payment above the shop is closed for it without asking, and neither stays below: the next purchase would
 * share its bag, and the form would go unasked with what she opens next. What her purchase would gain by it
 * is told with the question.
 */
export const openUnasked = (open: () => void, { screen = '', gain = '' } = {}): void => {
  const isLeft = isBuying() || isHeldAboveShop();
  const leave = () => {
    if (isLeft) returnToShop();
    open();
  };
  const unfinished = findUnfinished(screen, gain);
  if (unfinished) askToLeave(leave, unfinished);
  else leave();
};

const findUnfinished = (screen: string, gain: string): string | undefined => {
  if (isSheetHeld()) return NOT_SENT;
  if (findPaidHere() !== undefined) return MAY_BE_PAID;
  if (isHeldAboveShop() || isHeldInTab(screen)) return NOT_SENT;
  return isPaying() ? `${NOT_BOUGHT} ${gain}`.trim() : undefined;
};
