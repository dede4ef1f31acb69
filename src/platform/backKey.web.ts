/** A browser has its own back button, which always works. */
export const holdBackKey = (): (() => void) => () => {};
