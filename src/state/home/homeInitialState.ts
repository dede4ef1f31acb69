import type { HomeData } from '@/domain/content';
import type { HomeAudience } from '@/services/homeService';
import { Status } from '@/utils/status';

export interface HomeState {
  data: HomeData;
  /** For whom the shop has made it. */
  audience?: HomeAudience;
  status: Status;
}

export const homeInitialState: HomeState = {
  data: { blocks: [] },
  status: Status.LOADING,
};
