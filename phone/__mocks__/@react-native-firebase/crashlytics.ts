export const getCrashlytics = () => ({});
export const log = () => {};
export const recordError = () => {};
export const setAttributes = async () => {};
export const setUserId = async () => {};
