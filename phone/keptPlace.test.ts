import { act, renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { type GridRow, useKeptPlace } from '@/screens/Products/useKeptPlace';

test('a listing shows the same product again once the phone has been turned, and back', () => {
  jest.useFakeTimers();
  const scrollToIndex = jest.fn();
  const list = { current: { scrollToIndex, scrollToOffset: jest.fn() } };
  const turn = (width: number, columns: number) => {
    Dimensions.set({ window: { ...Dimensions.get('window'), width } });
    const rows = Array.from({ length: 120 / columns }, (_, row) => ({ first: row * columns }));
    return { list, rows: [{ first: 0 }, ...rows], width, coveredHeight: { current: 50 } };
  };
  const { result, rerender } = renderHook(useKeptPlace<GridRow>, { initialProps: turn(390, 2) });
  const see = (index: number, first: number) => {
    const token = { item: { first }, index, key: '', isViewable: true };
    act(() => result.current.onViewableItemsChanged({ viewableItems: [token] }));
  };
  const settle = () => act(() => jest.advanceTimersByTime(1000));
  see(42, 82);
  rerender(turn(844, 4));
  // On the way there.
  see(17, 64);
  settle();
  expect(scrollToIndex).toHaveBeenLastCalledWith({ index: 21, animated: false, viewOffset: 50 });
  see(21, 80);
  rerender(turn(390, 2));
  settle();
  expect(scrollToIndex).toHaveBeenLastCalledWith({ index: 42, animated: false, viewOffset: 50 });
  jest.useRealTimers();
});
