import { type ComponentType, type ReactNode, useEffect, useState } from 'react';

/**
 * For what isn't on the screen at first: its code comes when it is drawn for the first time. The app
 * goes on where it can't come. Until then, `placeholder` keeps its place.
 */
export const lazyPiece = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  placeholder: ReactNode = null,
): ((props: Props) => ReactNode) => {
  let loaded: ComponentType<Props> | undefined;
  return (props) => {
    const [Piece, setPiece] = useState(() => loaded);
    useEffect(() => {
      if (loaded) return;
      load().then(
        (component) => {
          loaded = component;
          setPiece(() => component);
        },
        () => {},
      );
    }, []);
    return Piece ? <Piece {...props} /> : placeholder;
  };
};
