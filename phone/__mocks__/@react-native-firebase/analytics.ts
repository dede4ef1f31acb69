export const getAnalytics = () => ({});
export const logEvent = async () => {};
export const setUserId = async () => {};
