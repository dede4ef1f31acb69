import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { QuantitySelector } from '@/components/kit/QuantitySelector/QuantitySelector';
import { Text } from '@/components/kit/Text/Text';
import { showToastError } from '@/utils/toast';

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
  render(draw(1));
  expect(said()).toEqual([]);
  screen.rerender(draw(2));
  screen.rerender(draw(2, 'Inténtalo'));
  screen.rerender(draw(2, 'Inténtalo'));
  act(() => showToastError('Tu bolsa está llena'));
  expect(said()).toEqual(['02', 'Inténtalo otra vez', 'Tu bolsa está llena']);
});
