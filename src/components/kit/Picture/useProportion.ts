import { useState } from 'react';

const known = new Map<string, number>();

/**
 * Content pictures come without their sizes. Until one has arrived, the place kept for it has the
 * usual proportion of its kind (width divided by height).
 */
export const useProportion = (uri: string, usual: number) => {
  const [measured, setMeasured] = useState<{ uri: string; proportion: number }>();
  const proportion = measured?.uri === uri ? measured.proportion : (known.get(uri) ?? usual);
  const measure = (found: number) => {
    // A picture that fits its place moves nothing.
    if (!(found > 0) || Math.abs(found / proportion - 1) < 0.01) return;
    known.set(uri, found);
    setMeasured({ uri, proportion: found });
  };
  return { proportion, measure };
};
