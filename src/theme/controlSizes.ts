/** The heights that buttons, inputs and selects share, so that they line up in a row. */
export const controlSizes = { medium: 48, large: 56 } as const;

export type ControlSize = keyof typeof controlSizes;

/** No finger has to aim at less. */
export const TOUCH_TARGET = 44;

export const TAB_BAR_HEIGHT = 65;

/** Lower windows are those of small phones, and of phones that lie. */
export const SHORT_SCREEN = 700;
