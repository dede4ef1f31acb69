import { DELIVERY_STORE_ID } from '@/config/constants';
import type { CartLine } from './cart';
import type { CustomCartItem } from './clientOrders';
import type { NearbyStoresInventory, ProductInventory, SizeAvailability } from './product';

/** How a size can be bought. */
export enum ProductAvailability {
  FULL = 'full',
  PICKUP = 'pickup',
  ONLINE = 'online',
}

/** Whether a size that is bought in this way can be sent to her home. */
export const isSentHome = (availability: ProductAvailability | undefined): boolean =>
  availability === ProductAvailability.ONLINE || availability === ProductAvailability.FULL;

export const isAvailable = (size: SizeAvailability): boolean =>
  size.is_available_online || size.is_available_pickup;

export const checkAvailability = (sizes: SizeAvailability[] = []): boolean =>
  sizes.some(isAvailable);

export const checkProductPickupAvailability = (
  sizeLabel: string,
  sizes: SizeAvailability[] = [],
): { availability: ProductAvailability; label: string } | undefined => {
  const size = sizes.find(({ size_label }) => size_label === sizeLabel);
  if (size?.is_available_online && size.is_available_pickup) {
    return {
      availability: ProductAvailability.FULL,
      label: 'Disponible para compra en línea y recojo en tienda',
    };
  }
  if (size?.is_available_pickup) {
    return {
      availability: ProductAvailability.PICKUP,
      label: 'Solamente disponible para compra en tienda',
    };
  }
  if (size?.is_available_online) {
    return {
      availability: ProductAvailability.ONLINE,
      label: 'Solamente disponible para compra en línea',
    };
  }
  return undefined;
};

// "08" and 8 are one size; clothes have sizes that are no numbers.
const isSameSize = (a: string | number, b: string | number): boolean =>
  String(a) === String(b) || Number(a) === Number(b);

/** A size of a product, and its stock in one store. */
const findSize = (inventory: ProductInventory | null, wanted: string | number, storeId: number) => {
  const store = inventory?.inventories.find(({ store_id }) => Number(store_id) === storeId);
  return {
    size: inventory?.availabilities.find(({ size }) => isSameSize(size, wanted)),
    stock: store?.availability.find(({ size }) => isSameSize(size, wanted)),
  };
};

/** A bag line of which there aren't as many pieces as she wants. */
export interface MissingLine extends CartLine {
  /** How many there are. */
  left: number;
}

/** How many pieces can be delivered, by the stock of the line's product (null: unknown product). */
export const countDeliverable = (
  line: CartLine,
  inventory: ProductInventory | null,
  storeId = DELIVERY_STORE_ID,
): number => {
  const { size, stock } = findSize(inventory, line.attributes.size, storeId);
  return size?.is_available_online && stock?.is_available ? stock.quantity : 0;
};

/** Where stores are looked for when the device doesn't tell its position: Aguascalientes. */
export const PICKUP_SEARCH_CENTER = { latitude: 21.89026312417198, longitude: -102.29907595665004 };

/** How much a store has of what was looked for around it (null: unknown product). */
export const countInStore = (nearby: NearbyStoresInventory | null, storeId: number): number => {
  const store = nearby?.store_inventories.find(({ store_id }) => Number(store_id) === storeId);
  return store?.is_available ? store.quantity : 0;
};

export interface AvailableCustomCartItem extends CustomCartItem {
  is_available_online: boolean;
  is_available_pickup: boolean;
}

/** An order may know a size by its label alone, or by the shop's own number for it. */
const findOrderedSize = (inventory: ProductInventory | null, item: CustomCartItem) => {
  const sizes = inventory?.availabilities ?? [];
  return (
    sizes.find(({ size_label }) => item.size_label && isSameSize(size_label, item.size_label)) ??
    sizes.find(({ size }) => item.size !== null && isSameSize(size, item.size))
  );
};

/** A line of a client's order: buyable somehow, of a product that is sold out, or in a size that is. */
export const judgeClientOrderItem = (
  item: CustomCartItem,
  inventory: ProductInventory | null,
):
  | { list: 'availableItems'; item: AvailableCustomCartItem }
  | {
      list: 'itemsWithoutStoreInventory' | 'itemsWithoutSizeAvailability';
      item: CustomCartItem;
    } => {
  const size = findOrderedSize(inventory, item);
  if (size && isAvailable(size)) {
    const { is_available_online, is_available_pickup } = size;
    return { list: 'availableItems', item: { ...item, is_available_online, is_available_pickup } };
  }
  const isSoldOut = size && !checkAvailability(inventory?.availabilities);
  return { list: isSoldOut ? 'itemsWithoutStoreInventory' : 'itemsWithoutSizeAvailability', item };
};
