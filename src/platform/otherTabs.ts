import type { FollowOtherTabs } from './otherTabsTypes';

/** A phone runs the app once. */
export const followOtherTabs: FollowOtherTabs = () => {};
