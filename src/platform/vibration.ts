import { Vibration } from 'react-native';

/** A short shake that tells her hand what her eyes may miss. iPhones have one length only. */
export const vibrate = (milliseconds: number): void => Vibration.vibrate(milliseconds);
