const NUMBER = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

/** Whether the text is long enough to search while somebody types; an ID's first digits say little. */
export const shouldOpenSuggestions = (text: string): boolean => {
  const typed = text.trim();
  const isNumber = NUMBER.test(typed) && Number(typed) !== 0;
  return text.length >= (isNumber ? 5 : 3);
};
