import type { ReactNode, Ref } from 'react';

export interface ZoomHandle {
  /** Back to the whole picture. */
  reset: () => void;
}

export interface ZoomableViewProps {
  width: number;
  height: number;
  /** Told when it begins to be zoomed and when it is whole again, or gone: a list around it stands still meanwhile. */
  onZoom?: (isZoomed: boolean) => void;
  ref?: Ref<ZoomHandle>;
  /** What fills the frame, for instance a `Picture` with `isZoomable`. */
  children: ReactNode;
}
