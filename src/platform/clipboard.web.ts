import type { CopyToClipboard } from './clipboardTypes';

export const copyToClipboard: CopyToClipboard = async (text) => {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copyTheOldWay(text);
  }
};

/** For browsers that keep the clipboard from pages, or from those without a secure address. */
const copyTheOldWay = (text: string): boolean => {
  let isTaken = false;
  const hand = (event: ClipboardEvent) => {
    event.preventDefault();
    event.clipboardData?.setData('text/plain', text);
    isTaken = event.clipboardData !== null;
  };
  document.addEventListener('copy', hand);
  const isCopied = document.execCommand('copy');
  document.removeEventListener('copy', hand);
  return isCopied && isTaken;
};
