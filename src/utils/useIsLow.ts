import { useDimentions } from './useDimentions';

/** A phone that lies on its side: what fills its width must not fill its height, too. */
export const useIsLow = () => {
  const { height, isPortrait } = useDimentions();
  return !isPortrait && height < 500;
};

/** What a picture may take of a low window, so that it can be seen whole. */
export const useHighestPicture = (): number => {
  const { height } = useDimentions();
  return useIsLow() ? Math.round(height * 0.6) : Number.POSITIVE_INFINITY;
};
