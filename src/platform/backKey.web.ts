import { holdBackButton } from './browserDialogs';

/** A browser's back button always works. It can only be given something else to take back first. */
export const holdBackKey = (onPress?: () => unknown): (() => void) =>
  onPress ? holdBackButton(onPress) : () => {};
