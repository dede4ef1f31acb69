import { BackHandler } from 'react-native';

/** Keeps Android's back key from leaving the screen. Answers how to let go of it. */
export const holdBackKey = (): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
  return () => subscription.remove();
};
