import { useEffect, useState } from 'react';

/** One sheet has left before the other comes: phones can't show two at once. */
const SWAP_MS = 500;

const createSheets = <Name extends string>(draw: (sheet: Name | undefined) => void) => {
  let wanted: Name | undefined;
  let shown: Name | undefined;
  let closedAt = 0;
  let timer: ReturnType<typeof setTimeout>;

  const show = (name: Name | undefined) => {
    if (shown && shown !== name) closedAt = Date.now();
    shown = name;
    draw(name);
  };
  const showSheet = (name: Name | undefined) => {
    clearTimeout(timer);
    wanted = name;
    if (shown && name && shown !== name) show(undefined);
    const wait = name && name !== shown ? closedAt + SWAP_MS - Date.now() : 0;
    if (wait > 0) timer = setTimeout(() => show(name), wait);
    else show(name);
  };
  return {
    showSheet,
    /** Closes this one, even before it has come; another one stays. */
    closeSheet: (name: Name) => {
      if (wanted === name) showSheet(undefined);
    },
    end: () => clearTimeout(timer),
  };
};

/** Several sheets, of which at most one is open. The next one comes when the last has gone. */
export const useSheets = <Name extends string>() => {
  const [sheet, setSheet] = useState<Name>();
  const [{ showSheet, closeSheet, end }] = useState(() => createSheets<Name>(setSheet));
  useEffect(() => end, [end]);
  return { sheet, showSheet, closeSheet };
};
