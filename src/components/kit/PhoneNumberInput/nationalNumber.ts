// Before 2019 a "1" stood between the country code and a mobile number; address books still have it.
const COUNTRY_CODE = /^(\+52|52(?=1?\d{10}$))(1(?=\d{10}$))?/;

/** The ten national digits of a number, however it was typed, pasted or stored. */
export const toNationalNumber = (phone: string): string =>
  phone
    .replace(/[^\d+]/g, '')
    .replace(COUNTRY_CODE, '')
    .replace(/\D|^0+/g, '')
    .slice(0, 10);
