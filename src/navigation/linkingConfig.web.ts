import type { LinkingOptions } from '@react-navigation/native';
import { watchBackButton } from '@/platform/browserDialogs';
import type { RootRoutes } from '@/routes/routeParams';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { stateStore } from '@/state/store';
import { addressOf } from './browserAddresses';
import { findPlace, keepPlace } from './browserPlaces';
import { getStateFromPath, links, prefixes } from './deepLinks';
import { openByName } from './ownAddresses';

/** The browser's address follows the open screen. A reload, and the way back, find what was there. */
export const linkingConfig: LinkingOptions<RootRoutes> = {
  prefixes,
  config: links,
  // Without a state, the container opens its first screen. It also asks what a link led to that is long open.
  getStateFromPath: (path, options) =>
    (path === location.pathname + location.search ? findPlace() : undefined) ??
    (path === '/' ? undefined : getStateFromPath(path, options)) ??
    openByName(path, selectIsLoggedUser(stateStore.getState())),
  // Asked whenever an entry of the browser's history is about to be written.
  getPathFromState: (state) => {
    const address = addressOf(state);
    setTimeout(() => {
      if (location.pathname === address) keepPlace(state);
    });
    return address;
  },
};

watchBackButton();
