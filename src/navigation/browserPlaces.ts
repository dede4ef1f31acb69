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
  /** Which memory of the container it is in. */
  memory: number;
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

/** The container's memory of what entries showed begins anew with a reload. */
let memory = Date.now();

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
  const mine: Kept = { entry, owner: currentOwner(), memory, place: placeOf(state) };
  const all = [mine, ...others];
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

// The container takes an entry that it doesn't remember for the oldest one that it does, and shall not
// remember what isn't for this customer any more. Where the address differs it asks for the place, forgets
// all others, and mends the address.
addEventListener('popstate', () => {
  const kept = readAll().find(({ entry }) => entry === currentEntry());
  if (!kept || (!isForeign(kept) && !isOver(kept) && kept.memory === memory)) return;
  memory = Date.now();
  history.replaceState(history.state, '', '?otra-vez');
});
