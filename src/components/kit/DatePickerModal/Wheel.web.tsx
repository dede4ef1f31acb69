import {
  type CSSProperties,
  type KeyboardEvent,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { addStyles } from '@/platform/browserStyles';
import { Colors } from '@/theme/colors';

interface WheelProps {
  label: string;
  options: { value: number; label: string }[];
  value: number;
  onChange: (value: number) => void;
}

const ROW = 44;
const VISIBLE_ROWS = 5;
const REST_MS = 120;
const STEPS: Partial<Record<string, number>> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -10,
  PageDown: 10,
  Home: Number.NEGATIVE_INFINITY,
  End: Number.POSITIVE_INFINITY,
};

/** A column of values that turns under a finger, a mouse wheel or the arrow keys. */
export const Wheel = ({ label, options, value, onChange }: WheelProps) => {
  const wheel = useRef<HTMLDivElement>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const typed = useRef({ text: '', at: 0 });
  const [isTurning, setTurning] = useState(false);
  const index = options.findIndex((option) => option.value === value);

  // A wheel at rest shows the value, also when its options have changed. Before the browser can tell of
  // a scroll: a shorter list alone would turn it.
  useLayoutEffect(() => {
    if (!isTurning) wheel.current?.scrollTo({ top: index * ROW });
  }, [index, isTurning]);
  useEffect(() => () => clearTimeout(rest.current), []);

  const goTo = (next: number) => {
    const option = options[Math.min(options.length - 1, Math.max(0, next))];
    if (option && option.value !== value) onChange(option.value);
  };

  // What lies in the middle counts at once.
  const turn = () => {
    setTurning(true);
    clearTimeout(rest.current);
    rest.current = setTimeout(() => setTurning(false), REST_MS);
    goTo(Math.round((wheel.current?.scrollTop ?? 0) / ROW));
  };

  const press = (event: KeyboardEvent) => {
    const step = STEPS[event.key];
    if (step) goTo(index + step);
    else if (/^[\p{L}\d]$/u.test(event.key)) find(event.key, event.timeStamp);
    else return;
    event.preventDefault();
  };

  // "1990" goes to that year, "ju" to June.
  const find = (key: string, at: number) => {
    const isFresh = at - typed.current.at > 1000;
    const text = (isFresh ? '' : typed.current.text) + key.toLowerCase();
    typed.current = { text, at };
    const found = options.findIndex((option) => option.label.toLowerCase().startsWith(text));
    if (found >= 0) goTo(found);
  };

  return (
    <div
      ref={wheel}
      className="date-wheel"
      style={frame}
      role="spinbutton"
      tabIndex={0}
      aria-label={label}
      aria-valuenow={value}
      aria-valuetext={options[index]?.label}
      onScroll={turn}
      onKeyDown={press}
    >
      {options.map((option, row) => (
        <div key={option.value} style={place} onClick={() => goTo(row)} aria-hidden>
          <Text category={row === index ? 'b4' : 'b3'} style={row === index ? null : styles.other}>
            {option.label}
          </Text>
        </div>
      ))}
    </div>
  );
};

const frame: CSSProperties = { height: ROW * VISIBLE_ROWS };
const place: CSSProperties = { height: ROW };

const styles = StyleSheet.create({ other: { color: Colors.GRAY_700 } });

addStyles(`
.date-wheel {
  flex: 1; box-sizing: border-box; padding: ${ROW * 2}px 0; overflow-y: scroll; scrollbar-width: none;
  scroll-snap-type: y mandatory; overscroll-behavior: contain; touch-action: pan-y;
  background:
    linear-gradient(${Colors.GRAY_200} 0 0) center / calc(100% - 4px) ${ROW - 4}px no-repeat,
    linear-gradient(var(--ring, ${Colors.GRAY_200}) 0 0) center / 100% ${ROW}px no-repeat;
  mask-image: linear-gradient(transparent, #000 35%, #000 65%, transparent);
}
/* The keyboard's ring goes around the chosen row: at the wheel's edge it would turn along and fade. */
.date-wheel:focus-visible { --ring: ${Colors.BRAND_BLUE_500}; }
.date-wheel:focus-visible::after { content: none; }
.date-wheel > div {
  display: flex; align-items: center; justify-content: center; scroll-snap-align: center; cursor: pointer;
}
`);
