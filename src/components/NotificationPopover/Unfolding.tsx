import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { DELAYS, type TurningProps, type UnfoldingProps } from './unfoldingTypes';

const SPRING = { damping: 20, stiffness: 90 };

/** Goes from 0, closed, to 1, open. */
const useOpening = (isOpen: boolean, openingDelay: number) => {
  const [opening] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.spring(opening, {
      ...SPRING,
      toValue: isOpen ? 1 : 0,
      delay: isOpen ? openingDelay : DELAYS.closing,
      useNativeDriver: false,
    }).start();
  }, [opening, isOpen, openingDelay]);
  return opening;
};

/** Makes room for itself, and gives it back. */
export const Unfolding = ({ isOpen, height, style, children }: UnfoldingProps) => {
  const opening = useOpening(isOpen, 0);
  return (
    <Animated.View
      aria-hidden={!isOpen}
      pointerEvents={isOpen ? 'auto' : 'none'}
      style={[style, { height: Animated.multiply(opening, height) }]}
    >
      {children}
    </Animated.View>
  );
};

export const Turning = ({ isOpen, children }: TurningProps) => {
  const scale = useOpening(isOpen, 0);
  const turn = useOpening(isOpen, DELAYS.turning);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['45deg', '0deg'] });
  return <Animated.View style={{ transform: [{ scale }, { rotate }] }}>{children}</Animated.View>;
};
