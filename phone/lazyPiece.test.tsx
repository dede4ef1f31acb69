import { useLayoutEffect } from 'react';
import { Text } from 'react-native';
import { create } from 'react-test-renderer';
import { lazyPiece } from '@/utils/lazyPiece';
import { until } from '@/utils/untilForTests';

const Greeting = () => <Text>Aquí estoy</Text>;
let arrive = () => {};
const Piece = lazyPiece(
  () =>
    new Promise<typeof Greeting>((resolve) => {
      arrive = () => resolve(Greeting);
    }),
);
const Page = () => {
  useLayoutEffect(() => arrive(), []);
  return <Piece />;
};

test('a piece whose code arrives right after it was first drawn is shown', async () => {
  // As on a phone, effects run a moment after the drawing.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  void Piece.bring();
  const page = create(<Page />);
  await until(() => JSON.stringify(page.toJSON()).includes('Aquí estoy'));
});
