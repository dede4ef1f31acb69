import type { ProductPromotion } from '@/domain/product';

export interface SociaPriceProps {
  /** Undefined while no size is chosen. */
  selectedSizeSku?: string;
  currentPromo: ProductPromotion | null;
  /** Called once the member has begun to save a margin; the page closes the sheet and tells how it went. */
  handleOnPress: () => void;
}

/** What a product costs a member and what she earns with it: the content of a sheet. */
export const SociaPrice = (_props: SociaPriceProps) => null;
