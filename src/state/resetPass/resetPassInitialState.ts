import { Status } from '@/utils/status';

interface ResetPassState {
  status: Status;
  error: string | null;
}

export const resetPassInitialState: ResetPassState = { status: Status.IDLE, error: null };
