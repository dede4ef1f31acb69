// What a phone would write in red is a fault, even where the screen looks right.
const errors = jest.spyOn(console, 'error').mockImplementation();
jest.spyOn(console, 'warn').mockImplementation();

afterEach(() => {
  const written = errors.mock.calls.map((call) => call.map(String).join(' ').slice(0, 1000));
  errors.mockClear();
  // Only tests know of `act`: a timer fired, or an answer came, between two of their steps.
  const faults = written.filter((text) => !text.includes('not wrapped in act('));
  expect(faults).toEqual([]);
});
