import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ScreenLayout } from '@/navigation/ScreenLayout';

let isBroken = false;
const Page = () => {
  if (isBroken) throw new Error('broken');
  return <Text>Todo bien</Text>;
};

test('a screen that breaks can be tried again, or left where there is a way back', () => {
  isBroken = true;
  const goBack = jest.fn();
  render(
    <ScreenLayout navigation={{ canGoBack: () => true, goBack }}>
      <Page />
    </ScreenLayout>,
  );
  // React tells of it, too.
  jest.mocked(console.error).mockClear();
  fireEvent.press(screen.getByText('Regresar'), { nativeEvent: {} });
  expect(goBack).toHaveBeenCalledTimes(1);
  isBroken = false;
  fireEvent.press(screen.getByText('Intentar de nuevo'), { nativeEvent: {} });
  screen.getByText('Todo bien');
});
