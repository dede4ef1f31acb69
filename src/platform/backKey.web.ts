/** A browser has its own back button, which always works. */
export const holdBackKey =
  (_onPress?: () => void): (() => void) =>
  () => {};
