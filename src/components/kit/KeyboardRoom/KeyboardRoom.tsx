import { type ReactNode, useEffect, useState } from 'react';
import {
  Keyboard,
  type KeyboardEvent,
  type KeyboardMetrics,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { isIos } from '@/config/constants';
import { bottomInset } from '@/platform/safeArea';

// iOS tells beforehand, so that the screen moves along with the keyboard.
const [showing, hiding] = isIos
  ? (['keyboardWillShow', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

type Place = Pick<KeyboardMetrics, 'height' | 'screenY'>;

const away: Place = { height: 0, screenY: 0 };

/** Where it is, by what it has told last: what opens may find it on its way. */
let latest = away;
Keyboard.addListener(showing, ({ endCoordinates }) => {
  latest = endCoordinates;
});
Keyboard.addListener(hiding, () => {
  latest = away;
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
  const [keyboard, setKeyboard] = useState(latest);
  const { height: windowHeight } = useWindowDimensions();

  useEffect(() => {
    const room = {};
    if (isLowest) rooms.unshift(room);
    else rooms.push(room);
    // It may have moved since this was drawn.
    setKeyboard(latest);
    const follow = (event: KeyboardEvent) => {
      Keyboard.scheduleLayoutAnimation(event);
      setKeyboard(latest);
    };
    const shown = Keyboard.addListener(showing, (event) => {
      if (rooms.at(-1) === room) follow(event);
    });
    const hidden = Keyboard.addListener(hiding, follow);
    return () => {
      rooms.splice(rooms.indexOf(room), 1);
      shown.remove();
      hidden.remove();
    };
  }, [isLowest]);

  const covered = heightInSafeArea(keyboard, windowHeight);
  return <View style={[styles.room, { paddingBottom: covered }]}>{children}</View>;
};

/**
 * Android leaves the system's own bar out by itself. Where an iPad has keys of its own, only the upper edge
 * of the one on the screen is there, and the rest lies below the window.
 */
const heightInSafeArea = ({ height, screenY }: Place, windowHeight: number) =>
  isIos ? Math.max(0, Math.min(height, windowHeight - screenY) - bottomInset) : height;

const styles = StyleSheet.create({ room: { flex: 1 } });
