/** Fingers scroll by themselves. A mouse has to be followed, for as long as its button is down. */
export const dragWithMouse = (rail: HTMLElement, from: number) => {
  const start = rail.scrollLeft;
  let isDragged = false;

  const follow = (event: PointerEvent) => {
    if (event.buttons === 0) return end();
    isDragged ||= Math.abs(event.clientX - from) > 5;
    if (!isDragged) return;
    // Snapping would hold it back.
    rail.style.scrollSnapType = 'none';
    rail.scrollLeft = start + from - event.clientX;
  };

  const end = () => {
    removeEventListener('pointermove', follow);
    removeEventListener('pointerup', end);
    if (!isDragged) return;
    // The press that ends a drag opens nothing.
    const swallow = (event: Event) => {
      event.stopPropagation();
      event.preventDefault();
    };
    rail.addEventListener('click', swallow, { capture: true, once: true });
    setTimeout(() => rail.removeEventListener('click', swallow, { capture: true }));
    snap(rail, rail.scrollLeft - start);
  };

  addEventListener('pointermove', follow);
  addEventListener('pointerup', end);
};

/** Goes on to the next slide in the direction of the drag. */
const snap = (rail: HTMLElement, distance: number) => {
  const width = rail.firstElementChild?.clientWidth ?? rail.clientWidth;
  const place = rail.scrollLeft / width;
  const left = (distance > 0 ? Math.ceil(place - 0.1) : Math.floor(place + 0.1)) * width;
  rail.scrollTo({ left, behavior: 'smooth' });
  setTimeout(() => {
    rail.style.scrollSnapType = 'x mandatory';
  }, 400);
};
