import { navigationRef } from '@/routes/navigationRef';
import { Routes } from '@/routes/routes';

/** The open screen; nothing while a stack has been opened whose screens are still on their way. */
export const getCurrentScreen = () => {
  const root = navigationRef.current?.getRootState();
  const route = navigationRef.current?.getCurrentRoute();
  if (!root || !route || route.name === Routes.MercadoPagoFlow) return route;
  const stacks = [...root.routes, ...(root.routes[0]?.state?.routes ?? [])];
  return stacks.some(({ key }) => key === route.key) ? undefined : route;
};
