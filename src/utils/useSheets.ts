import { useState } from 'react';

/** Several sheets, of which at most one is open. */
export const useSheets = <Name extends string>() => {
  const [open, setOpen] = useState<{ sheet: Name }>();
  return {
    sheet: open?.sheet,
    showSheet: (sheet: Name | undefined) =>
      setOpen((shown) => (shown?.sheet === sheet ? shown : sheet && { sheet })),
    /**
     * Closes this one; another one stays. So does the same one, opened again: what was saved in it before
     * may be done late, and she types something else by then.
     */
    closeSheet: (sheet: Name) =>
      setOpen((shown) => {
        const isOther = open?.sheet === sheet && open !== shown;
        return shown?.sheet === sheet && !isOther ? undefined : shown;
      }),
  };
};
