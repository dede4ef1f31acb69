import type { Customer } from './customerRecord';
import { customersOf } from './customers';
import { recordsOf, type World } from './world';

/** A member's web store. */
export interface WebStore {
  /** The member's customer number. */
  owner: string;
  store_id: string;
  welcome_message: string;
  photo?: string;
  phone?: string;
  email?: string;
  display_inventory_darkstore: boolean;
  display_inventory_favorite_store: boolean;
}

const firstStore = ({ number, webStoreId, phone, email }: Customer): WebStore => ({
  owner: number,
  store_id: webStoreId,
  welcome_message: '¡Hola! Elige lo que más te guste y yo te lo consigo.',
  photo: '/static/custom-stores/socia.jpg',
  phone,
  email,
  display_inventory_darkstore: true,
  display_inventory_favorite_store: true,
});

/** By customer number. */
export const webStoresOf = recordsOf(
  (world) =>
    new Map(
      [...customersOf(world).values()]
        .filter(({ webStoreId }) => webStoreId)
        .map((member) => [member.number, firstStore(member)]),
    ),
);

export const findWebStore = (world: World, name: string): WebStore | undefined =>
  [...webStoresOf(world).values()].find(({ store_id }) => store_id === name);

/** The pictures that members have sent, by the path under which they are read. */
export const webStorePhotosOf = recordsOf(() => new Map<string, { type: string; bytes: Buffer }>());
