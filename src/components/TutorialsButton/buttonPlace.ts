/** Above the tab bar and above a screen's own button, which it must not cover. */
export const buttonPlace = { right: 10, bottom: 160, width: 60 };
