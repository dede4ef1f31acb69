import { Platform } from 'react-native';

const fontFamily = Platform.select({ web: 'Roboto, system-ui, sans-serif', default: 'Roboto' });

/** The app's typeface. A style takes family and weight together: `{ ...Fonts.MEDIUM, fontSize: 16 }`. */
export const Fonts = {
  REGULAR: { fontFamily, fontWeight: '400' },
  MEDIUM: { fontFamily, fontWeight: '500' },
  BOLD: { fontFamily, fontWeight: '700' },
} as const;
