import { type ReactNode, useEffect, useRef } from 'react';
import { type NativeSyntheticEvent, StyleSheet, type TargetedEvent, View } from 'react-native';
import { browserStyle } from '@/theme/browserStyle';
import { Colors } from '@/theme/colors';

interface BrowserLayerProps {
  isShown: boolean;
  /** Where the screen comes from; without it, it is simply there. */
  from?: keyof typeof entrances;
  children: ReactNode;
}

/**
 * A screen in the browser. A covered one keeps its place and its scroll position, out of reach of
 * keyboard and screen reader. The focus moves to the screen that takes its place.
 */
export const BrowserLayer = ({ isShown, from, children }: BrowserLayerProps) => {
  const layer = useRef<View>(null);
  const lastFocused = useRef<unknown>(null);

  useEffect(() => {
    const isFirstScreen = !from && !lastFocused.current && document.activeElement === document.body;
    if (!isShown || isFirstScreen || !isFocusLost()) return;
    const { current: last } = lastFocused;
    // A text field would open the phone's keyboard.
    const canReturn = last instanceof HTMLElement && last.isConnected && !last.matches('input');
    const target: unknown = canReturn ? last : layer.current;
    if (target instanceof HTMLElement) target.focus({ preventScroll: true });
  }, [isShown, from]);

  return (
    <View
      ref={layer}
      tabIndex={-1}
      onFocus={({ target }: NativeSyntheticEvent<TargetedEvent>) => {
        lastFocused.current = target;
      }}
      style={[styles.layer, from && entrances[from], !isShown && covered]}
    >
      {children}
    </View>
  );
};

const isFocusLost = () => {
  const { activeElement, body } = document;
  if (!activeElement || activeElement === body) return true;
  return getComputedStyle(activeElement).visibility === 'hidden';
};

const covered = browserStyle({ visibility: 'hidden' });

const enter = (transform: string) =>
  browserStyle({
    animationDuration: '180ms',
    animationTimingFunction: 'ease-out',
    animationKeyframes: { from: { opacity: 0, transform }, to: { opacity: 1, transform: 'none' } },
  });

const entrances = {
  right: enter('translateX(24px)'),
  left: enter('translateX(-24px)'),
  bottom: enter('translateY(24px)'),
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: Colors.WHITE },
});
