/** Styles that only browsers know, such as animations; phones ignore them. */
export const browserStyle = (style: Record<string, unknown>): object => style;
