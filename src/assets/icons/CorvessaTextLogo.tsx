import { Colors } from '@/theme/colors';
import { areaIcon, type IconProps } from './drawing';

const WIDTH = 149;
const HEIGHT = 20;

const Wordmark = areaIcon(
  'M14.4 0H8.8A8.8 8.8 0 0 0 0 8.8v2.4A8.8 8.8 0 0 0 8.8 20h5.6v-4H8.8A4.8 4.8 0 0 1 4 11.2V8.8A4.8 4.8 0 0 1 8.8 4h5.6zm8.2 7.2A3.2 3.2 0 0 1 25.8 4h0A3.2 3.2 0 0 1 29 7.2v5.6a3.2 3.2 0 0 1-3.2 3.2h0a3.2 3.2 0 0 1-3.2-3.2zm-4 0A7.2 7.2 0 0 1 25.8 0h0A7.2 7.2 0 0 1 33 7.2v5.6a7.2 7.2 0 0 1-7.2 7.2h0a7.2 7.2 0 0 1-7.2-7.2zM41.2 20V4H45a2.6 2.6 0 0 1 2.6 2.6h0A2.6 2.6 0 0 1 45 9.2h-3.8v4H45a6.6 6.6 0 0 0 6.6-6.6h0A6.6 6.6 0 0 0 45 0h-5.79a2 2 0 0 0-2.01 2.01V20zm2.05-6.8h4.48L52 20h-4.48zM55.8 0h4.32l3.74 13.3L67.61 0h4.32l-5.69 20h-4.75zm34.73 0H78.14a2 2 0 0 0-2.01 2.01v15.98A2 2 0 0 0 78.14 20h12.39v-4h-10.4V4h10.4zm-10.4 8h8.8v4h-8.8zm28.2-8h-7.6a6 6 0 0 0-6 6h0a6 6 0 0 0 6 6h2.4a2 2 0 0 1 2 2h0a2 2 0 0 1-2 2h-7.6v4h7.6a6 6 0 0 0 6-6h0a6 6 0 0 0-6-6h-2.4a2 2 0 0 1-2-2h0a2 2 0 0 1 2-2h7.6zm18.6 0h-7.6a6 6 0 0 0-6 6h0a6 6 0 0 0 6 6h2.4a2 2 0 0 1 2 2h0a2 2 0 0 1-2 2h-7.6v4h7.6a6 6 0 0 0 6-6h0a6 6 0 0 0-6-6h-2.4a2 2 0 0 1-2-2h0a2 2 0 0 1 2-2h7.6zm5 20 5.69-20h4.75l5.69 20h-4.32l-1.03-3.6h-5.44l-1.02 3.6zm8.06-13.3-1.58 5.7h3.16z',
  {
    box: [WIDTH, HEIGHT],
    color: Colors.BRAND_BLUE_500,
  },
);

/** As high as its width asks, unless the caller says otherwise. */
export const CorvessaTextLogo = ({ width = WIDTH, height, color }: IconProps) => (
  <Wordmark width={width} height={height ?? (width * HEIGHT) / WIDTH} color={color} />
);
