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
  selectSchedulesSelected,
} from '@/state/checkoutStores/checkoutStoresSelectors';
import { useRemoteValue } from '@/utils/remoteValue';

/** What was chosen in the steps that are done, by their number. */
export const useStepSubtitles = (): Record<number, string | undefined> => {
  const isPickup = useSelector(selectCheckoutType) === CHECKOUT_TYPE.PICKUP;
  const delivery = useSelector(selectDeliverySelected);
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
  return { 1: `${label} ${price ? `$${price}` : 'Gratis'}\n${delivery?.address ?? ''}` };
};
