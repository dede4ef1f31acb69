import { lineIcon } from '@/assets/icons/drawing';
import { Colors } from '@/theme/colors';

const Bulb = lineIcon(
  'M9 17.5h6M10 20.5h4M8.7 15.2a5.5 5.5 0 1 1 6.6 0c-.5.4-.8 1-.8 1.6v.7h-5v-.7c0-.6-.3-1.2-.8-1.6zM12 2v1.5M4.6 4.6l1 1M2 11.5h1.5M20.5 11.5H22M18.4 5.6l1-1',
);

interface TipIconProps {
  width?: number;
  height?: number;
  color?: string;
}

export const TipIcon = ({
  width = 20,
  height = 20,
  color = Colors.TEXT_BLACK_500,
}: TipIconProps) => <Bulb width={width} height={height} color={color} />;
