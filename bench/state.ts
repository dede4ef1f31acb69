import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { searchProducts } from '@/services/searchService';
import { fetchMoreProducts, fetchProducts } from '@/state/search/searchOperations';
import { selectAllProducts } from '@/state/search/searchSelectors';
import { stateStore } from '@/state/store';

const ROUNDS = 300;
const LOADED = 500;
const { dispatch, getState } = stateStore;

const report = (line: string) => process.stdout.write(`${line}\n`);
const median = (values: number[]) =>
  values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

/** From now on every search is answered at once, with the same 18 products under new numbers. */
const answerWithoutNetwork = async () => {
  const page = await searchProducts({ from: 0, type: 'full' });
  if (!('hits' in page)) throw new Error('The sandbox finds nothing');
  const { hits, aggregations } = page;
  let number = 0;
  globalThis.fetch = async () => {
    const renumbered = hits.hits.map((hit) => ({
      _id: String(number++),
      _source: { ...hit._source, inventory: true },
    }));
    return new Response(JSON.stringify({ hits: { ...hits, hits: renumbered }, aggregations }));
  };
};

/** The time that the app itself spends on it: token, address, reading, merging, telling the screens. */
const measure = async (search: () => Promise<void>, prepare = async () => {}) => {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    await prepare();
    const began = performance.now();
    await search();
    times.push(performance.now() - began);
  }
  return `${median(times).toFixed(2)} ms (target 2 ms)`;
};

const loadMany = async () => {
  await dispatch(fetchProducts());
  while (selectAllProducts(getState()).length < LOADED) {
    await dispatch(fetchMoreProducts(18));
  }
};

type Selector = (state: object) => unknown;

const selectorsIn = (folder: string): [string, Selector][] =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('Selectors.ts'))
    .flatMap((file) => Object.entries<Selector>(require(join(folder, file))))
    .filter(([, selector]) => typeof selector === 'function' && selector.length < 2);

test('the state keeps up with the backend and the screens', async () => {
  await answerWithoutNetwork();
  const firstPage = await measure(() => dispatch(fetchProducts()));
  report(`18 hits begin a listing: ${firstPage}`);
  const nextPage = await measure(() => dispatch(fetchMoreProducts(18)), loadMany);
  report(`18 hits join ${LOADED} others: ${nextPage}`);

  const selectors = selectorsIn(join(__dirname, '../src/state'));
  const state = getState();
  const restless = selectors
    .filter(([, select]) => {
      const answer = select(state);
      // A selector still to be told what to select answers another one.
      return typeof answer !== 'function' && answer !== select({ ...state });
    })
    .map(([name]) => name);
  report(
    `Selectors that answer a new record although nothing changed: ${restless.join(', ') || 'none'} of ${selectors.length} (target none)`,
  );
}, 120_000);
