import type { CardSheetAppearance } from '@/platform/cardPaymentsTypes';
import { Colors } from '@/theme/colors';

/** How the card provider's own sheet looks, wherever it is shown. */
export const customAppearance: CardSheetAppearance = {
  font: { scale: 1.15 },
  shapes: { borderRadius: 4, borderWidth: 1 },
  primaryButton: { shapes: { borderRadius: 4 } },
  colors: {
    primary: Colors.BRAND_PINK_500,
    background: Colors.WHITE,
    componentBackground: Colors.WHITE,
    componentBorder: Colors.GRAY_500,
    componentDivider: Colors.GRAY_500,
    primaryText: Colors.BRAND_PINK_400,
    secondaryText: Colors.TEXT_BLACK_500,
    componentText: Colors.TEXT_BLACK_500,
    placeholderText: Colors.GRAY_800,
  },
};
