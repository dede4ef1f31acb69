import { type CSSProperties, type PointerEvent, useEffect, useRef } from 'react';
import { isMotionReduced } from '@/platform/calmMotion';
import { useLater } from '@/utils/useLater';
import { AUTO_PLAY_MS, type CarouselViewProps, getPlaces, getRestingPlace } from './carouselTypes';

/** Slides side by side. The browser scrolls them by itself, smoothly even while the app is busy. */
export const CarouselView = <Item,>({
  data,
  renderItem,
  width,
  height,
  loop = false,
  autoPlay = false,
  inset = 0,
  onSnapToItem,
  accessibilityLabel,
  testID,
}: CarouselViewProps<Item>) => {
  const rail = useRef<HTMLDivElement>(null);
  const shown = useRef(0);
  const isPressed = useRef(false);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const count = data.length;
  const places = getPlaces(count, loop);
  const isLooping = places.length > count;
  const isLater = useLater(100);
  const drawn = isLater ? places : places.slice(0, Math.ceil(window.innerWidth / width));

  const settle = () => {
    const { current } = rail;
    // Nothing moves away under a finger, or its press would be lost; nor from where the keyboard is.
    if (!current || !isLooping || isPressed.current) return;
    if (current.querySelector(':focus-visible')) return;
    const place = current.scrollLeft / width;
    // Between two slides it is still on its way.
    if (Math.abs(place - Math.round(place)) * width > 1) return;
    const resting = getRestingPlace(Math.round(place), count);
    if (resting !== Math.round(place)) current.scrollLeft = resting * width;
  };

  const follow = () => {
    const index = Math.round((rail.current?.scrollLeft ?? 0) / width) % count;
    if (index !== shown.current) onSnapToItem?.(index);
    shown.current = index;
    settleSoon();
  };

  const settleSoon = () => {
    clearTimeout(settling.current);
    settling.current = setTimeout(settle, 100);
  };

  const press = (event: PointerEvent<HTMLDivElement>) => {
    isPressed.current = true;
    if (event.pointerType !== 'mouse') return;
    const { currentTarget, clientX } = event;
    void import('./dragWithMouse').then(({ dragWithMouse }) =>
      dragWithMouse(currentTarget, clientX),
    );
  };

  const release = () => {
    isPressed.current = false;
    settleSoon();
  };

  useEffect(() => {
    if (!autoPlay || count < 2) return;
    const timer = setInterval(() => {
      const { current } = rail;
      if (!current || document.hidden || current.matches(':hover, :focus-within')) return;
      if (isMotionReduced()) return;
      const isAtEnd = current.scrollLeft + current.clientWidth >= current.scrollWidth - 1;
      current.scrollTo({ left: isAtEnd ? 0 : current.scrollLeft + width, behavior: 'smooth' });
    }, AUTO_PLAY_MS);
    return () => clearInterval(timer);
  }, [autoPlay, count, width]);

  useEffect(() => () => clearTimeout(settling.current), []);

  return (
    // biome-ignore lint/a11y/useSemanticElements: a group of links is no field set
    <div
      ref={rail}
      role="group"
      aria-label={accessibilityLabel}
      data-testid={testID}
      style={{ ...scrolling, height, paddingInline: inset, scrollPaddingInline: inset }}
      onScroll={follow}
      onPointerDown={press}
      onPointerUp={release}
      onPointerCancel={release}
    >
      {drawn.map((index, place) => {
        const item = data[index];
        return (
          item !== undefined && (
            <div
              // biome-ignore lint/suspicious/noArrayIndexKey: slides never change their order
              key={place}
              ref={place >= count ? leaveToFingers : undefined}
              aria-hidden={place >= count || undefined}
              style={{ ...slide, width }}
            >
              {/* Browsers load what is near by themselves. */}
              {renderItem({ item, index, isNear: true })}
            </div>
          )
        );
      })}
    </div>
  );
};

/** A slide that is there a second time is no second stop for the keyboard. */
const leaveToFingers = (copy: HTMLElement | null) => {
  for (const control of copy?.querySelectorAll<HTMLElement>('[tabindex]') ?? []) {
    control.tabIndex = -1;
  }
};

const scrolling: CSSProperties = {
  display: 'flex',
  boxSizing: 'border-box',
  width: '100%',
  overflowX: 'auto',
  overflowY: 'hidden',
  scrollbarWidth: 'none',
  scrollSnapType: 'x mandatory',
  overscrollBehaviorX: 'contain',
};

const slide: CSSProperties = {
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  flex: 'none',
  scrollSnapAlign: 'start',
};
