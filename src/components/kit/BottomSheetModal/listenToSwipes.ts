import { isSwipe, MOTION } from './sheetTypes';

/** One movement says little about a finger's speed. */
const SAMPLE_MS = 40;

/** The panel follows a finger that pulls it down, unless what lies under the finger can scroll up. */
export const listenToSwipes = (panel: HTMLElement, onSwipe: () => void) => {
  let start = { x: 0, y: 0 };
  let sample = { y: 0, time: 0 };
  let distance = 0;
  let speed = 0;
  let isPulling: boolean | undefined;

  const begin = ({ touches: [finger], timeStamp }: TouchEvent) => {
    if (!finger) return;
    start = { x: finger.clientX, y: finger.clientY };
    sample = { y: finger.clientY, time: timeStamp };
    speed = 0;
    isPulling = undefined;
  };

  const follow = (event: TouchEvent) => {
    const [finger, second] = event.touches;
    if (!finger || second) return;
    distance = Math.max(0, finger.clientY - start.y);
    isPulling ??= distance > Math.abs(finger.clientX - start.x) && !canScrollUp(event, panel);
    if (!isPulling) return;
    if (event.cancelable) event.preventDefault();
    const time = event.timeStamp - sample.time;
    if (time > SAMPLE_MS) {
      speed = (finger.clientY - sample.y) / time;
      sample = { y: finger.clientY, time: event.timeStamp };
    }
    panel.style.transform = `translateY(${distance}px)`;
  };

  const end = () => {
    if (!isPulling) return;
    isPulling = false;
    const { transform } = panel.style;
    panel.style.transform = '';
    // Back to its place, unless the swipe closes the sheet from where it is.
    panel.animate([{ transform }, { transform: 'none' }], {
      duration: MOTION.leaving,
      easing: 'ease-out',
    });
    if (isSwipe(distance, speed, panel.clientHeight)) onSwipe();
  };

  panel.addEventListener('touchstart', begin, { passive: true });
  // The browser scrolls unless it is told in time.
  panel.addEventListener('touchmove', follow, { passive: false });
  panel.addEventListener('touchend', end);
  panel.addEventListener('touchcancel', end);
  return () => {
    panel.removeEventListener('touchstart', begin);
    panel.removeEventListener('touchmove', follow);
    panel.removeEventListener('touchend', end);
    panel.removeEventListener('touchcancel', end);
  };
};

const canScrollUp = ({ target }: TouchEvent, panel: HTMLElement) => {
  let element = target instanceof Element ? target : null;
  while (element && element !== panel) {
    if (element.scrollTop > 0) return true;
    element = element.parentElement;
  }
  return false;
};
