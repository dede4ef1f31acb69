import type { ReturnGuide } from '@/services/returnsService';
import { Status } from '@/utils/status';

export interface ReturnsState {
  guides: ReturnGuide[] | null;
  status: Status;
  /** Of a guide's file. */
  fileStatus: Status;
}

export const returnsInitialState: ReturnsState = {
  guides: null,
  status: Status.IDLE,
  fileStatus: Status.IDLE,
};
