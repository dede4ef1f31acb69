import { areaIcon, type IconProps } from './drawing';

const MapPin = areaIcon(
  'M12 23S3 16 3 9.7a9 9 0 0 1 18 0C21 16 12 23 12 23zm0-2.6c2.2-1.9 7-6.5 7-10.7a7 7 0 0 0-14 0c0 4.2 4.8 8.8 7 10.7zM8.1 9.7a3.9 3.9 0 1 0 7.8 0 3.9 3.9 0 1 0-7.8 0zm1.9 0a2 2 0 1 0 4 0 2 2 0 1 0-4 0z',
  { unscaled: true, color: 'none' },
);

/** Always of one size, which its lines of text are set for. */
export const PinV2 = ({ color }: IconProps) => <MapPin color={color} />;
