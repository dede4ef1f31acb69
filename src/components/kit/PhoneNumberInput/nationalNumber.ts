/** As it is dialled from abroad. A "+" stays until the digits after it tell. */
const FROM_ABROAD = /^\+52/;
/** Without the "+", only a number that is complete shows that 52 isn't its beginning. */
const COUNTRY_CODE = /^52(?=1?[2-9]\d{9}$)/;
/** Before 2019 it stood before a mobile number; address books still have it. */
const MOBILE_CODE = /^1(?=\d{10}$)/;
/** What was dialled before a number in those days. */
const DIALLED_FIRST = /^0(1|44|45)/;
/** No number begins with 0, but these may become what was dialled first. */
const OTHER_ZEROS = /^0+(?!4?$)/;
/** Ten digits, the codes before them, and one too many: cut off, it would leave somebody else's. */
const LONGEST = /^(\+|521?|1)?\d{0,11}/;

/** The ten national digits of a number, however it was typed, pasted or stored. */
export const toNationalNumber = (phone: string): string => {
  const digits = phone
    .replace(/[^\d+]/g, '')
    .replace(/(?!^)\+/g, '')
    .replace(/^00/, '+')
    .replace(FROM_ABROAD, '')
    .replace(DIALLED_FIRST, '')
    .replace(OTHER_ZEROS, '')
    .replace(COUNTRY_CODE, '')
    .replace(MOBILE_CODE, '');
  return LONGEST.exec(digits)?.[0] ?? '';
};
