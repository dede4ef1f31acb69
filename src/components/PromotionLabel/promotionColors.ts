import { OUTLET_IMPORTADOS, VELMORA_DAYS } from '@/config/constants';
import { Colors } from '@/theme/colors';

const PACKAGE = 'Súper paquete';

const PROMO_TEXT_COLOR_MAP: Record<string, string | undefined> = {
  [OUTLET_IMPORTADOS]: Colors.BRAND_GREEN_700,
  'Super precio': Colors.TEXT_BLACK_500,
  'Súper precio': Colors.TEXT_BLACK_500,
  [PACKAGE]: Colors.BRAND_RED_700,
  'Super paquete': Colors.BRAND_RED_700,
  [VELMORA_DAYS]: Colors.BRAND_PINK_500,
  'ADIDAS FEST': Colors.BRAND_BLUE_500,
};

/** The tag's colour follows the product's offer, also while it shows a label or "NUEVO". */
export const getColor = (offerLabel?: string, isNew?: boolean, isTag?: boolean): string =>
  PROMO_TEXT_COLOR_MAP[offerLabel ?? ''] ?? (isNew || isTag ? '#25447A' : Colors.BRAND_RED_700);
