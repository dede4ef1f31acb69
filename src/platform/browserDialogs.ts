let opened: HTMLDialogElement[] = [];

/** The navigation gives every screen's entry in the history an id. */
const currentEntry = (): { id?: string; isCovered?: boolean } => globalThis.history?.state ?? {};
let here = currentEntry().id;
/** How many entries stand for a screen beside its own. They stay when its dialogs have closed. */
const covers = new Map<string | undefined, number>();

/** Opens a dialog over the page. "Back" closes it, as Escape does, and leaves the screen below. */
export const openDialog = (dialog: HTMLDialogElement): void => {
  dialog.showModal();
  opened = [...opened.filter((other) => other !== dialog && other.open), dialog];
  coverEntry();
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
  const dialog = opened.findLast(({ open }) => open);
  covers.set(id, (covers.get(id) ?? 1) - 1);
  // Nothing lies over the screen any more: this step back was meant for the screen itself.
  if (!dialog) return history.back();
  // The dialog may stay, or have another one below it.
  coverEntry();
  const isClosing = dialog.dispatchEvent(new Event('cancel', { cancelable: true }));
  if (isClosing) dialog.close();
};

/** To be called before the navigation begins to listen: a window's listeners are asked in turn. */
export const watchBackButton = (): void => {
  addEventListener('popstate', goBack);
  // The navigation counts screens.
  const go = history.go.bind(history);
  history.go = (steps = 0) => go(steps < 0 ? steps - (covers.get(currentEntry().id) ?? 0) : steps);
};
