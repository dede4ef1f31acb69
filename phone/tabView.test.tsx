import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { TabView } from '@/components/kit/TabView/TabView';

const WIDTH = 100;
const names = ['Domicilio', 'Tienda', 'Apartados'];
const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');

const Orders = () => {
  const [selected, setSelected] = useState(0);
  return (
    <TabView
      selected={selected}
      onSelect={setSelected}
      tabs={names.map((name) => ({ key: name, title: name, content: <Text>Pedidos {name}</Text> }))}
    />
  );
};

const scroll = (x: number, width: number) => {
  const nativeEvent = { contentOffset: { x, y: 0 }, layoutMeasurement: { width, height: 400 } };
  fireEvent(screen.getByTestId('tab-panels'), 'scroll', { nativeEvent });
};
const scrollThrough = (...places: number[]) => {
  for (const place of places) scroll(place * WIDTH, WIDTH);
};
const isChosen = (name: string) => screen.queryByRole('tab', { name, selected: true }) !== null;

test('panels follow a finger and a tap, and a tap chooses nothing on its way', () => {
  render(<Orders />);
  const rail = screen.getByTestId('tab-panels');
  act(() => void rail.props.onContentSizeChange(names.length * WIDTH, 400));
  expect(screen.queryByText('Pedidos Tienda')).toBeNull();

  fireEvent(rail, 'scrollBeginDrag');
  scrollThrough(0.4);
  expect(screen.getByText('Pedidos Tienda', { includeHiddenElements: true })).toBeTruthy();
  expect(isChosen('Domicilio')).toBe(true);
  scrollThrough(0.9, 1);
  expect(isChosen('Tienda')).toBe(true);

  scrollThrough(0);
  fireEvent.press(screen.getByRole('tab', { name: 'Apartados' }));
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 2 * WIDTH, animated: true });
  scrollThrough(0.5, 1, 1.5);
  expect(isChosen('Apartados')).toBe(true);
  scrollThrough(2);
  expect(isChosen('Apartados')).toBe(true);
});

test('a turned phone shows the same panel', async () => {
  render(<Orders />);
  const rail = screen.getByTestId('tab-panels');
  const turn = (width: number) =>
    act(() => void rail.props.onContentSizeChange(names.length * width, 400));
  const nextFrame = () => act(() => new Promise((resolve) => requestAnimationFrame(resolve)));
  turn(WIDTH);
  await nextFrame();
  scrollThrough(2);
  turn(2 * WIDTH);
  // Android came no farther than the end of the narrow panels, where another one begins now.
  scroll(2 * WIDTH, 2 * WIDTH);
  await nextFrame();
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 4 * WIDTH, animated: false });
  scroll(4 * WIDTH, 2 * WIDTH);
  expect(isChosen('Apartados')).toBe(true);
  // Turned back, it scrolls before the page hears of its width.
  scrollThrough(2);
  expect(isChosen('Apartados')).toBe(true);
});
