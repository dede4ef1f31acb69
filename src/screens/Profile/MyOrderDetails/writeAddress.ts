import type { OrderDetails } from '@/domain/orderHistory';
import { getFormattedAddress } from '@/utils/formatting';

export const writeAddress = (address: OrderDetails['shipping_address']): string =>
  address
    ? getFormattedAddress({
        street: address.street?.[0] ?? '',
        colony: address.colony,
        municipality: address.city,
        state: address.region,
        zipCode: address.postcode,
      })
    : '';
