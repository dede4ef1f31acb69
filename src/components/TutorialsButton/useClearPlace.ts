import { useRef, useState } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import { useFloor } from '@/platform/safeArea';
import { useFloatingRoom } from '@/utils/floatingRoom';
import { BUTTON_HEIGHT, bottomOverFlows } from './useButtonPlace';

/**
 * For a flow's most important button, which on small phones stands where the tutorials' button floats.
 * That one then goes above it.
 */
export const useClearPlace = () => {
  const button = useRef<View>(null);
  const { height: windowHeight } = useWindowDimensions();
  const floor = useFloor();
  const [room, setRoom] = useState(0);
  useFloatingRoom(room);

  const onLayout = () =>
    button.current?.measureInWindow((_x, top, _width, height) => {
      const reach = floor - top;
      const bottom = bottomOverFlows(windowHeight);
      const isMet = reach > bottom && reach - height < bottom + BUTTON_HEIGHT;
      setRoom(isMet ? reach : 0);
    });
  return { ref: button, onLayout };
};
