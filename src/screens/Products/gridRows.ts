import type { SearchHit } from '@/domain/search';

/** The products as they stand side by side. */
export const intoRows = (hits: SearchHit[], columns: number): SearchHit[][] =>
  Array.from({ length: Math.ceil(hits.length / columns) }, (_, row) =>
    hits.slice(row * columns, (row + 1) * columns),
  );
