import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { oweCode } from './lostCode';

interface LazyPiece<Props> {
  (props: Props): ReactNode;
  /** Ends when it can be drawn at once, or can't be had. */
  bring: () => Promise<void>;
}

/**
 * For what isn't on the screen at first: its code comes when it is drawn for the first time. The app
 * goes on where it can't come. Until then, `placeholder` keeps its place. `bring` loads it ahead.
 */
export const lazyPiece = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  placeholder: ReactNode = null,
): LazyPiece<Props> => {
  let loaded: ComponentType<Props> | undefined;
  const bring = async () => {
    loaded ??= await load().catch(() => void oweCode());
  };
  const draw = (props: Props) => {
    const [Piece, setPiece] = useState(() => loaded);
    // It may have come since this was drawn.
    useEffect(() => void bring().then(() => setPiece(() => loaded)), []);
    return Piece ? <Piece {...props} /> : placeholder;
  };
  return Object.assign(draw, { bring });
};
