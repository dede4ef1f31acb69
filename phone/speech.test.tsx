import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { AddressForm } from '@/components/AddressForm/AddressForm';
import { Message } from '@/components/kit/Message/Message';
import { QuantitySelector } from '@/components/kit/QuantitySelector/QuantitySelector';
import { TabView } from '@/components/kit/TabView/TabView';
import { Text } from '@/components/kit/Text/Text';
import type { HomeRoutes } from '@/routes/routeParams';
import { ProductScreen } from '@/screens/Product/ProductScreen';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import { showPage } from './showPage';

const Stack = createNativeStackNavigator<HomeRoutes>();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const settle = () => act(() => jest.advanceTimersByTime(500));

const said = () =>
  jest
    .mocked(AccessibilityInfo.announceForAccessibilityWithOptions)
    .mock.calls.map(([text]) => text);

test('a screen reader says messages, refusals and new quantities, each once', () => {
  const draw = (pieces: number, refusal?: string) => (
    <>
      <QuantitySelector qty={pieces} onAdd={() => {}} onRemove={() => {}} />
      {refusal && <Text role="alert">{refusal} otra vez</Text>}
    </>
  );
  const show = (...parts: Parameters<typeof draw>) => {
    screen.rerender(draw(...parts));
    settle();
  };
  render(draw(1));
  settle();
  expect(said()).toEqual([]);
  show(2);
  show(2, 'Inténtalo');
  show(2, 'Inténtalo');
  act(() => showToastError('Tu bolsa está llena'));
  expect(said()).toEqual(['02', 'Inténtalo otra vez', 'Tu bolsa está llena']);
});

test('while she writes, a screen reader says no refusal that is gone by the last letter', () => {
  const draw = (refusal?: string) => <>{refusal && <Text role="alert">{refusal}</Text>}</>;
  render(draw('Faltan letras'));
  settle();
  screen.rerender(draw('No coincide'));
  screen.rerender(draw());
  settle();
  expect(said()).toEqual(['Faltan letras']);
  screen.rerender(draw('Faltan letras'));
  settle();
  expect(said()).toEqual(['Faltan letras', 'Faltan letras']);
});

test('a listing that comes back empty says so', () => {
  render(<Message title="No hay resultados" text="Prueba con otra palabra" />);
  settle();
  expect(said()).toEqual(['No hay resultados']);
});

test('an empty tab says so when she comes to it, not as it loads anew beside the one in sight', () => {
  const draw = (selected: number, load: number) => (
    <TabView
      selected={selected}
      onSelect={() => {}}
      tabs={['Envíos', 'Apartados'].map((title) => ({
        key: title,
        title,
        content: <Message key={load} title={`Sin ${title}`} />,
      }))}
    />
  );
  render(draw(0, 1));
  settle();
  screen.rerender(draw(1, 1));
  settle();
  screen.rerender(draw(1, 2));
  settle();
  expect(said()).toEqual(['Sin Envíos', 'Sin Apartados', 'Sin Apartados']);
});

test('what fails at once, and with the same words, is said once', () => {
  showToastError('Sin conexión');
  showToastError('Sin conexión');
  expect(said()).toEqual(['Sin conexión']);
  settle();
  showToastError('Sin conexión');
  expect(said()).toEqual(['Sin conexión', 'Sin conexión']);
});

test('she hears where a postal code lies once she has asked, not as her own address opens', async () => {
  const address = { municipality: { id: 1, name: 'Guadalajara' } };
  const draw = (zipCodeStatus: Status) => (
    <AddressForm
      addressState={{ address, zipCodeStatus, status: Status.IDLE }}
      formData={{ zip_code: '44100' }}
      validateZipCode={() => screen.rerender(draw(Status.LOADING))}
      onSubmit={() => {}}
    />
  );
  const find = () => {
    screen.rerender(draw(Status.SUCCESS));
    settle();
  };
  render(draw(Status.LOADING));
  find();
  expect(said()).toEqual([]);
  await userEvent.press(screen.getByText('Validar'));
  find();
  expect(said()).toEqual(['Guadalajara']);
});

test('each colour says its price, and so does the first one once she comes back to it', async () => {
  jest.useRealTimers();
  showPage(
    <Stack.Screen
      name="Product"
      component={ProductScreen}
      initialParams={{ urlKey: 'tenis-casual-cobre-412417' }}
    />,
  );
  const prices = ['$569', '$979'];
  for (const [index, colour] of ['BLANCO', 'ROSA'].entries()) {
    fireEvent.press(await screen.findByLabelText(`Color ${colour}`));
    await waitFor(() => expect(said()).toEqual(prices.slice(0, index + 1)));
  }
});
