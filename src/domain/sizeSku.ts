import type { SizeAvailability } from './product';

/**
 * The SKU of a size where the backend leaves it out: the product's number and, in two digits, twice
 * the size: 23.5 gives 47, and 4 gives 08. Sizes that are no numbers, like "UNITALLA", have a code
 * that counts instead.
 */
export const buildSizeSku = (
  productId: string,
  { size, size_label }: Pick<SizeAvailability, 'size' | 'size_label'>,
): string => `${productId}${String((Number(size_label) || Number(size)) * 2).padStart(2, '0')}`;
