import { BackHandler, DeviceEventEmitter } from 'react-native';

/** Keeps Android's back key from leaving the screen, unless `onPress` answers false. Answers how to let go of it. */
export const holdBackKey = (onPress: () => unknown = () => {}): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => onPress() !== false);
  return () => subscription.remove();
};

/** For a press that reached a window which is about to go, and was meant for what lies below. */
export const passBackKeyOn = (): void => {
  DeviceEventEmitter.emit('hardwareBackPress');
};
