let opened: HTMLDialogElement[] = [];

/** The navigation gives every screen's entry in the history an id. */
const currentEntry = (): { id?: string; isCovered?: boolean } => globalThis.history?.state ?? {};
let here = currentEntry().id;
/** How many entries stand for a screen beside its own. They stay when its dialogs have closed. */
const covers = new Map<string | undefined, number>();
/** The screens of the history, the oldest first. */
let screens: (string | undefined)[] = [];
/** What "back" does in a screen before it leaves it. */
let holds: { id?: string; onPress: () => unknown }[] = [];

/** Opens a dialog over the page. "Back" closes it, as Escape does, and leaves the screen below. */
export const openDialog = (dialog: HTMLDialogElement): void => {
  dialog.showModal();
  opened = [...opened.filter((other) => other !== dialog && other.open), dialog];
  coverEntry();
};

/** "Back" calls this, and leaves the screen where it is, until it is let go of. */
export const holdBackButton = (onPress: () => unknown): (() => void) => {
  const { id, isCovered } = currentEntry();
  const hold = { id, onPress };
  holds.push(hold);
  // One from an earlier dialog does as well.
  if (isCovered || !covers.get(id)) coverEntry();
  return () => {
    holds = holds.filter((other) => other !== hold);
  };
};

/** Puts an entry on top for "back" to take away. It stands for the same screen as the one below. */
const coverEntry = () => {
  const { id } = currentEntry();
  here = id;
  history.replaceState({ id, isCovered: true }, '');
  history.pushState({ id }, '');
  covers.set(id, (covers.get(id) ?? 0) + 1);
};

const goBack = (event: PopStateEvent) => {
  const { id, isCovered } = currentEntry();
  if (!isCovered || id !== here) {
    here = id;
    return;
  }
  // The screen is still the same, so the navigation has nothing to do.
  event.stopImmediatePropagation();
  // One on its way out has been closed already.
  const dialog = opened.findLast(({ open, inert }) => open && !inert);
  const hold = holds.findLast((one) => one.id === id);
  covers.set(id, (covers.get(id) ?? 1) - 1);
  // Nothing lies over the screen any more: this step back was meant for the screen itself.
  if (!dialog && !hold) return history.back();
  // The dialog may stay, or have another one below it.
  coverEntry();
  if (!dialog) return hold?.onPress();
  const isClosing = dialog.dispatchEvent(new Event('cancel', { cancelable: true }));
  if (isClosing) dialog.close();
};

/** To be called before the navigation begins to listen: a window's listeners are asked in turn. */
export const watchBackButton = (): void => {
  addEventListener('popstate', goBack);
  const push = history.pushState.bind(history);
  history.pushState = (entry, ...rest) => {
    const { id } = currentEntry();
    if (entry?.id !== id) {
      screens = [...screens.slice(0, Math.max(0, screens.indexOf(id))), id, entry?.id];
    }
    push(entry, ...rest);
  };
  // The navigation counts screens, and knows nothing of the entries beside them.
  const go = history.go.bind(history);
  history.go = (steps = 0) => {
    if (steps >= 0) return go(steps);
    const end = screens.indexOf(currentEntry().id) + 1;
    const left = end > 0 ? screens.slice(Math.max(0, end + steps), end) : [currentEntry().id];
    go(left.reduce((sum, id) => sum - (covers.get(id) ?? 0), steps));
  };
};
