import { useState } from 'react';

const known = new Map<string, number>();

/**
 * Content pictures come without their sizes. Until one has arrived, the place kept for it has the
 * usual proportion of its kind (width divided by height).
 */
export const useProportion = (uri: string, usual: number) => {
  const [measured, setMeasured] = useState<{ uri: string; proportion: number }>();
  const measure = (proportion: number) => {
    if (!Number.isFinite(proportion) || proportion <= 0) return;
    known.set(uri, proportion);
    setMeasured({ uri, proportion });
  };
  const proportion = measured?.uri === uri ? measured.proportion : (known.get(uri) ?? usual);
  return { proportion, measure };
};
