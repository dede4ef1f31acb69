let follow = (_path: string): boolean => false;

/** Decides which place in the app a link opens, and answers whether there is one. */
export const onAppLink = (use: (path: string) => boolean): void => {
  follow = use;
};

/**
 * Opens the place that a link of the app's own leads to. It may carry her name and a code, so it never
 * goes through the system, where another app could claim it. Answers false for a link that the app doesn't know.
 */
export const openAppLink = (path: string): boolean => follow(path);
