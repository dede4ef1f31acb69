import { Routes } from '@/routes/routes';
import { stateStore } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import type { AnyState } from './browserAddresses';

const KEY = 'places';
const KEPT = 50;

interface Place {
  index?: number;
  routes: { name: string; params?: object; state?: Place }[];
}

interface Kept {
  /** The entry in the browser's history. */
  entry: string;
  /** Whose screens these are; of no one before she signs in. */
  owner?: string;
  place?: Place;
}

/** The navigation container gives every history entry an id. */
const currentEntry = (): string | undefined => history.state?.id;
const currentOwner = () => String(selectUserCustomerId(stateStore.getState()) || '') || undefined;

const readAll = (): Kept[] => {
  try {
    return JSON.parse(sessionStorage.getItem(KEY) ?? '[]');
  } catch {
    return [];
  }
};

const isForeign = ({ owner }: Kept) => owner !== undefined && owner !== currentOwner();

/** The steps of a sign-in are over once it has succeeded. */
const isOver = ({ owner, place }: Kept) =>
  owner === undefined &&
  currentOwner() !== undefined &&
  place?.routes[place.index ?? place.routes.length - 1]?.name === Routes.Login;

/** Keeps the screens of the current history entry, so that a reload finds them as they were. */
export const keepPlace = (state: AnyState): void => {
  const entry = currentEntry();
  if (!entry) return;
  const others = readAll()
    .filter((kept) => kept.entry !== entry)
    // Nothing of a customer's stays when somebody else goes on.
    .map((kept) => (isForeign(kept) ? { ...kept, place: undefined } : kept));
  const all: Kept[] = [{ entry, owner: currentOwner(), place: placeOf(state) }, ...others];
  try {
    sessionStorage.setItem(KEY, JSON.stringify(all.slice(0, KEPT)));
  } catch {
    // Full or forbidden: a reload follows the address alone.
  }
};

/** In place of a sign-in that is over, it is where she was before. */
export const findPlace = (): Place | undefined => {
  const all = readAll();
  const at = all.findIndex(({ entry }) => entry === currentEntry());
  const here = all[at];
  if (!here || isForeign(here)) return undefined;
  if (!isOver(here)) return here.place;
  const before = all.slice(at).find((kept) => !isOver(kept) && !isForeign(kept));
  return before?.place ?? { routes: [{ name: Routes.BottomTabNavigator }] };
};

/** Names and parameters. What a stack was opened with is left out: it would open there again. */
const placeOf = ({ index, routes }: AnyState): Place => ({
  index,
  routes: routes.map(({ name, params, state }) =>
    state ? { name, state: placeOf(state) } : { name, params },
  ),
});

// The container remembers by itself what an entry showed, as long as the address is the same. It shall
// not remember what isn't for this customer any more; it mends the address when it has opened the place anew.
addEventListener('popstate', () => {
  const kept = readAll().find(({ entry }) => entry === currentEntry());
  if (kept && (isForeign(kept) || isOver(kept))) {
    history.replaceState(history.state, '', '?otra-cuenta');
  }
});
