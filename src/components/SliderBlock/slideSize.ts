import { isTablet } from '@/platform/deviceInfo';

/** How many slides fit side by side. The half one at the edge says that there are more. */
export const getMobileSlidePerView = (visibleItems: number, isPortrait: boolean): number => {
  const onTablet = visibleItems === 1 ? 2 : isPortrait ? 1.5 : 1;
  return Math.max(1, Math.floor(visibleItems / (isTablet() ? onTablet : 2)) + 0.5);
};

interface Slider {
  visibleItems: number;
  /** Of the screen's column. */
  width: number;
  isPortrait: boolean;
  /** What a slide may take of a low screen. */
  maxHeight: number;
  /** Width divided by height, of the slider's first picture. */
  proportion: number;
  isStrip: boolean;
  /** Home enlarges its tiles. */
  isEnlarged: boolean;
}

export interface SlideSize {
  width: number;
  height: number;
}

/** A slide's place on the screen: never more than its picture fills. */
export const getSlideSize = (slider: Slider): SlideSize => {
  const { visibleItems, width, isPortrait, proportion } = slider;
  if (slider.isStrip) return { width, height: Math.round(width / proportion) + 1 };
  const isSquare = Math.round(proportion * 100) === 100;
  // What fills the screen has no room to grow.
  const isEnlarged = slider.isEnlarged && visibleItems > 1;
  const room = isEnlarged && !isSquare ? 1.5 * width : width;
  const share = room / getMobileSlidePerView(visibleItems, isPortrait);
  const usualHeight = isEnlarged ? (isSquare ? 310 : 320) : isTablet() ? 400 : share;
  const height = Math.min(usualHeight, share / proportion, slider.maxHeight);
  if (visibleItems === 1) return { width: share, height: Math.round(height) };
  return { width: Math.round(height * proportion), height: Math.round(height) };
};
