import type { MissingLine } from '@/domain/availability';

/** Nothing unless all that is wrong is that there are too few pieces of one product. */
export const tellShortage = (lines: MissingLine[]): string | undefined => {
  const [line] = lines;
  return line && lines.length === 1 && line.left > 0
    ? `Sólo hay ${line.left} de ${line.qty} piezas de un producto`
    : undefined;
};
