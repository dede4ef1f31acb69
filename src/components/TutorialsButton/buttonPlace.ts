/** Above the tab bar; a screen's own buttons lift it higher. */
export const buttonPlace = { right: 10, bottom: 80, width: 60 };

/** Between a screen's own buttons and the floating one. */
export const ABOVE_FOOTER = 15;
