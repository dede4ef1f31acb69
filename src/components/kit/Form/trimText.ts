/**
 * Keyboards add a blank after each word that they suggest. What is pasted may have accents and blanks that look
 * like any others, and that no rule knows. A password is what was typed.
 */
export const trimText = <Value>(name: string, value: Value): Value | string =>
  typeof value === 'string' && !/password/i.test(name)
    ? value
        .normalize('NFC')
        .replace(/[^\S\n]/g, ' ')
        .trim()
    : value;
