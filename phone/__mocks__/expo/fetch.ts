/** Node shows redirects as the phones' native code does. */
export const fetch = globalThis.fetch;
