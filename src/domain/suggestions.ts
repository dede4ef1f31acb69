const NUMBER = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

/** An ID's first digits say little. */
const MIN_DIGITS = 5;

/** Whether the text is long enough to search while somebody types. */
export const shouldOpenSuggestions = (text: string): boolean => {
  const typed = text.trim();
  const isNumber = NUMBER.test(typed) && Number(typed) !== 0;
  return text.length >= (isNumber ? MIN_DIGITS : 3);
};

/**
 * Who reads a number from paper types it in groups; who copies it from a product has "ID" before it; who
 * says it to her phone gets "412,306".
 */
const PRINTED_ID = /^(?:ID[\s:]*)?(\d{5,}|\d{1,4}(?:[\s,.-]+\d{1,4})+)\.?$/i;

/** What is looked for: a product's bare number, else the text as typed. */
export const getSearchedText = (text: string): string => {
  const printed = PRINTED_ID.exec(text.trim())?.[1]?.replace(/\D/g, '') ?? '';
  if (printed.length >= MIN_DIGITS) return printed;
  // A phone copies a message whole: the number with the size that somebody wants, or a product's link.
  // What it hears, it writes with commas.
  const [id, another] = new Set(text.replace(/(\d),(?=\d{3}\b)/g, '$1').match(/\d{6,}/g));
  return id && !another ? id : text;
};
