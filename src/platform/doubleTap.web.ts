import { element } from './browserStyles';
import { DOUBLE_TAP_MS, DOUBLE_TAP_REACH } from './doubleTapTypes';

/** A busy page hears of a tap late, and of the next one soon after it. */
const BUSY = { longest: 1000, pause: 250 };

let last = { clientX: 0, clientY: 0, timeStamp: Number.NEGATIVE_INFINITY };

/** To be called once, when the app starts. */
export const listenToTaps = (): void => {
  // Not before it has ended: what changes under a finger was brought up by the tap before.
  const listen = ({ clientX, clientY, timeStamp }: PointerEvent) => {
    last = { clientX, clientY, timeStamp };
  };
  addEventListener('pointerup', listen, true);
};

/**
 * To be called when another screen or sheet lies under her finger. The second half of a double tap was
 * meant for what was there before, so for a moment something lies over the place that she has tapped.
 */
export const beginPlace = (): void => {
  const passed = performance.now() - last.timeStamp;
  if (passed > BUSY.longest) return;
  const shield = element('div', { ariaHidden: 'true' });
  const size = `${2 * DOUBLE_TAP_REACH}px`;
  Object.assign(shield.style, { position: 'fixed', zIndex: '9999', width: size, height: size });
  Object.assign(shield.style, { top: '0', left: '0' });
  // The focus stays where it is.
  shield.addEventListener('mousedown', (event) => event.preventDefault());
  const dialogs = document.querySelectorAll('dialog[open]:not([inert])');
  (dialogs.item(dialogs.length - 1) ?? document.body).append(shield);
  // On a desk, the app's own column is where it counts from.
  const { left, top } = shield.getBoundingClientRect();
  shield.style.left = `${last.clientX - left - DOUBLE_TAP_REACH}px`;
  shield.style.top = `${last.clientY - top - DOUBLE_TAP_REACH}px`;
  setTimeout(() => shield.remove(), Math.max(BUSY.pause, DOUBLE_TAP_MS - passed));
};

/** The shield has taken it. */
export const takeSecondHalf = undefined;
export const endTouch = undefined;
