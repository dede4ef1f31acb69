import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { isIos } from '@/config/constants';

// iOS tells beforehand, so that what follows moves along with the keyboard.
const [showing, hiding] = isIos
  ? (['keyboardWillShow', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Whether the on-screen keyboard is open. When its window changes, an iPad may tell of one without height. */
export const useIsKeyboardOpen = (): boolean => {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    const shown = Keyboard.addListener(showing, ({ endCoordinates }) =>
      setOpen(endCoordinates.height > 0),
    );
    const hidden = Keyboard.addListener(hiding, () => setOpen(false));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return isOpen;
};
