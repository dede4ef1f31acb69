import type { EarningsMargin } from '@/domain/margins';
import { Status } from '@/utils/status';

export interface MyMarginsState {
  /** How far the saving of her margins has come. */
  status: Status;
  /** What she is editing of her own; the rest follows what is saved. */
  editedMargins: Partial<EarningsMargin>;
  /** The margins of the custom catalog that she is making. */
  catalogsConfigurationMargins: Partial<EarningsMargin>;
}

export const myMarginsInitialState: MyMarginsState = {
  status: Status.IDLE,
  editedMargins: {},
  catalogsConfigurationMargins: {},
};
