import { WEB_STORES_URL } from '@/config/buildSettings';
import { CUSTOM_STORE_URL } from '@/config/links';

/** $1,234.5; with `forceDecimals` $1,234.50; with `noDecimals` $1,235. */
export const formatPrice = (
  value?: number | string | null,
  forceDecimals = false,
  noDecimals = false,
): string => {
  const amount = typeof value === 'string' ? Number.parseFloat(value) : (value ?? Number.NaN);
  if (Number.isNaN(amount)) return '-';
  // Written by hand: Android takes up to a second to make a formatter. The millionth makes every
  // phone round halves up.
  const size = (Math.abs(amount) + 1e-6).toFixed(noDecimals && !forceDecimals ? 0 : 2);
  const [pesos = '', cents = ''] = size.split('.');
  const shownCents = forceDecimals ? cents : cents.replace(/0+$/, '');
  const sign = amount < 0 && Number(size) > 0 ? '-' : '';
  return `$${sign}${pesos.replace(/\B(?=(\d{3})+$)/g, ',')}${shownCents && `.${shownCents}`}`;
};

export const getFormattedAddress = (address: {
  street: string;
  externalNumber?: string | null;
  internalNumber?: string | null;
  colony?: string | null;
  municipality?: string | null;
  state?: string | null;
  zipCode?: string | null;
}): string => {
  const part = (before: string, text?: string | null) => (text ? `${before}${text}` : '');
  const internalNumber = address.internalNumber === '-' ? '' : address.internalNumber;
  return [
    address.street,
    part(' No.', address.externalNumber),
    part(' Int. ', internalNumber),
    part(', Col. ', address.colony),
    part(', ', address.municipality),
    part(', ', address.state),
    ' ',
    part(', CP. ', address.zipCode),
  ].join('');
};

export const getFormattedState = (state?: string | null): string =>
  state ? `${capitalize(state.toLowerCase())}, México` : 'México';

/** The assortment's groups, as products name them. */
export enum GENDER {
  DAMA = 'DAMA',
  CABALLERO = 'CABALLERO',
  NIÑO = 'NIÑO',
  NIÑA = 'NIÑA',
  UNISEX = 'UNISEX',
  JUNIORS = 'JUNIORS',
  TEENS = 'TEENS',
  BEBA = 'BEBA',
  BEBE = 'BEBE',
}

const genders: string[] = Object.values(GENDER);

/** What follows a product's name: " - dama". */
export const getGenderLabel = (gender?: string | null): string =>
  gender && genders.includes(gender) ? ` - ${gender.toLowerCase()}` : '';

/** Raises the first plain letter or digit of each word: "(hola)" gives "(Hola)". */
export const capitalize = (text = ''): string =>
  text.replace(/\S+/g, (word) => word.replace(/\w/, (first) => first.toUpperCase()));

const upperFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

const FIXED_TITLES: Record<string, string | undefined> = {
  'guia de devolucion de mercancia': 'Guía de devolución de mercancía',
};

/** Raises each word's first character and leaves the rest. */
export const upperCapitalLetters = <Text extends string | undefined>(text: Text): Text | string =>
  text === undefined ? text : (FIXED_TITLES[text] ?? text.split(' ').map(upperFirst).join(' '));

/** How a product's name is written everywhere, however the backend has it. */
export const writeProductName = (name?: string | null): string =>
  upperCapitalLetters((name ?? '').toLowerCase());

/** For names that come in capitals: "ZAPATOS DE VESTIR" gives "Zapatos De Vestir". */
export const upperCasetoCamelCase = (text = ''): string =>
  upperFirst(text.replace(/(\B|(?<=\w)(?=\p{L}))\S+/gu, (rest) => rest.toLowerCase()));

export const convertToTwoDigitsString = (value: number): string =>
  String(Math.max(0, value)).padStart(2, '0');

// Media fields hold addresses, and at times the word "null".
export const isVideo = (url: unknown): boolean => /.mp4/i.test(String(url));
export const isSpin = (url: unknown): boolean => /.spin/i.test(String(url));
export const hasNull = (value: unknown): boolean => /null/i.test(String(value));

export const sanitizeFileName = (name: unknown): string =>
  String(name)
    .replace(/[ -]/g, '_')
    .replace(/[|"'=*&%$/\\¡!]/g, '');

/** The date on which a size arrives at a store. */
export const getArrivalDate = (
  arrivals?: { size_label: string; store_id: number; arrival_date: string | null }[] | null,
  sizeLabel?: string | null,
  storeId?: number | null,
): string | null => {
  if (!sizeLabel || !storeId) return null;
  const arrival = arrivals?.find(
    ({ size_label, store_id }) => size_label === sizeLabel && store_id === storeId,
  );
  return arrival?.arrival_date ?? null;
};

/** Where a member's web store opens: what is shared, and what its QR code holds. */
export const getCustomStoreAddress = (storeId: string): string =>
  `${WEB_STORES_URL}${encodeURIComponent(storeId)}`;

/** A member's web store as people read its address, without a scheme. */
export const getCustomStoreUrl = (storeId?: string | null): string =>
  `${CUSTOM_STORE_URL}${storeId ?? ''}`;
