import type { Offer } from './offers';
import type { Department, Drawing } from './productKinds';
import type { ProductSize } from './sizes';

/**
 * Where a product can be had: "partly" lacks some sizes everywhere, "oneStore" is in a single store,
 * "coming" has never been in stock and arrives soon.
 */
export type Supply = 'everywhere' | 'partly' | 'oneStore' | 'soldOut' | 'coming';

export interface Product extends Offer {
  id: string;
  name: string;
  urlKey: string;
  brand: string;
  model: string;
  division: string;
  department: Department;
  category: string;
  subcategory: string;
  material: string;
  color: { name: string; hex: string };
  drawing: Drawing;
  /** Products of one design look alike; another number gives other details. */
  design: number;
  sizes: ProductSize[];
  supply: Supply;
  /** The product numbers of this design in all of its colours, its own included. */
  colorIds: string[];
  /** The product numbers of the catalogs that show it. */
  catalogIds: string[];
  listed: boolean;
  subscriptionPeriod?: number;
}
