import type { LinkingOptions } from '@react-navigation/native';
import type { RootRoutes } from '@/routes/routeParams';
import { getStateFromPath, links, prefixes } from './deepLinks';

/** What turns an incoming link into a place in the app. */
export const linkingConfig: LinkingOptions<RootRoutes> = {
  prefixes,
  config: links,
  getStateFromPath,
};
