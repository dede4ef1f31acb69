export const getRemoteConfig = () => ({});
export const setDefaults = async () => {};
export const setConfigSettings = async () => {};
export const fetchAndActivate = async () => true;
/** Nothing was set from outside, so the app's own defaults hold. */
export const getValue = () => ({ getSource: () => 'static' });
