/** Two taps within this time are one, also of a slow finger. Nobody reads what is new and presses it as quickly. */
export const DOUBLE_TAP_MS = 500;

/** Points between its halves, at most. */
export const DOUBLE_TAP_REACH = 48;
