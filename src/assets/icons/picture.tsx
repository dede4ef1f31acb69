import type { ReactNode } from 'react';
import { Svg } from './svg';

interface PictureProps {
  width: number;
  height?: number;
}

/** A drawing on a field of this size, which keeps its shape in the place it is given. */
export const picture =
  (fieldWidth: number, fieldHeight: number, content: ReactNode) =>
  ({ width, height = (width * fieldHeight) / fieldWidth }: PictureProps) => (
    <Svg width={width} height={height} viewBox={`0 0 ${fieldWidth} ${fieldHeight}`}>
      {content}
    </Svg>
  );
