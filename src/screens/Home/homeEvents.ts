interface Viewer {
  isLogged: boolean;
  isSocia: boolean;
}

const segmentOf = ({ isLogged, isSocia }: Viewer) => {
  if (!isLogged) return 'unlogged';
  return isSocia ? 'socia' : 'customer';
};

/** What a press on a banner is called in the statistics: who pressed it, and where it stands. */
export const getBannerEventLog = (viewer: Viewer, position: number): string =>
  `${segmentOf(viewer)}_banner_position_${position}`;

/** Slides are counted from 1. */
export const getSliderEventLog = (viewer: Viewer, position: number, slide: number): string =>
  `${segmentOf(viewer)}_slider_position_${position}_item_${slide}`;
