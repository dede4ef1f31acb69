import { useSelector } from 'react-redux';
import {
  PICKIT_DELIVERY_PRICE,
  SECURE_DELIVERY_PRICE,
  STANDARD_DELIVERY_PRICE,
} from '@/config/constants';
import { remoteConfigs } from '@/config/remoteConfig';
import { CHECKOUT_TYPE, DELIVERY_METHOD } from '@/domain/deliveryMethods';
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
  // A return guide makes a point as dear as her own door.
  const prices: Record<string, number | undefined> = {
    [DELIVERY_METHOD.PICKIT]: PICKIT_DELIVERY_PRICE,
    [DELIVERY_METHOD.RETURN_DELIVERY]: SECURE_DELIVERY_PRICE,
  };
  const price = prices[delivery?.deliveryMethod ?? ''] ?? STANDARD_DELIVERY_PRICE;
  return { 1: `${label} $${price}\n${delivery?.address ?? ''}` };
};
