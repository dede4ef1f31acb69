type Schema = Record<string, unknown>;

export const text = { type: 'string', minLength: 1 };
export const anyText = { type: 'string' };
/** 52 and the ten national digits. */
export const phoneNumber = { type: 'string', pattern: '^52\\d{10}$' };
export const newPassword = { type: 'string', minLength: 8, maxLength: 30 };

/** A body or query with just these fields. */
export const record = (required: Schema, optional: Schema = {}) => ({
  type: 'object',
  required: Object.keys(required),
  properties: { ...required, ...optional },
  additionalProperties: false,
});
