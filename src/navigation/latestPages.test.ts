import { StackActions, StackRouter } from '@react-navigation/native';
import { latestPages } from './latestPages';

const routeNames = ['Home', 'Search', 'Products', 'Product', 'StaticPage'];
const options = { routeNames, routeParamList: {}, routeGetIdList: {} };
const original = StackRouter({});
const router = { ...original, ...latestPages(original) };

test('who looks up one number after the other goes back through the latest, and then home', () => {
  let state = router.getInitialState(options);
  const open = (name: string, params: object) => {
    const next = router.getStateForAction(state, StackActions.push(name, params), options);
    if (next) state = router.getRehydratedState(next, options);
  };
  open('StaticPage', {});
  for (let number = 1; number <= 50; number += 1) {
    open('Search', {});
    open('Product', { number });
  }
  const { routes, index } = state;
  expect(routes.map(({ name }) => name).slice(0, 2)).toEqual(['Home', 'StaticPage']);
  expect(routes.length).toBeLessThan(25);
  expect(routes[index]?.params).toEqual({ number: 50 });
  expect(routes[index - 2]?.params).toEqual({ number: 49 });
});
