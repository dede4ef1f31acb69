import type { OpenAppLink } from './appLinksTypes';
import { announceAppLink } from './browserAppLinks';

/** A page can't call its own scheme, so it follows the link by itself. */
export const openAppLink: OpenAppLink = async (path) => announceAppLink(`/${path}`);
