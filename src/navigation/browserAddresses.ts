import type { NavigationState, PartialState } from '@react-navigation/native';
import { links } from './deepLinks';

export type AnyState = NavigationState | PartialState<NavigationState>;

interface OpenRoute {
  name: string;
  params?: object;
}

/** The address of what is open: its deep link, or the names of its screens where it has none. */
export const addressOf = (state: AnyState): string => {
  const routes = openRoutes(state);
  const names = routes.map(({ name }) => name);
  const pattern = patterns.get(names.join('/'));
  const link = pattern === undefined ? undefined : fill(pattern, routes.at(-1)?.params);
  if (link !== undefined) return `/${link}`;
  const distinct = new Set(names.filter((name) => name !== 'BottomTabNavigator'));
  return `/${[...distinct].join('/')}`;
};

/** The open screen, after the stacks and tabs around it. */
const openRoutes = ({ index, routes }: AnyState): OpenRoute[] => {
  const route = routes[index ?? routes.length - 1];
  if (!route) return [];
  return [route, ...(route.state ? openRoutes(route.state) : named(route.params))];
};

/** A stack that isn't drawn yet only knows which screen it was asked for. */
const named = (params: OpenRoute['params']): OpenRoute[] => {
  const { screen, params: inner }: NestedParams = { ...params };
  return screen ? [{ name: screen, params: inner }, ...named(inner)] : [];
};

interface NestedParams {
  screen?: string;
  params?: object;
}

interface Links {
  [name: string]: string | { path?: string; screens?: Links } | undefined;
}

const collect = (screens: Links, within: string[] = [], base = ''): [string, string][] =>
  Object.entries(screens).flatMap(([name, link = {}]) => {
    const { path, screens: inner = {} } = typeof link === 'string' ? { path: link } : link;
    const names = [...within, name];
    const pattern = [base, path].filter(Boolean).join('/');
    const own = path === undefined ? [] : [names, [...names, name]];
    return [
      ...own.map((route): [string, string] => [route.join('/'), pattern]),
      ...collect(inner, names, pattern),
    ];
  });

/** The first screen of a stack bears its stack's name, and its link. */
const patterns = new Map(collect(links.screens));
// Wherever else a product opens, it has the address that it has in the shop.
for (const stack of ['CheckoutFlow', 'BarcodeScaner', 'BottomTabNavigator/Sales']) {
  patterns.set(`${stack}/Product`, 'productos/:urlKey');
}
for (const flow of ['CheckoutFlow', 'BarcodeScaner']) {
  patterns.set(`${flow}/Products`, patterns.get('BottomTabNavigator/Home/Products') ?? '');
}

/** The pattern with its parameters; nothing when one is missing that it needs. */
const fill = (pattern: string, params: object = {}): string | undefined => {
  const values = new Map(Object.entries(params));
  const parts = pattern.split('/').map((part) => {
    if (!part.startsWith(':')) return part;
    const value = values.get(part.replace(/\W/g, ''));
    if (value === undefined) return part.endsWith('?') ? '' : undefined;
    return encodeURIComponent(String(value));
  });
  return parts.includes(undefined) ? undefined : parts.filter(Boolean).join('/');
};
