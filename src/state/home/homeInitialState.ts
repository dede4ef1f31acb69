import type { HomeData } from '@/domain/content';
import { Status } from '@/utils/status';

export interface HomeState {
  data: HomeData;
  status: Status;
}

export const homeInitialState: HomeState = {
  data: { blocks: [] },
  status: Status.LOADING,
};
