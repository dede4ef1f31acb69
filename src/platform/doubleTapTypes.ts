/**
 * Two taps with less than this between them are one. Nobody reads what is new and presses it as quickly; with
 * half a second, who deletes one line after the other would lose taps that she means.
 */
export const DOUBLE_TAP_MS = 350;

/** Points between its halves, at most. */
export const DOUBLE_TAP_REACH = 48;
