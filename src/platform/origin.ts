import { Platform } from 'react-native';

// The local server that a build without settings of its own talks to.
// An Android emulator reaches the machine it runs on under this address.
const localhost = Platform.OS === 'android' ? 'http://10.0.2.2:8080' : 'http://localhost:8080';

export const sandboxOrigin = process.env.EXPO_PUBLIC_SANDBOX_URL || localhost;

/** The address that the page itself came from; phones have none. */
export const pageOrigin: string | undefined = undefined;
