import { fireEvent, render, screen } from '@testing-library/react-native';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';

const page = () => screen.getByLabelText('Mapa');
const post = (url: string, data: string) =>
  fireEvent(page(), 'message', { nativeEvent: { url, data } });

test('a page is heard from its own address only, and leads where it may', () => {
  const onMessage = jest.fn();
  const mayOpen = jest.fn((address: string) => address.endsWith('/next'));
  render(
    <EmbeddedPage
      url="https://mapa.example/puntos"
      title="Mapa"
      onMessage={onMessage}
      mayOpen={mayOpen}
    />,
  );
  post('https://mapa.example/otra', 'close');
  post('https://mapa.example.evil.example/', 'close');
  post('about:blank', 'close');
  expect(onMessage.mock.calls).toEqual([['close']]);

  const { onShouldStartLoadWithRequest: ask } = page().props;
  expect(ask({ url: 'https://mapa.example/next', isTopFrame: true })).toBe(true);
  expect(ask({ url: 'https://otra.example/', isTopFrame: true })).toBe(false);
  expect(ask({ url: 'https://video.example/', isTopFrame: false })).toBe(true);
});

test('a text of our own speaks for itself', () => {
  const onMessage = jest.fn();
  render(<EmbeddedPage html="<p>Hola</p>" title="Mapa" onMessage={onMessage} />);
  post('https://otra.example/', 'no');
  post('about:blank', 'yes');
  expect(onMessage.mock.calls).toEqual([['yes']]);
});

test('a page out of reach can be asked for again; one that stood before explains itself', () => {
  render(<EmbeddedPage url="https://mapa.example/" title="Mapa" />);
  // Phones report the end of a load before they say that it failed.
  fireEvent(page(), 'load');
  fireEvent(page(), 'error');
  fireEvent.press(screen.getByText('Intentar de nuevo'));

  fireEvent(page(), 'load');
  fireEvent(page(), 'httpError');
  expect(screen.queryByText('Intentar de nuevo')).toBeNull();
});
