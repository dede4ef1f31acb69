export const setOptions = () => {};
export const preventAutoHideAsync = async () => true;
export const hide = () => {};
