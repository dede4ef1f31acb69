import { type ComponentType, type ReactNode, useEffect, useState } from 'react';

/**
 * For what lies over the screens and few people ever see: its code comes when it is drawn first, and
 * the app goes on where it can't come.
 */
export const lazyPiece =
  <Props extends object>(
    load: () => Promise<ComponentType<Props>>,
  ): ((props: Props) => ReactNode) =>
  (props) => {
    const [Piece, setPiece] = useState<ComponentType<Props>>();
    useEffect(() => {
      load().then(
        (component) => setPiece(() => component),
        () => {},
      );
    }, []);
    return Piece && <Piece {...props} />;
  };
