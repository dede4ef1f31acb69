let open: object | undefined;

/**
 * She allows whatever she is asked for. Like Android's activity it hears one answer: a question that comes
 * meanwhile is refused unseen, and the first one never gets its own.
 */
const ask = () =>
  new Promise<'granted' | 'denied'>((resolve) => {
    if (open) {
      open = undefined;
      return resolve('denied');
    }
    const question = {};
    open = question;
    setTimeout(() => {
      if (open !== question) return;
      open = undefined;
      resolve('granted');
    });
  });

/** As Android's native module answers. What she has allowed before isn't asked again. */
export const permissions = {
  checkPermission: async (_name: string) => true,
  shouldShowRequestPermissionRationale: async (_name: string) => false,
  requestPermission: async (name: string) =>
    (await permissions.checkPermission(name)) ? 'granted' : ask(),
  requestMultiplePermissions: async (names: string[]) => {
    const answer = await ask();
    return Object.fromEntries(names.map((name) => [name, answer]));
  },
};
