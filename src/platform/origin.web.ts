/** The address that the page itself came from; phones have none. */
export const pageOrigin: string | undefined = globalThis.location?.origin;

export const sandboxOrigin = process.env.EXPO_PUBLIC_SANDBOX_URL || pageOrigin || '';
