/** Keyboards add a blank after each word that they suggest. A password is what was typed. */
export const trimText = <Value>(name: string, value: Value): Value | string =>
  typeof value === 'string' && !/password/i.test(name) ? value.trim() : value;
