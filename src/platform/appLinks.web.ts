import type { OpenAppLink } from './appLinksTypes';

// A page can't call its own scheme. The same path in the address bar opens the same place, and the
// navigation notices it like a step in the browser's history.
export const openAppLink: OpenAppLink = async (path) => {
  history.pushState(null, '', `/${path.replace(/^\/+/, '')}`);
  dispatchEvent(new PopStateEvent('popstate'));
};
