import * as device from '@/platform/deviceInfo';
import { getMobileSlidePerView, getSlideSize } from './slideSize';

const onTablet = (isTablet: boolean) => jest.spyOn(device, 'isTablet').mockReturnValue(isTablet);

test.each([
  [1, 1, 1, 1],
  [2, 1.5, 1.5, 2.5],
  [3, 1.5, 2.5, 3.5],
  [4, 2.5, 2.5, 4.5],
  [6, 3.5, 4.5, 6.5],
])('of %i visible items, a part says that there are more', (items, phone, portrait, landscape) => {
  onTablet(false);
  expect(getMobileSlidePerView(items, true)).toBe(phone);
  onTablet(true);
  expect(getMobileSlidePerView(items, true)).toBe(portrait);
  expect(getMobileSlidePerView(items, false)).toBe(landscape);
});

const plain = {
  visibleItems: 1,
  width: 360,
  isPortrait: true,
  maxHeight: Number.POSITIVE_INFINITY,
  proportion: 1,
  isStrip: false,
  isEnlarged: false,
};

test.each([
  ['the strip is as high as its picture', { isStrip: true, proportion: 6 }, 360, 61],
  ['a square fills the screen’s width', {}, 360, 360],
  ['so does a low one, further down home', { isEnlarged: true, proportion: 2 }, 360, 180],
  ['but not on a phone that lies on its side', { width: 844, maxHeight: 234 }, 844, 234],
  ['home enlarges its tiles', { isEnlarged: true, visibleItems: 4, proportion: 0.675 }, 216, 320],
  ['but not square ones', { isEnlarged: true, visibleItems: 4 }, 144, 144],
  [
    'a low picture leaves no gap below',
    { isEnlarged: true, visibleItems: 2, proportion: 2 },
    360,
    180,
  ],
])('%s', (_, slider, width, height) => {
  onTablet(false);
  expect(getSlideSize({ ...plain, ...slider })).toEqual({ width, height });
});
