import { useSelector } from 'react-redux';
import { remoteConfigs } from '@/config/remoteConfig';
import { CHECKOUT_TYPE } from '@/domain/deliveryMethods';
import { sum } from '@/domain/prices';
import { selectCart } from '@/state/cart/cartSelectors';
import {
  getApartadosSelector,
  getPaymentTypesSelectedSelector,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import {
  selectCheckoutType,
  selectDeliverySelected,
  selectRecipient,
  selectSchedulesSelected,
} from '@/state/checkoutStores/checkoutStoresSelectors';
import { useRemoteValue } from '@/utils/remoteValue';

/** What was chosen in the steps that are done, by their number. */
export const useStepSubtitles = (): Record<number, string | undefined> => {
  const isPickup = useSelector(selectCheckoutType) === CHECKOUT_TYPE.PICKUP;
  const delivery = useSelector(selectDeliverySelected);
  const recipient = useSelector(selectRecipient);
  const store = useSelector(selectSchedulesSelected);
  const { shippingAmount = 0, customTotals } = useSelector(selectCart);
  const isLayaway = useSelector(getApartadosSelector).selected;
  const means = useSelector(getPaymentTypesSelectedSelector);
  const pickupPoint = useRemoteValue(remoteConfigs.pickitServiceName)?.singular ?? '';
  if (isPickup) {
    return {
      1: `Recoger en Tienda ${store?.store_name ?? ''} (Gratis)`,
      2: `${isLayaway ? 'Apartado' : 'Pago total'} - ${means}`,
    };
  }
  const label = delivery?.isPickupPoint ? pickupPoint : 'Entrega a domicilio';
  // As the cart has it: what is heavy, or paid at the till, may cost more.
  const price = sum([shippingAmount, customTotals?.devolution_guide_price ?? 0]);
  const lines = [`${label} ${price ? `$${price}` : 'Gratis'}`, recipient, delivery?.address ?? ''];
  return { 1: lines.filter((line) => line !== undefined).join('\n') };
};
