export interface ToastOptions {
  type: 'success' | 'error' | 'info';
  /** The message. */
  text1: string;
  /** Distance from the top edge. */
  topOffset?: number;
  /** Milliseconds. */
  visibilityTime?: number;
  onHide?: () => void;
}

export type ShownToast = ToastOptions & { key: number };

let shown: ShownToast | null = null;
/** That something else went well, read right after a failure, would seem to be about what has failed. */
let waiting: ToastOptions | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
let key = 0;
/** The layers that can show a toast; the one opened last lies on top and shows it. */
let hosts: (() => void)[] = [];

const change = (next: ShownToast | null) => {
  clearTimeout(timer);
  const previous = shown;
  shown = next;
  previous?.onHide?.();
  for (const redraw of hosts) redraw();
};

/**
 * What is shown at the moment, for whoever draws it. A new toast takes the place of the old one; only a
 * success lets her read first what has failed.
 */
export const toastBoard = {
  show: (options: ToastOptions): void => {
    waiting = options.type === 'success' && shown?.type === 'error' ? options : undefined;
    if (waiting) return;
    key += 1;
    change({ ...options, key });
    timer = setTimeout(toastBoard.hide, options.visibilityTime);
  },
  hide: (): void => {
    if (shown) change(null);
    if (waiting) toastBoard.show(waiting);
  },
  /** The message of this type that is being read. */
  read: (type: ToastOptions['type']): string | undefined =>
    shown?.type === type ? shown.text1 : undefined,
  /** Ends with the host: what it showed goes on in the layer below. */
  addHost: (redraw: () => void): (() => void) => {
    hosts = [...hosts, redraw];
    return () => {
      hosts = hosts.filter((host) => host !== redraw);
      for (const other of hosts) other();
    };
  },
  shownBy: (redraw: () => void): ShownToast | null => (hosts.at(-1) === redraw ? shown : null),
};
