import { Status } from '@/utils/status';

export interface SplashState {
  /** `SUCCESS` once the session of the last visit is restored. */
  status: Status;
}

export const splashInitialState: SplashState = { status: Status.LOADING };
