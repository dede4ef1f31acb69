import type { LinkingOptions } from '@react-navigation/native';
import { createIncomingLinks } from '@/platform/incomingLinks';
import type { RootRoutes } from '@/routes/routeParams';
import { followAppLink, getStateFromPath, links, prefixes } from './deepLinks';

const { getFirst, subscribe } = createIncomingLinks();

/** What turns an incoming link into a place in the app. */
export const linkingConfig: LinkingOptions<RootRoutes> = {
  prefixes,
  config: links,
  getStateFromPath,
  getInitialURL: getFirst,
  // One that comes from elsewhere while the app is open takes no more from her than a tapped message.
  subscribe: () =>
    subscribe((url) => {
      const prefix = prefixes.find((each) => url === each || url.startsWith(`${each}/`));
      if (prefix) followAppLink(url.slice(prefix.length));
    }),
};
