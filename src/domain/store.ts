export interface Store {
  id: number;
  name: string;
  lat: number;
  lng: number;
  address: string;
  schedule: string;
  telephone: string;
  image_url: string;
  /** The parts of the address. */
  street?: string;
  number?: string;
  colony?: string;
  postal_code?: string;
  municipality?: string;
  municipality_id?: number | string;
  city?: string;
  state?: string;
  state_id?: number | string;
  /** Kilometres from the device, when its position is known. */
  distance?: number;
}

/** Where listings look while she has chosen no store. */
export const DEFAULT_STORE_ID = 1;

/** Some stores are called a store already. */
export const getStoreTitle = (name: string): string =>
  name.startsWith('Tienda') ? name : `Tienda ${name}`;
