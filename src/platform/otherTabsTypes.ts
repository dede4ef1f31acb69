/**
 * The tabs of a browser share what the device keeps. When another one has changed this entry of it, the
 * app loads anew if it `isOutdated`.
 */
export type FollowOtherTabs = (key: string, isOutdated: () => Promise<boolean>) => void;
