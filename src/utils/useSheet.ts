import { useState } from 'react';

/** Whether a sheet is open. What is only loaded for it is drawn from the first opening on. */
export const useSheet = () => {
  const [isOpen, setOpen] = useState(false);
  const [wasOpened, setOpened] = useState(false);
  return {
    isOpen,
    wasOpened,
    open: () => {
      setOpen(true);
      setOpened(true);
    },
    close: () => setOpen(false),
  };
};
