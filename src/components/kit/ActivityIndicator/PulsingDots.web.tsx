import { View, type ViewStyle } from 'react-native';
import { browserStyle } from '@/theme/browserStyle';
import { PULSE } from './pulse';

/** The browser animates by itself, smoothly even while the app is starting. */
export const PulsingDots = ({ style }: { style: ViewStyle }) =>
  PULSE.peaks.map((peak) => (
    <View
      key={peak}
      style={[style, pulse, { animationDelay: `${(peak - PULSE.reach) * PULSE.duration}ms` }]}
    />
  ));

const resting = { opacity: PULSE.dim, transform: [{ scale: PULSE.small }] };
const percent = (share: number) => `${share * 100}%`;

// Where nothing may move, the dots are simply there.
const pulse = browserStyle({
  animationFillMode: 'backwards',
  animationDuration: `${PULSE.duration}ms`,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
  animationKeyframes: {
    '0%': resting,
    [percent(PULSE.reach)]: { opacity: 1, transform: [{ scale: 1 }] },
    [percent(2 * PULSE.reach)]: resting,
    '100%': resting,
  },
});
