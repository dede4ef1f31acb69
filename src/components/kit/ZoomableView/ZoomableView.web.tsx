import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { listenToZoom } from './listenToZoom';
import type { ZoomableViewProps } from './zoomTypes';

/** Two fingers, a double click or Ctrl and the wheel enlarge what is in it; then it can be moved. */
export const ZoomableView = ({ width, height, onZoom, ref, children }: ZoomableViewProps) => {
  const frame = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const zoom = useRef<ReturnType<typeof listenToZoom>>(undefined);
  const tell = useEffectEvent((isZoomed: boolean) => onZoom?.(isZoomed));

  useEffect(() => {
    if (!frame.current || !content.current) return;
    zoom.current = listenToZoom(frame.current, content.current, (isZoomed) => tell(isZoomed));
    return zoom.current.stop;
  }, []);

  useImperativeHandle(ref, () => ({ reset: () => zoom.current?.reset() }));

  return (
    <div ref={frame} style={{ ...frameStyle, width, height }}>
      <div ref={content} style={filling}>
        {children}
      </div>
    </div>
  );
};

const frameStyle: CSSProperties = { position: 'relative', overflow: 'hidden', flex: 'none' };
const filling: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
};
