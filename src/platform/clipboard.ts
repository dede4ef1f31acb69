import { setStringAsync } from 'expo-clipboard';

/** Whether the text can be pasted now: a browser may refuse it. */
export const copyToClipboard = async (text: string): Promise<boolean> => {
  try {
    return await setStringAsync(text);
  } catch {
    return false;
  }
};
