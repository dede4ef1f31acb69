import { useWindowDimensions } from 'react-native';

/** The window's size as it is now, also after a rotation. */
export const useDimentions = () => {
  const { width, height } = useWindowDimensions();
  return { width, height, isPortrait: width < height };
};
