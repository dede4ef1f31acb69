import type { AppThunk } from '@/state/store';
import {
  logAnalyticsClickBanner,
  logAnalyticsClickCarousel,
  logAnalyticsEvent,
} from '@/utils/analytics';

interface Viewer {
  isLogged: boolean;
  isSocia: boolean;
}

/** What was pressed: a banner by its picture, a slide by its number, counted from 1. */
export interface HomePress {
  position: number;
  image?: string;
  slide?: number;
}

const segmentOf = ({ isLogged, isSocia }: Viewer) => {
  if (!isLogged) return 'unlogged';
  return isSocia ? 'socia' : 'customer';
};

/** The event's name says who pressed a banner, and where it stands. */
const getBannerEventLog = (viewer: Viewer, position: number): string =>
  `${segmentOf(viewer)}_banner_position_${position}`;

const getSliderEventLog = (viewer: Viewer, position: number, slide: number): string =>
  `${segmentOf(viewer)}_slider_position_${position}_item_${slide}`;

export const reportPress =
  ({ position, image, slide }: HomePress): AppThunk<Promise<void>> =>
  async (_, getState) => {
    const { login, user } = getState();
    const viewer = { isLogged: login.isLogged, isSocia: user.isSocia };
    if (slide === undefined) {
      await logAnalyticsEvent(getBannerEventLog(viewer, position));
      await logAnalyticsClickBanner({ position, banner_image: image });
    } else {
      await logAnalyticsEvent(getSliderEventLog(viewer, position, slide));
      await logAnalyticsClickCarousel({ position, itemIndex: slide });
    }
  };
