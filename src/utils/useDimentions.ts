import { useWindowDimensions } from 'react-native';
import { useSafeWidth } from '@/platform/safeArea';

/** The window's size as it is now, also after a rotation; its width without what notches take. */
export const useDimentions = () => {
  const { width, height } = useWindowDimensions();
  return { width: useSafeWidth(), height, isPortrait: width < height };
};
