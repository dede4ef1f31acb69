let follow = (_path: string): void => {};

/** Decides which place in the app a link opens. */
export const onAppLink = (use: (path: string) => void): void => {
  follow = use;
};

/**
 * Opens the place that a link of the app's own leads to. It may carry her name and a code, so it never
 * goes through the system, where another app could claim it.
 */
export const openAppLink = (path: string): void => follow(path);
