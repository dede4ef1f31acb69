import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, StyleSheet, View } from 'react-native';
import { isIos } from '@/config/constants';
import { bottomInset } from '@/platform/safeArea';

// iOS tells beforehand, so that the screen moves along with the keyboard.
const [showing, hiding] = isIos
  ? (['keyboardWillShow', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** What it takes, by what it has told last: what opens may find it on its way. */
let taken = 0;
Keyboard.addListener(showing, ({ endCoordinates }) => {
  taken = heightInSafeArea(endCoordinates);
});
Keyboard.addListener(hiding, () => {
  taken = 0;
});

/** The last one lies on top. What it covers stays as it is. */
const rooms: object[] = [];

interface KeyboardRoomProps {
  /** Whatever is open lies over it, even if it was there before. */
  isLowest?: boolean;
  children: ReactNode;
}

/**
 * Makes its content smaller while the keyboard is open, so that buttons below a page stay in reach.
 * It reaches down to the safe area's edge, wherever it begins.
 */
export const KeyboardRoom = ({ isLowest = false, children }: KeyboardRoomProps) => {
  const [covered, setCovered] = useState(taken);

  useEffect(() => {
    const room = {};
    if (isLowest) rooms.unshift(room);
    else rooms.push(room);
    // It may have moved since this was drawn.
    setCovered(taken);
    const follow = (event: KeyboardEvent, height: number) => {
      Keyboard.scheduleLayoutAnimation(event);
      setCovered(height);
    };
    const shown = Keyboard.addListener(showing, (event) => {
      if (rooms.at(-1) === room) follow(event, taken);
    });
    const hidden = Keyboard.addListener(hiding, (event) => follow(event, 0));
    return () => {
      rooms.splice(rooms.indexOf(room), 1);
      shown.remove();
      hidden.remove();
    };
  }, [isLowest]);

  return <View style={[styles.room, { paddingBottom: covered }]}>{children}</View>;
};

/** Android leaves the system's own bar out by itself. */
const heightInSafeArea = ({ height }: { height: number }) =>
  Math.max(0, height - (isIos ? bottomInset : 0));

const styles = StyleSheet.create({ room: { flex: 1 } });
