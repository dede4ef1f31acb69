import { useState } from 'react';

/** Several sheets, of which at most one is open. */
export const useSheets = <Name extends string>() => {
  const [sheet, setSheet] = useState<Name>();
  return {
    sheet,
    showSheet: (name: Name | undefined) => setSheet(name),
    /** Closes this one; another one stays. */
    closeSheet: (name: Name) => setSheet((shown) => (shown === name ? undefined : shown)),
  };
};
