import { discIcon, type IconProps } from './drawing';

const Present = discIcon(
  'M3 8h18v4.5H3zm1.8 4.5V21h14.4v-8.5M12 8v13m0-13C8.5 8 6.3 7 6.3 5.2 6.3 4 7.2 3 8.5 3c2 0 3.5 2.3 3.5 5zm0 0c3.5 0 5.7-1 5.7-2.8 0-1.2-.9-2.2-2.2-2.2-2 0-3.5 2.3-3.5 5z',
);

export const Gift = ({ size }: IconProps) => <Present width={size} height={size} />;
