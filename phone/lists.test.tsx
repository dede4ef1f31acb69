import { fireEvent, render, renderHook, screen, userEvent } from '@testing-library/react-native';
import {
  Dimensions,
  RefreshControl,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type ViewStyle,
} from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { CarouselView } from '@/components/kit/CarouselView/CarouselView';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Screen } from '@/components/kit/Screen/Screen';
import { Tabs } from '@/components/kit/Tabs/Tabs';
import type { SearchHit } from '@/domain/search';
import { HomeList } from '@/screens/Home/HomeList';
import { EmptyListing } from '@/screens/Products/EmptyListing';
import { ProductsGrid } from '@/screens/Products/ProductsGrid';
import { ProductRow } from '@/screens/Search/ProductRow';
import { fetchProductsFulfilled } from '@/state/search/searchSlice';
import { stateStore } from '@/state/store';
import { useDimentions } from '@/utils/useDimentions';

const header = <Text>Se va</Text>;
const bar = <Text>Se queda</Text>;
const hit: SearchHit = {
  _id: '435320',
  _source: {
    product_id: '435320',
    name: 'Falda',
    url_key: 'f',
    price_member: 1,
    price_customer: 2,
  },
};

const Home = ({ hasBlocks = true }) => (
  <HomeList
    header={header}
    strip={bar}
    blocks={hasBlocks ? [{ position: 1, isFirst: true, content: {} }] : []}
    renderBlock={() => null}
    placeholder={<Text>Un momento</Text>}
    onScroll={() => {}}
  />
);

interface ListingProps {
  hits: SearchHit[];
  moreLoading?: boolean;
  onLoadMoreItems?: () => void;
}

const Listing = ({ hits, moreLoading = false, onLoadMoreItems = () => {} }: ListingProps) => (
  <ProductsGrid
    data={hits}
    columns={2}
    renderItem={({ _id }) => <Text key={_id}>{_id}</Text>}
    onLoadMoreItems={onLoadMoreItems}
    moreLoading={moreLoading}
    topBar={false}
    ListHeaderComponent={header}
    stickyBar={bar}
    ListEmptyComponent={null}
    ListFooterComponent={null}
  />
);

test.each([
  { name: 'home', list: <Home /> },
  { name: 'listings', list: <Listing hits={[hit]} /> },
])('on $name the bar stays in sight, and the header goes', ({ list }) => {
  const { UNSAFE_root } = render(list);
  const { stickyHeaderIndices, children } = UNSAFE_root.findByType(ScrollView).props;
  expect(stickyHeaderIndices).toHaveLength(1);
  render(children[stickyHeaderIndices[0]]);
  screen.getByText('Se queda');
});

test('new products are read from the first one on, and the way back up is one press', async () => {
  const { height } = Dimensions.get('window');
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockClear();
  render(<Listing hits={[hit]} />);
  const list = screen.UNSAFE_root.findByType(ScrollView);
  fireEvent.scroll(list, {
    nativeEvent: {
      contentOffset: { x: 0, y: 3 * height },
      contentSize: { width: 300, height: 9 * height },
      layoutMeasurement: { width: 300, height },
    },
  });
  await userEvent.press(screen.getByRole('button', { name: 'Volver arriba' }));
  expect(scrollTo.mock.lastCall).toMatchObject([{ y: 0, animated: true }]);

  scrollTo.mockClear();
  screen.rerender(<Listing hits={[]} />);
  expect(scrollTo.mock.lastCall).toMatchObject([{ y: 0, animated: false }]);
});

test('a picture that arrives late pushes away neither what she looks at nor the top', () => {
  const { UNSAFE_root } = render(<Home />);
  const { maintainVisibleContentPosition: held, children } =
    UNSAFE_root.findByType(ScrollView).props;
  // The phone holds the first row in sight, counted from this one.
  render(children[held.minIndexForVisible]);
  screen.getByText('Se va');
});

test('home goes on as it is when its blocks arrive, and begins anew when they go', () => {
  const { UNSAFE_root, rerender } = render(<Home hasBlocks={false} />);
  const list = () => UNSAFE_root.findByType(ScrollView);
  const first = list();
  // An iPhone would hold the page by the placeholder, which is about to go.
  screen.getByText('Un momento');
  const { maintainVisibleContentPosition: held, children } = first.props;
  expect(children.slice(held.minIndexForVisible)).toEqual([]);
  rerender(<Home />);
  expect(list().instance).toBe(first.instance);
  rerender(<Home hasBlocks={false} />);
  expect(list().instance).not.toBe(first.instance);
});

const load = () => {};
test.each([
  { pulls: true, list: <Screen onRefresh={load}>{null}</Screen> },
  { pulls: false, list: <Screen>{null}</Screen> },
  {
    pulls: true,
    list: (
      <CustomFlatList
        data={[]}
        renderItem={null}
        refreshControl={<RefreshControl refreshing={false} onRefresh={load} />}
      />
    ),
  },
])(
  'an iPhone lets a list be pulled out of its place where that loads it anew: $pulls',
  ({ pulls, list }) => {
    render(list);
    expect(screen.UNSAFE_getByType(ScrollView).props.bounces).toBe(pulls);
  },
);

test('a tap on the clock finds one list to bring to its top', () => {
  render(
    <Screen>
      <Tabs tabs={[{ key: 'a', title: 'A' }]} selected={0} onSelect={() => {}} />
      <CarouselView data={['uno']} renderItem={() => null} width={100} height={50} />
    </Screen>,
  );
  const lists = screen.UNSAFE_getAllByType(ScrollView);
  expect(lists).toHaveLength(3);
  expect(lists.filter(({ props }) => props.scrollsToTop !== false)).toHaveLength(1);
});

test('what fills the width leaves notches free', () => {
  const insets = { top: 0, right: 40, bottom: 0, left: 60 };
  const { result } = renderHook(useDimentions, {
    wrapper: ({ children }) => (
      <SafeAreaInsetsContext.Provider value={insets}>{children}</SafeAreaInsetsContext.Provider>
    ),
  });
  expect(result.current.width).toBe(Dimensions.get('window').width - 100);
});

test('a listing goes on by itself until its products fill the screen', () => {
  const onLoadMoreItems = jest.fn();
  const hits = (count: number) =>
    Array.from({ length: count }, (_, at) => ({ ...hit, _id: String(at) }));
  const draw = (count: number, moreLoading: boolean) => (
    <Listing hits={hits(count)} moreLoading={moreLoading} onLoadMoreItems={onLoadMoreItems} />
  );
  render(draw(0, true));
  expect(onLoadMoreItems).toHaveBeenCalledTimes(0);
  // All that has come is sold out, or nearly so.
  screen.rerender(draw(0, false));
  screen.rerender(draw(0, true));
  screen.rerender(draw(4, false));
  expect(onLoadMoreItems).toHaveBeenCalledTimes(2);
  screen.rerender(draw(4, true));
  screen.rerender(draw(8, false));
  expect(onLoadMoreItems).toHaveBeenCalledTimes(2);
});

test('a list begins where it is told to, and stays where she has scrolled to since', () => {
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockClear();
  const draw = (page: number) => (
    <CustomFlatList
      data={[0, 1, 2]}
      renderItem={null}
      initialScrollIndex={page}
      getItemLayout={(_, index) => ({ length: 500, offset: 500 * index, index })}
    />
  );
  const grow = (height: number) =>
    fireEvent(screen.UNSAFE_getByType(ScrollView), 'contentSizeChange', 300, height);
  render(draw(0));
  grow(1500);
  screen.rerender(draw(1));
  grow(1501);
  expect(scrollTo).not.toHaveBeenCalled();
  screen.unmount();
  render(draw(2));
  grow(1500);
  expect(scrollTo.mock.lastCall).toMatchObject([{ y: 1000, animated: false }]);
});

test.each([
  { found: 0, text: 'No hay resultados' },
  { found: 1, text: 'Lo que buscas no está disponible por ahora' },
])(
  'a listing without products tells what is sold out from what doesn’t exist: $found',
  ({ found, text }) => {
    stateStore.dispatch(fetchProductsFulfilled({ hits: [hit], total: found, aggregations: null }));
    render(
      <Provider store={stateStore}>
        <EmptyListing />
      </Provider>,
    );
    screen.getByText(text);
  },
);

test('what is sold out looks as pale in the search as in a listing', () => {
  const isPale = ({ props }: { props: { style?: StyleProp<ViewStyle> } }) =>
    StyleSheet.flatten(props.style)?.opacity === 0.5;
  const draw = (inventory: boolean) => (
    <Provider store={stateStore}>
      <ProductRow product={{ ...hit._source, inventory }} onPressRow={() => {}} />
    </Provider>
  );
  render(draw(true));
  expect(screen.UNSAFE_root.findAll(isPale)).toEqual([]);
  screen.rerender(draw(false));
  expect(screen.UNSAFE_root.findAll(isPale)).not.toEqual([]);
});
