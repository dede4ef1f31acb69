import type { MissingSizes } from '@/domain/missingSizes';
import type { ProductSummary } from '@/domain/search';
import { writeProductName } from '@/utils/formatting';

/** The product's name as it is written, and what a screen reader says of all that is to see of it. */
export const describeProduct = (
  { name, inventory }: ProductSummary,
  price: number | null,
  missing?: MissingSizes,
) => {
  const written = writeProductName(name);
  const label = [
    written.replaceAll('|', ','),
    !inventory && 'Agotado',
    price && `(${Math.round(price)}) pesos`,
    missing?.sizesLabel,
  ];
  return { name: written, label: label.filter(Boolean).join(', ') };
};
