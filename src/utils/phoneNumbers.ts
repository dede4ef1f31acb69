const hasCountryCode = (digits: string) => digits.startsWith('52') && digits.length > 10;

/** The form that the backend stores: 52 and the ten national digits. */
export const getValidPhoneFormat = (phone: string): string => {
  const digits = phone.replace(/\D/g, '');
  return hasCountryCode(digits) ? digits : `52${digits}`;
};

/** The ten national digits, as phone fields show them; empty for what is none. The backend may send a number. */
export const removeCountryNumber = (phone?: string | number | null): string => {
  // What is copied from an address book has signs in it that nobody sees.
  const digits = String(phone ?? '').replace(/\W/g, '');
  if (!Number(digits) || !/^\d+$/.test(digits)) return '';
  // Messengers still show the 1 that stood before mobile numbers until 2019.
  return hasCountryCode(digits) ? digits.slice(2).replace(/^1(?=\d{10}$)/, '') : digits;
};

/**
 * Ten digits alone ring somebody else where the phone is from the United States. Numbers that are free
 * to call only work within the country.
 */
export const addCountryCode = (phone: string): string => {
  const digits = phone.replace(/\D/g, '').replace(/^521?(?=\d{10}$)/, '');
  return /^(?!800)\d{10}$/.test(digits) ? `+52${digits}` : phone;
};
