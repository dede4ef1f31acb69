import { selectCart } from '@/state/cart/cartSelectors';
import { selectSubscription } from '@/state/catalogs/catalogsSelectors';
import type { RootState } from '@/state/store';
import { askToGoOn } from '@/utils/questions';

/**
 * Answers whether she wants to pay the catalogs in her bag. She is asked when she may put her prices into
 * one of them already.
 */
export const confirmOwnedCatalogs = async (state: RootState): Promise<boolean> => {
  const { catalogs = [], subscription_details: plan } = selectSubscription(state) ?? {};
  // What a plan has opened ends with it: what is left after that is hers.
  const isOpenedByPlan = plan && !plan.expired;
  const kept = catalogs.filter(({ free }) => free || !isOpenedByPlan).map(({ id }) => String(id));
  const owned = selectCart(state).items.filter(({ model }) => kept.includes(model));
  if (owned.length === 0) return true;
  return askToGoOn({
    title: '¿Pagar lo que ya tienes?',
    message: `Ya puedes personalizar sin pagar: ${owned.map(({ name }) => name).join(', ')}.`,
    no: 'Cancelar',
    yes: 'Pagar de todas formas',
  });
};
