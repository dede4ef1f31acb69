import type { CopyToClipboard } from './clipboardTypes';

export const copyToClipboard: CopyToClipboard = async (text) => {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
};
