import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { formatDateWithOptions } from '@/utils/dates';

interface RelativeDateProps {
  /** Days since what came before, or when it was. */
  date: number | Date | string;
  isFirst: boolean;
}

/** After a payment's title: its date, or how long it has been awaited. */
export const RelativeDate = ({ date, isFirst }: RelativeDateProps) => (
  <Text category="b12" style={{ color: Colors.GRAY_800 }}>
    {' | '}
    {typeof date === 'number'
      ? `${date} ${date === 1 ? 'día' : 'días'} desde ${isFirst ? 'la creación del pedido' : 'el último pago'}`
      : formatDateWithOptions(date)}
  </Text>
);
