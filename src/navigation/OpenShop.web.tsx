import { type ComponentType, type CSSProperties, useEffect, useState } from 'react';
import { Message } from '@/components/Message/Message';
import { Routes } from '@/routes/routes';
import { HomeView } from '@/screens/Home/HomeView';
import { TabBar } from './TabBar';

const isAtHome = globalThis.location?.pathname === '/';

const afterNextPaint = () =>
  new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

const loadShop = async () => {
  if (isAtHome) await afterNextPaint();
  return (await import('./ShopStack')).ShopStack;
};

/** A page has to load its code. Whoever comes to home sees it first; what leads on comes next. */
export const OpenShop = () => {
  const [Shop, setShop] = useState<ComponentType>();
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => {
    loadShop().then(
      (loaded) => setShop(() => loaded),
      () => setFailed(true),
    );
  }, []);

  if (Shop) return <Shop />;
  if (hasFailed) return <NoConnection />;
  return isAtHome && <ShopWindow />;
};

/** Home as it will be, before it can be used. */
const ShopWindow = () => (
  <div inert style={frame}>
    <HomeView />
    <TabBar openTab={Routes.Home} />
  </div>
);

const NoConnection = () => (
  <Message
    title="No pudimos cargar la tienda"
    text="Revisa tu conexión a internet e inténtalo de nuevo."
    action="Intentar de nuevo"
    onPress={() => location.reload()}
  />
);

const frame: CSSProperties = { flex: 1, minHeight: 0, display: 'flex', flexDirection: 'column' };
