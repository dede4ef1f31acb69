import type { ProductSummary } from './search';

/** Compared with a product's "division" in lower case. */
export const ProductType = { FOOTWEAR: 'calzado', CLOTHES: 'ropa' } as const;

/** Compared with a product's "seccion" in lower case. */
export const BodyType = {
  WOMAN: 'dama',
  MAN: 'caballero',
  BOY: 'niño',
  GIRL: 'niña',
  BABY: 'bebe',
} as const;

/** Everything else counts as clothing. */
export const isFootwear = ({ division }: Pick<ProductSummary, 'division'>): boolean =>
  division?.toLowerCase() === ProductType.FOOTWEAR;
