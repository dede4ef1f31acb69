import type { MissingSizes } from '@/domain/missingSizes';
import type { ProductSummary } from '@/domain/search';
import { writeProductName } from '@/utils/formatting';

const inPesos = (price: number) => `(${Math.round(price)}) pesos`;

/** The product's name as it is written, and what a screen reader says of all that is to see of it. */
export const describeProduct = (
  { name, inventory }: ProductSummary,
  { price, maxPrice }: { price: number | null; maxPrice?: number | null },
  missing?: MissingSizes,
) => {
  const written = writeProductName(name);
  const label = [
    written.replaceAll('|', ','),
    !inventory && 'Agotado',
    price && (maxPrice ? `de ${inPesos(price)} a ${inPesos(maxPrice)}` : inPesos(price)),
    missing?.sizesLabel,
  ];
  return { name: written, label: label.filter(Boolean).join(', ') };
};
