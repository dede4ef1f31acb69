const SECRET_NAME =
  /passw|email_confirm|token|secret|authorization|(^|_)otps?(_|$)|^(\w+_)?(verification|confirmation|validation)_code$|^code$/i;
const SECRET_IN_ADDRESS = /([?&](?:otp|code|[\w-]*token|[\w-]*secret|password)=)[^&#\s"]+/gi;
/** The link with which she sets a new password ends with her name and the code that proves her. */
const RESET_LINK = /((?:\b|%2F)reset(?:\/|%2F)+(?:(?!%2F)[^/?#\s"])*(?:\/|%2F)+)[^/?#\s"]+/gi;
const JWT = /\beyJ[\w-]+\.[\w-]+\.[\w-]*/g;

/** Every secret in a text has one of these beside it. A list's names and prices pass at once. */
const MAY_HOLD_SECRET = /[[{=/%.]/;

/** A long list has the same names over and over. */
const judgedNames = new Map<string, boolean>();

const isSecretName = (name: unknown): boolean => {
  if (typeof name !== 'string') return false;
  const known = judgedNames.get(name);
  if (known !== undefined) return known;
  const isSecret = SECRET_NAME.test(name.replace(/([a-z])([A-Z])/g, '$1_$2'));
  judgedNames.set(name, isSecret);
  return isSecret;
};

/** Some records keep names beside their values: { attribute_code: 'device_token', value: '…' }. */
const isSecretAttribute = (value: object) =>
  'attribute_code' in value && isSecretName(value.attribute_code);

const parseRecord = (text: string): object | undefined => {
  if (!/^\s*[{[]/.test(text)) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

/** Takes tokens, passwords and one-time codes out of a text that leaves the app. */
export const scrubText = (text: string): string => {
  if (!MAY_HOLD_SECRET.test(text)) return text;
  const record = parseRecord(text);
  if (record) return toSafeJson(record);
  return text.replace(SECRET_IN_ADDRESS, '$1***').replace(RESET_LINK, '$1***').replace(JWT, '***');
};

/** The JSON text of a record without its tokens, passwords and one-time codes, however deep. */
export const toSafeJson = (record: object): string =>
  JSON.stringify(record, (name, value: unknown) => {
    if (isSecretName(name)) return undefined;
    if (typeof value === 'string') return scrubText(value);
    if (value instanceof Error) return scrubText(String(value));
    if (value && typeof value === 'object' && isSecretAttribute(value)) return {};
    return value;
  });
