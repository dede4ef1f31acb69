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

/** What is left without what an order has. Where that names a product only, any size of it counts. */
export const leaveOut = <Each extends Piece>(pieces: Each[], ordered: Piece[]): Each[] => {
  const others = findSurplus(ordered);
  return pieces
    .map((piece) => {
      const other = others.find(({ sku, qty }) => qty > 0 && piece.sku.startsWith(sku));
      const isOrdered = Math.min(piece.qty, other?.qty ?? 0);
      if (other) other.qty -= isOrdered;
      return { ...piece, qty: piece.qty - isOrdered };
    })
    .filter(({ qty }) => qty > 0);
};
