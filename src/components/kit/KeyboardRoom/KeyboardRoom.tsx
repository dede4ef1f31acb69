import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, StyleSheet, View } from 'react-native';
import { isIos } from '@/config/constants';
import { bottomInset } from '@/platform/safeArea';

// iOS tells beforehand, so that the screen moves along with the keyboard.
const [showing, hiding] = isIos
  ? (['keyboardWillShow', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** The last one lies on top. What it covers stays as it is. */
const rooms: object[] = [];

/**
 * Makes its content smaller while the keyboard is open, so that buttons below a page stay in reach.
 * It reaches down to the safe area's edge, wherever it begins.
 */
export const KeyboardRoom = ({ children }: { children: ReactNode }) => {
  const [covered, setCovered] = useState(() =>
    Keyboard.isVisible() ? heightInSafeArea(Keyboard.metrics()) : 0,
  );

  useEffect(() => {
    const room = {};
    rooms.push(room);
    const follow = (event: KeyboardEvent, height: number) => {
      Keyboard.scheduleLayoutAnimation(event);
      setCovered(height);
    };
    const shown = Keyboard.addListener(showing, (event) => {
      if (rooms.at(-1) === room) follow(event, heightInSafeArea(event.endCoordinates));
    });
    const hidden = Keyboard.addListener(hiding, (event) => follow(event, 0));
    return () => {
      rooms.splice(rooms.indexOf(room), 1);
      shown.remove();
      hidden.remove();
    };
  }, []);

  return <View style={[styles.room, { paddingBottom: covered }]}>{children}</View>;
};

/** Android leaves the system's own bar out by itself. */
const heightInSafeArea = (keyboard?: { height: number }) =>
  Math.max(0, (keyboard?.height ?? 0) - (isIos ? bottomInset : 0));

const styles = StyleSheet.create({ room: { flex: 1 } });
