import { Status } from '@/utils/status';

/** What is known of a product that was typed into a form's row; its place is the row's. */
export interface MultiOrderRow {
  /** How far the look-up of its sizes has come. */
  status: Status;
  productId: string;
  /** By SKU and label. */
  sizes: { id: string; name: string; isAvailable?: true }[];
}

export interface MultiOrderState {
  /** The rows of the multi-item order, */
  sizes: MultiOrderRow[];
  /** of the report of what a store didn't have, */
  rejectedInStoreItems: MultiOrderRow[];
  /** and of the order that a member writes for a client. */
  sociaStoreNewOrderItems: MultiOrderRow[];
  cartStatus: Status;
}

export type RowList = Exclude<keyof MultiOrderState, 'cartStatus'>;

export const multiOrderInitialState: MultiOrderState = {
  sizes: [],
  rejectedInStoreItems: [],
  sociaStoreNewOrderItems: [],
  cartStatus: Status.IDLE,
};
