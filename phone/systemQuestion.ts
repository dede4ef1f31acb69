import { Platform } from 'react-native';

let open: object | undefined;

/**
 * She allows whatever she is asked for. Like Android's activity it hears one answer: a question that comes
 * meanwhile is refused unseen, and the first one never gets its own.
 */
const askSystem = () =>
  new Promise<boolean>((resolve) => {
    if (open && Platform.OS === 'android') {
      open = undefined;
      return resolve(false);
    }
    const question = {};
    open = question;
    setTimeout(() => {
      if (open !== question) return;
      open = undefined;
      resolve(true);
    });
  });

/** As Expo's packages ask. */
export const askForPermission = async () => ({ granted: await askSystem() });

/** As React Native asks on Android. */
export const permissions = {
  checkPermission: async (_name: string) => true,
  shouldShowRequestPermissionRationale: async () => false,
  requestPermission: async () => ((await askSystem()) ? 'granted' : 'denied'),
  requestMultiplePermissions: async (names: string[]) => {
    const answer = (await askSystem()) ? 'granted' : 'denied';
    return Object.fromEntries(names.map((name) => [name, answer]));
  },
};
