import { REMOVE_ATTRIBUTE_FIELDS, REMOVE_ATTRIBUTE_VALUES } from '@/config/productAttributes';
import type { CustomAttribute } from './product';

/** The value behind a code, or null when the record has none or an empty one. Some come as numbers. */
export const findCustomAttribute = (
  code: string,
  owner?: { custom_attributes?: CustomAttribute[] } | null,
): string | null => {
  const value = owner?.custom_attributes?.find(
    ({ attribute_code }) => attribute_code === code,
  )?.value;
  return value ? String(value) : null;
};

/** The attributes worth showing to a customer. */
export const mapCustomAttributes = (attributes: CustomAttribute[] = []): CustomAttribute[] =>
  attributes.filter(
    ({ attribute_code, value }) =>
      !REMOVE_ATTRIBUTE_FIELDS.includes(attribute_code) &&
      !REMOVE_ATTRIBUTE_VALUES.includes(value ?? null),
  );
