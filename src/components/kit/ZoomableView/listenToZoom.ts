import { DOUBLE_TAP_SCALE, keepInFrame, WHOLE, type ZoomPlace, zoomTo } from './zoomPlace';

const DOUBLE_TAP_MS = 350;
const DOUBLE_TAP_DISTANCE = 30;

interface Finger {
  clientX: number;
  clientY: number;
}

/** The content follows fingers, the mouse and its wheel. */
export const listenToZoom = (
  frame: HTMLElement,
  content: HTMLElement,
  onZoom: (isZoomed: boolean) => void,
) => {
  let place = WHOLE;
  let start = { ...WHOLE, distance: 1, middle: { x: 0, y: 0 } };
  let lastTap = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY };
  let isMoving = false;

  const show = (next: ZoomPlace, isAnimated = false) => {
    const wasZoomed = place.scale > 1;
    place = keepInFrame(next, frame.clientWidth, frame.clientHeight);
    const { x, y, scale } = place;
    content.style.transition = isAnimated ? 'transform 200ms ease-out' : '';
    content.style.transform = scale > 1 ? `translate(${x}px, ${y}px) scale(${scale})` : '';
    // While it is whole, one finger scrolls the page; two never zoom all of it.
    frame.style.touchAction = scale > 1 ? 'none' : 'pan-x pan-y';
    frame.style.cursor = scale > 1 ? 'grab' : '';
    if (scale > 1 !== wasZoomed) onZoom(scale > 1);
  };

  /** From the centre of the frame. */
  const pointOf = ({ clientX, clientY }: Finger) => {
    const { left, top, width, height } = frame.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  };

  const between = (fingers: Finger[]) => {
    const [first = { clientX: 0, clientY: 0 }, second = first] = fingers;
    return {
      distance: Math.hypot(first.clientX - second.clientX, first.clientY - second.clientY) || 1,
      middle: pointOf({
        clientX: (first.clientX + second.clientX) / 2,
        clientY: (first.clientY + second.clientY) / 2,
      }),
    };
  };

  const begin = (fingers: Finger[]) => {
    start = { ...place, ...between(fingers) };
  };

  const follow = (fingers: Finger[]) => {
    const { distance, middle } = between(fingers);
    show(zoomTo(start, (start.scale * distance) / start.distance, start.middle, middle));
  };

  const beginTouch = ({ touches }: TouchEvent) => {
    isMoving = false;
    begin([...touches]);
  };
  const followTouch = (event: TouchEvent) => {
    isMoving = true;
    if (event.touches.length < 2 && place.scale === 1) return;
    if (event.cancelable) event.preventDefault();
    follow([...event.touches]);
  };

  const tap = (event: MouseEvent) => {
    const point = pointOf(event);
    const isSecond =
      !isMoving &&
      event.timeStamp - lastTap.time < DOUBLE_TAP_MS &&
      Math.hypot(point.x - lastTap.x, point.y - lastTap.y) < DOUBLE_TAP_DISTANCE;
    lastTap = { ...point, time: isSecond ? Number.NEGATIVE_INFINITY : event.timeStamp };
    isMoving = false;
    if (isSecond) show(place.scale > 1 ? WHOLE : zoomTo(place, DOUBLE_TAP_SCALE, point), true);
  };

  // A wheel scrolls the page, and zooms with the key that browsers have for it; so do trackpads.
  const turn = (event: WheelEvent) => {
    if (!event.ctrlKey && !event.metaKey && place.scale === 1) return;
    event.preventDefault();
    const { deltaX, deltaY } = event;
    if (event.ctrlKey || event.metaKey) {
      show(zoomTo(place, place.scale * Math.exp(-deltaY / 200), pointOf(event)));
    } else {
      show({ ...place, x: place.x - deltaX, y: place.y - deltaY });
    }
  };

  const press = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse' || place.scale === 1) return;
    begin([event]);
    frame.setPointerCapture(event.pointerId);
  };
  const drag = (event: PointerEvent) => {
    if (!frame.hasPointerCapture(event.pointerId) || event.pointerType !== 'mouse') return;
    isMoving ||= event.movementX !== 0 || event.movementY !== 0;
    follow([event]);
  };

  const listeners = new AbortController();
  const { signal } = listeners;
  frame.addEventListener('touchstart', beginTouch, { signal, passive: true });
  // The browser scrolls unless it is told in time.
  frame.addEventListener('touchmove', followTouch, { signal, passive: false });
  frame.addEventListener('touchend', ({ touches }) => begin([...touches]), { signal });
  frame.addEventListener('click', tap, { signal });
  frame.addEventListener('wheel', turn, { signal, passive: false });
  frame.addEventListener('pointerdown', press, { signal });
  frame.addEventListener('pointermove', drag, { signal });
  show(WHOLE);
  const stop = () => {
    listeners.abort();
    show(WHOLE);
  };
  return { reset: () => show(WHOLE, true), stop };
};
