const kept = new Map<string, string>();

export const AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY = 1;
export const getItemAsync = async (key: string) => kept.get(key) ?? null;
export const setItemAsync = async (key: string, value: string) => void kept.set(key, value);
export const deleteItemAsync = async (key: string) => void kept.delete(key);
