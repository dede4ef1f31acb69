export const getRemoteConfig = () => ({});
export const setDefaults = async () => {};
export const setConfigSettings = async () => {};
export const fetchAndActivate = async () => true;

/** The shop has switched on what opens another kind of screen; else the app's own defaults hold. */
export const getValue = (_config: object, key: string) =>
  key === 'custom_catalogs_disabled'
    ? { getSource: () => 'remote', asBoolean: () => false }
    : { getSource: () => 'static' };
