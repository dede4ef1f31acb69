import { setStringAsync } from 'expo-clipboard';
import type { CopyToClipboard } from './clipboardTypes';

export const copyToClipboard: CopyToClipboard = (text) => setStringAsync(text).catch(() => false);
