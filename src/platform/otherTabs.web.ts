import type { FollowOtherTabs } from './otherTabsTypes';

export const followOtherTabs: FollowOtherTabs = (key, isOutdated) => {
  const check = async () => {
    if (await isOutdated()) location.reload();
  };
  // Only other tabs' changes are told. Without a key they have emptied the storage.
  addEventListener('storage', (change) => {
    if (change.key === key || change.key === null) void check();
  });
  // A page that the browser had put away while she was on another site has heard nothing.
  addEventListener('pageshow', ({ persisted }) => {
    if (persisted) void check();
  });
};
