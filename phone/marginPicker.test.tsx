import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { MarginPicker } from '@/components/MarginPicker/MarginPicker';
import { createMarginType, marginBands } from '@/domain/margins';

const Editor = () => {
  const [margin, setMargin] = useState(createMarginType(50));
  return (
    <>
      <MarginPicker
        marginsRange={marginBands.earnings_margin_4.margins}
        selectedRange={margin}
        minimum={1}
        maximum={80}
        onPressMargin={setMargin}
      />
      <Text>Ganas {margin.value}%</Text>
    </>
  );
};

test('a typed margin counts at once, and one out of bounds is marked', () => {
  render(<Editor />);
  const field = screen.getByLabelText('Otro porcentaje, de 1 a 80');
  fireEvent.changeText(field, '55');
  screen.getByText('Ganas 55%');
  expect(screen.queryByRole('alert')).toBeNull();

  fireEvent.changeText(field, '95');
  screen.getByText('Elige un margen de 1% a 80%');
  expect(field.props['aria-invalid']).toBe(true);

  fireEvent.press(screen.getByText('+30%'));
  screen.getByText('Ganas 30%');
  expect(field.props.value).toBe('30');
});
