import type { StyleProp, ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { useHasPendingOrders } from './useHasPendingOrders';

interface BoughtForClientsProps {
  /** She has ordered it, and pays later. */
  isDue?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Her clients' orders don't know what she buys for them: they would have her buy it again. */
export const BoughtForClients = (props: BoughtForClientsProps) =>
  useSelector(selectUserIsSocia) && <MarkAsBought {...props} />;

const MarkAsBought = ({ isDue = false, style }: BoughtForClientsProps) =>
  useHasPendingOrders() && (
    <AlertContainer
      type="info"
      message={`${isDue ? 'Cuando pagues, marca' : 'Marca'} lo que es para tus clientes como comprado en sus órdenes.`}
      style={style}
    />
  );
