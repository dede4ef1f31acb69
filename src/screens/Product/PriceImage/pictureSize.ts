import { useDimentions } from '@/utils/useDimentions';

/** A tablet's page is wider than any picture should be. */
const WIDEST = 600;
const LOWEST = 190;

/** The room for a product's picture. On low windows the price stands in the first view, too. */
export const usePictureSize = () => {
  const window = useDimentions();
  const width = Math.min(window.width, WIDEST);
  const isLow = window.height < 700;
  const highest = isLow ? Math.max(window.height / 3, LOWEST) : Number.POSITIVE_INFINITY;
  return { width, height: Math.round(Math.min(width * 0.85, highest)) };
};
