import { useEffect, useEffectEvent } from 'react';
import { useFieldArray } from 'react-hook-form';
import { emptyProductRow, type ProductRowsValues } from '@/domain/productRows';
import { beginPlace } from '@/platform/doubleTap';

const MAX_ROWS = 100;

/**
 * The rows named "search" in the enclosing form; there is always one. Each keeps its id while others
 * come and go, and with it all that belongs to it.
 */
export const useProductRows = (
  /** Called just before a row goes, so that what is known of the products stays beside its rows. */
  onRemove: (index: number, isOnly: boolean) => void,
) => {
  const { fields, append, remove } = useFieldArray<ProductRowsValues>({
    name: 'search',
  });
  const isEmpty = fields.length === 0;
  const begin = useEffectEvent(() => append(emptyProductRow, { shouldFocus: false }));
  useEffect(() => {
    if (isEmpty) begin();
  }, [isEmpty]);

  return {
    ids: fields.map(({ id }) => id),
    add: fields.length < MAX_ROWS ? () => append(emptyProductRow) : undefined,
    remove: (id: string) => {
      const index = fields.findIndex((row) => row.id === id);
      if (index < 0) return;
      // The next row comes to lie under her finger.
      beginPlace();
      onRemove(index, fields.length === 1);
      remove(index);
    },
  };
};

export type ProductRows = ReturnType<typeof useProductRows>;
