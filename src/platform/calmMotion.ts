import { AccessibilityInfo } from 'react-native';

let isCalm = false;
const follow = (isReduced: boolean) => {
  isCalm = isReduced;
};
void AccessibilityInfo.isReduceMotionEnabled().then(follow);
AccessibilityInfo.addEventListener('reduceMotionChanged', follow);

/** Whether somebody has asked this device to move less. */
export const isMotionReduced = (): boolean => isCalm;
