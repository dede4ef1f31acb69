/** How large the content is, and how far its centre has moved from the frame's. */
export interface ZoomPlace {
  scale: number;
  x: number;
  y: number;
}

export interface Point {
  x: number;
  y: number;
}

export const WHOLE: ZoomPlace = { scale: 1, x: 0, y: 0 };
export const DOUBLE_TAP_SCALE = 2.5;
const MAX_SCALE = 5;

const within = (value: number, limit: number) => {
  'worklet';
  return Math.min(limit, Math.max(-limit, value));
};

/** The frame stays full, and the content never gets smaller than it. */
export const keepInFrame = (place: ZoomPlace, width: number, height: number): ZoomPlace => {
  'worklet';
  const scale = Math.min(MAX_SCALE, Math.max(1, place.scale));
  return {
    scale,
    x: within(place.x, ((scale - 1) * width) / 2),
    y: within(place.y, ((scale - 1) * height) / 2),
  };
};

/** What lay under `from` comes to lie under `to`, both measured from the frame's centre. */
export const zoomTo = (
  place: ZoomPlace,
  scale: number,
  from: Point,
  to: Point = from,
): ZoomPlace => {
  'worklet';
  const allowed = Math.min(MAX_SCALE, Math.max(1, scale));
  const growth = allowed / place.scale;
  return {
    scale: allowed,
    x: to.x - (from.x - place.x) * growth,
    y: to.y - (from.y - place.y) * growth,
  };
};
