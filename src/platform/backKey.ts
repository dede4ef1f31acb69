import { BackHandler } from 'react-native';

/** Keeps Android's back key from leaving the screen. Answers how to let go of it. */
export const holdBackKey = (onPress = () => {}): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    onPress();
    return true;
  });
  return () => subscription.remove();
};
