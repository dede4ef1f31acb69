import type { ReactNode } from 'react';

interface Slide<Item> {
  item: Item;
  index: number;
  /** She has come to it, or nearly. What others hold would be downloaded for nothing. */
  isNear: boolean;
}

export interface CarouselViewProps<Item> {
  data: Item[];
  renderItem: (slide: Slide<Item>) => ReactNode;
  /** Of one slide. */
  width: number;
  height: number;
  /** Goes on with the first slide after the last. For slides as wide as the carousel. */
  loop?: boolean;
  /** Moves on every four seconds, unless somebody is busy with it. */
  autoPlay?: boolean;
  /** Left of the first slide and right of the last. */
  inset?: number;
  /** Called with the slide that has come to the front. */
  onSnapToItem?: (index: number) => void;
  accessibilityLabel?: string;
  testID?: string;
}

export const AUTO_PLAY_MS = 4000;

/**
 * What is drawn: a carousel that loops has its first two slides once more at the end, so that every
 * slide has a neighbour on both sides.
 */
export const getPlaces = (count: number, loop: boolean): number[] => [
  ...Array.from({ length: count }, (_, index) => index),
  ...(loop && count > 1 ? [0, 1] : []),
];

/** Where a looping carousel rests: the same slide, with neighbours on both sides. */
export const getRestingPlace = (place: number, count: number): number => {
  if (place < 1) return place + count;
  return place > count ? place - count : place;
};
