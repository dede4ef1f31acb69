import type { CartPickupStore } from '@/domain/pickupStores';

export const toStoreInfo = ({ store_name, address, telephone, lat, lng }: CartPickupStore) => ({
  name: store_name,
  address,
  phone: telephone,
  coords: { lat, lng },
});
