import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Dimensions, ScrollView, Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { CarouselView } from '@/components/kit/CarouselView/CarouselView';
import { Picture } from '@/components/kit/Picture/Picture';
import { SliderBlock } from '@/components/SliderBlock/SliderBlock';
import { Video } from '@/platform/video';
import { RelatedProductsList } from '@/screens/Product/Footer/RelatedProductsList';
import { stateStore } from '@/state/store';

const WIDTH = 100;
const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');
const show = jest.fn();

const draw = (autoPlay = false, width = WIDTH) => (
  <CarouselView
    data={['uno', 'dos', 'tres']}
    renderItem={({ item }) => <Text>{item}</Text>}
    width={width}
    height={50}
    loop
    autoPlay={autoPlay}
    onSnapToItem={show}
    testID="slides"
  />
);

const open = (autoPlay = false) => {
  render(draw(autoPlay));
  return screen.getByTestId('slides');
};

const scrollBy = (slides: number) => ({
  nativeEvent: { contentOffset: { x: slides * WIDTH, y: 0 } },
});

beforeEach(() => {
  scrollTo.mockClear();
  show.mockClear();
});

test('after the last slide comes the first, without an end on either side', () => {
  const slides = open();
  for (const [place, resting] of [
    [4, 1],
    [0, 3],
    [2, 2],
  ] as const) {
    scrollTo.mockClear();
    fireEvent(slides, 'scroll', scrollBy(place));
    fireEvent(slides, 'momentumScrollEnd');
    expect(show).toHaveBeenLastCalledWith(place % 3);
    const moves = place === resting ? [] : [[{ x: resting * WIDTH, animated: false }]];
    expect(scrollTo.mock.calls).toEqual(moves);
  }
});

test('it moves on by itself, but not under a finger', () => {
  jest.useFakeTimers();
  const slides = open(true);
  const wait = () => act(() => jest.advanceTimersByTime(4000));
  wait();
  expect(scrollTo).toHaveBeenLastCalledWith({ x: WIDTH, animated: true });
  fireEvent(slides, 'scrollBeginDrag');
  wait();
  expect(scrollTo).toHaveBeenCalledTimes(1);
  fireEvent(slides, 'momentumScrollEnd');
  scrollTo.mockClear();
  wait();
  expect(scrollTo).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('a phone that is turned or unfolded keeps the slide on show', async () => {
  const slides = open();
  fireEvent(slides, 'scroll', scrollBy(2));
  screen.rerender(draw(false, 2 * WIDTH));
  const kept = [[{ x: 4 * WIDTH, animated: false }]];
  expect(scrollTo.mock.calls).toEqual(kept);
  // Android came no farther than the end of the narrow slides.
  scrollTo.mockClear();
  fireEvent(slides, 'scroll', scrollBy(2));
  await waitFor(() => expect(scrollTo.mock.calls).toEqual(kept));
});

test('a filmed slide that comes around again has one player, where it is seen', async () => {
  const film = (path: string) => ({ mobile_video: path, customer_segment: null });
  render(<SliderBlock blockSlider={{ items: [film('a.mp4'), film('b.mp4')] }} onPress={show} />);
  const slides = screen.getByTestId('carousel-item');
  const place: View = screen.UNSAFE_getAllByType(View)[0]?.instance;
  // All places, as seen.
  jest.mocked(place.measureInWindow).mockImplementation((tell) => tell(0, 0, 100, 100));
  const areFilmed = () =>
    slides
      .findAll(({ type, props }) => type === View && typeof props['aria-hidden'] === 'boolean')
      .map((slide) => slide.findAllByType(Video).length > 0);
  await waitFor(() => expect(areFilmed()).toEqual([true, true, false, false]));
  const { width } = Dimensions.get('window');
  fireEvent(slides, 'scroll', { nativeEvent: { contentOffset: { x: 2 * width, y: 0 } } });
  await waitFor(() => expect(areFilmed()).toEqual([false, true, true, false]));
});

test('products beside the one on the page have their pictures when she comes near, not before', () => {
  const products = Array.from({ length: 24 }, (_, index) => ({
    product_id: `${index}`,
    name: 'Sandalia',
    url_key: `${index}`,
    image_url: `/${index}.jpg`,
    price_member: 1,
    price_customer: 2,
  }));
  render(
    <Provider store={stateStore}>
      <RelatedProductsList products={products} setUrlKey={show} isFootwear testID="products" />
    </Provider>,
  );
  const list = screen.getByTestId('products');
  const countPictures = () => list.findAllByType(Picture).length;
  const first = countPictures();
  expect(first).toBeLessThan(8);
  fireEvent(list, 'scroll', { nativeEvent: { contentOffset: { x: 10 * 300, y: 0 } } });
  expect(countPictures()).toBe(first + 10);
  fireEvent(list, 'scroll', { nativeEvent: { contentOffset: { x: 0, y: 0 } } });
  expect(countPictures()).toBe(first + 10);
});
