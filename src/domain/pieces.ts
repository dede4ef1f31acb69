export interface Piece {
  sku: string;
  qty: number;
  name?: string;
}

interface Line {
  sku: string;
  name?: string;
  /** The backend may write it as a text. */
  qty?: number | string | null;
}

export const countPieces = (lines: Pick<Line, 'qty'>[]): number =>
  lines.reduce((total, { qty }) => total + Number(qty ?? 0), 0);

const count = (lines: Line[], sku: string): number =>
  countPieces(lines.filter((line) => line.sku === sku));

/** What these lines have beyond the others. */
export const findSurplus = (lines: Line[], others: Line[] = []): Piece[] =>
  [...new Map(lines.map(({ sku, name }) => [sku, name]))]
    .map(([sku, name]) => ({ sku, name, qty: count(lines, sku) - count(others, sku) }))
    .filter(({ qty }) => qty > 0);
