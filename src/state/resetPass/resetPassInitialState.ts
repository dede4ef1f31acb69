import { Status } from '@/state/status';

interface ResetPassState {
  status: Status;
  error: string | null;
}

export const resetPassInitialState: ResetPassState = { status: Status.IDLE, error: null };
