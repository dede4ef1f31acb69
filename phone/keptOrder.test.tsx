import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { Form } from '@/components/kit/Form/Form';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { KeptOrder } from '@/screens/WebStore/NewOrder/KeptOrder';
import { emptyOrder } from '@/screens/WebStore/NewOrder/newOrderValues';
import { getData, STORAGE_IDENTIFIERS } from '@/utils/storage';

const listen = jest.spyOn(AppState, 'addEventListener');
const turn = (state: 'background' | 'active') =>
  act(async () => {
    for (const [, tell] of listen.mock.calls) tell(state);
  });
const kept = () => getData(STORAGE_IDENTIFIERS.UNSENT_ORDER);

const draw = (mayBePlaced: boolean) => (
  <Form defaultValues={emptyOrder} onSubmit={() => {}}>
    <FormInput name="name" label="Nombre" />
    <KeptOrder mayBePlaced={mayBePlaced} />
  </Form>
);
const open = async () => {
  listen.mockClear();
  render(draw(false));
  await act(async () => {});
};
const field = () => screen.getByLabelText(/Nombre/);

test('a client’s order is there again after the system has ended the app, once', async () => {
  await open();
  await turn('background');
  expect(await kept()).toBeNull();
  fireEvent.changeText(field(), 'Rosa');
  await turn('background');
  await turn('active');
  expect(await kept()).toBeNull();
  await turn('background');
  screen.unmount();

  await open();
  await waitFor(() => expect(field().props.value).toBe('Rosa'));
  expect(await kept()).toBeNull();
  // It counts as entered: it is kept once more.
  await turn('background');
  expect(await kept()).toContain('Rosa');
});

test('an order that may be placed already isn’t kept to be placed again', async () => {
  await open();
  fireEvent.changeText(field(), 'Rosa');
  // She leaves the app just as she places it.
  await turn('background');
  expect(await kept()).toContain('Rosa');
  screen.rerender(draw(true));
  await waitFor(async () => expect(await kept()).toBeNull());
  await turn('background');
  expect(await kept()).toBeNull();
});
