/** Each dot glows around its own share of the cycle. */
export const PULSE = { duration: 1200, peaks: [0.2, 0.4, 0.6], reach: 0.2, dim: 0.3, small: 0.75 };
