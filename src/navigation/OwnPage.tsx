import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { takePage } from '@/state/pageStore';

interface Route {
  key: string;
  params?: object;
}

interface OwnPageProps {
  navigation: {
    getState: () => { routes: Route[] };
    isFocused: () => boolean;
    addListener: (type: 'focus' | 'blur', listener: () => void) => () => void;
  };
  route: Route;
  children: ReactNode;
}

/** A page that was begun before it opened is named in its parameters. */
export const getPageId = ({ key, params }: Route): string => {
  const { pageId }: { pageId?: string } = { ...params };
  return pageId ?? key;
};

/** Gives a screen the store with a product and a listing of its own, which go when it closes. */
export const OwnPage = ({ navigation, route, children }: OwnPageProps) => {
  const [page] = useState(() => {
    const { routes } = navigation.getState();
    const below = routes[routes.findIndex(({ key }) => key === route.key) - 1];
    const taken = takePage(getPageId(route), below && getPageId(below));
    // A reload puts pages below others, which hear nothing of it.
    if (!navigation.isFocused()) taken.cover();
    return taken;
  });
  // In a browser, the way back may replace a page by the same one: the old one goes before the new begins.
  useLayoutEffect(() => {
    page.open();
    // It may have come to light before anybody listened.
    if (navigation.isFocused()) page.uncover();
    const stopListening = [
      navigation.addListener('focus', page.uncover),
      navigation.addListener('blur', page.cover),
    ];
    return () => {
      for (const stop of stopListening) stop();
      page.close();
    };
  }, [navigation, page]);
  return <Provider store={page.store}>{children}</Provider>;
};
