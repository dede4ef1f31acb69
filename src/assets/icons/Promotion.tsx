import { Colors } from '@/theme/colors';
import type { IconProps } from './drawing';
import { Path, Svg } from './svg';

/** A seal with a percent sign. */
export const Promotion = ({ width = 56, height = 56 }: IconProps) => (
  <Svg width={width} height={height} viewBox="0 0 56 56" fill="none">
    <Path
      d="M27.31 2.64a1 1 0 0 1 1.38 0l4.48 4.22a1 1 0 0 0 .92.25l5.99-1.41a1 1 0 0 1 1.19.68l1.78 5.9a1 1 0 0 0 .67.67l5.9 1.78a1 1 0 0 1 .68 1.19l-1.41 5.99a1 1 0 0 0 .25.92l4.22 4.48a1 1 0 0 1 0 1.38l-4.22 4.48a1 1 0 0 0-.25.92l1.41 5.99a1 1 0 0 1-.68 1.19l-5.9 1.78a1 1 0 0 0-.67.67l-1.78 5.9a1 1 0 0 1-1.19.68l-5.99-1.41a1 1 0 0 0-.92.25l-4.48 4.22a1 1 0 0 1-1.38 0l-4.48-4.22a1 1 0 0 0-.92-.25l-5.99 1.41a1 1 0 0 1-1.19-.68l-1.78-5.9a1 1 0 0 0-.67-.67l-5.9-1.78a1 1 0 0 1-.68-1.19l1.41-5.99a1 1 0 0 0-.25-.92l-4.22-4.48a1 1 0 0 1 0-1.38l4.22-4.48a1 1 0 0 0 .25-.92L5.7 15.92a1 1 0 0 1 .68-1.19l5.9-1.78a1 1 0 0 0 .67-.67l1.78-5.9a1 1 0 0 1 1.19-.68l5.99 1.41a1 1 0 0 0 .92-.25z"
      fill={Colors.BRAND_PINK_500}
    />
    <Path
      d="M17 21.5a4 4 0 1 0 8 0 4 4 0 1 0-8 0zm14 13a4 4 0 1 0 8 0 4 4 0 1 0-8 0zm5.5-16-17 19"
      stroke={Colors.WHITE}
      strokeWidth={3.5}
      strokeLinecap="round"
    />
  </Svg>
);
