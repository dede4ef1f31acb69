import { navigationRef } from './navigationRef';

/** Without a container, `watchScreen` takes it that she stays where she is: here she goes on to this one. */
export const showScreenForTests = (key: string): void => {
  const getCurrentRoute = () => ({ key });
  const getRootState = () => ({ index: 0, routes: [{ key }] });
  Object.assign(navigationRef, { current: { getCurrentRoute, getRootState } });
};
