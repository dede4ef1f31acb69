import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { createRef, Fragment } from 'react';
import { Keyboard, Platform, type ScrollView, StyleSheet, TextInput } from 'react-native';
import { Provider } from 'react-redux';
import { EditableContactField } from '@/components/EditableContactField/EditableContactField';
import { BirthDateInput } from '@/components/kit/BirthDateInput/BirthDateInput';
import { CodeBoxes } from '@/components/kit/CodeBoxes/CodeBoxes';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Form } from '@/components/kit/Form/Form';
import { IdentifierInput } from '@/components/kit/IdentifierInput/IdentifierInput';
import { Input } from '@/components/kit/Input/Input';
import { Overlay } from '@/components/kit/Overlay/Overlay';
import { BalanceInput } from '@/components/PaymentOptions/BalanceInput';
import { stateStore } from '@/state/store';
import { press, see } from './app';

// A text field takes every touch that reaches it.
Object.assign(jest.requireActual('react-native/Libraries/Components/TextInput/TextInput').default, {
  defaultProps: { onStartShouldSetResponder: () => true },
});

test('a tap on her number opens the sheet that changes it', async () => {
  render(
    <Provider store={stateStore}>
      <Form onSubmit={() => {}}>
        <EditableContactField type="phone" defaultValue="5512345678" showEditButton={false} />
      </Form>
    </Provider>,
  );
  const field = screen.getByTestId('telephoneTestID', { includeHiddenElements: true });
  await userEvent.press(field);
  await see('Mi número');
});

test('who speaks or pastes her address signs in with it as she has signed up', () => {
  render(
    <Form onSubmit={() => {}}>
      <IdentifierInput name="emailOrId" testID="identifier" />
    </Form>,
  );
  fireEvent.changeText(screen.getByTestId('identifier'), ' rosa lopez @gmail.com ');
  expect(screen.getByTestId('identifier').props.value).toBe('rosalopez@gmail.com');
});

test('a finger on the boxes of a code finds the end of it, and the menu to paste one', () => {
  render(<CodeBoxes value="482" onChange={() => {}} />);
  const { style, caretHidden } = screen.getByLabelText('Ingresar código').props;
  const { fontSize, letterSpacing = 0 } = StyleSheet.flatten(style);
  // Where a text is less than nothing wide, Android takes every place for its beginning.
  const width = 3 * (fontSize / 2 + letterSpacing);
  expect([width > 0 && width < 10, caretHidden]).toEqual([true, undefined]);
});

test('an iPhone that uses a field again finds a name for the key above its number pad', () => {
  render(
    <>
      <CodeBoxes value="" onChange={() => {}} />
      <Input label="teléfono" inputMode="numeric" />
    </>,
  );
  const fields = screen.getAllByLabelText(/^Ingresar/);
  const names = fields.map(({ props }) => props.inputAccessoryViewButtonLabel);
  expect(names).toEqual(['Listo', 'Listo']);
});

test.each<[text: string, most: number, used: string, all?: number]>([
  ['50.50', 107.1, '50'],
  ['50,50', 107.1, '50'],
  ['1,050', 2000, '1050'],
  ['107', 107.1, '107.1'],
  ['200', 107.1, '107.1'],
  ['1', 0.1, '0.1'],
  ['0', 0.1, '0'],
  ['', 107.1, '0'],
  ['350.50', 1041.5, '350.5', 350.5],
])('"%s" of the $%d that are left to pay uses $%s', (text, most, used, all = 5000) => {
  const onSubmit = jest.fn();
  const props = { availableValue: all, most, onSubmit };
  render(<BalanceInput type="credit" initialValue="" {...props} />);
  const field = screen.getByLabelText('Ingresar Monto');
  // An Android phone sends the whole text with each key.
  for (const key of text) fireEvent.changeText(field, `${field.props.value}${key}`);
  fireEvent(field, 'submitEditing');
  expect(onSubmit).toHaveBeenCalledWith(used);
});

test('what she types replaces a value that the field came with', () => {
  const setSelection = jest.fn();
  Object.assign(TextInput.prototype, { setSelection });
  render(<Input label="importe" value="350.5" selectTextOnFocus />);
  fireEvent(screen.getByLabelText('Ingresar importe'), 'focus');
  // Android selects it by itself, also where the field takes the focus as it appears.
  expect(setSelection.mock.calls).toEqual(Platform.OS === 'ios' ? [[0, 5]] : []);
});

test.each([
  ['on a page', Fragment, [{ y: 600 + 30 - 100 - 64 }]],
  ['in a sheet, and the page below stays', Overlay, undefined],
])('a form goes to the birth date that is missing: %s', async (_place, Place, scroll) => {
  const page = createRef<ScrollView>();
  render(
    <CustomScrollView ref={page}>
      <Place>
        <Form onSubmit={() => {}}>
          <BirthDateInput name="dob" validationRules={{ required: 'Falta' }} />
        </Form>
      </Place>
    </CustomScrollView>,
  );
  if (!page.current) throw new Error('The page was not drawn');
  // Nothing is laid out here, so the places are told.
  const day = screen.getByTestId('datePickerDayTestID').parent?.instance;
  day.getBoundingClientRect = () => ({ top: 30, bottom: 80 });
  const frame = {
    contains: (element: unknown) => element === day,
    scrollTop: 600,
    getBoundingClientRect: () => ({ top: 100, bottom: 800 }),
  };
  Object.assign(page.current, { getNativeScrollRef: () => frame });
  const scrollTo = jest.spyOn(page.current, 'scrollTo').mockClear();
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockClear();
  await press('Continuar');
  await see('Falta');
  expect(scrollTo.mock.lastCall).toEqual(scroll);
  expect(dismiss).toHaveBeenCalled();
});
