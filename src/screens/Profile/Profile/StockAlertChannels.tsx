import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ChevronRight } from '@/assets/icons/ChevronRight';
import { Text } from '@/components/kit/Text/Text';
import { ToggleComponent } from '@/components/kit/ToggleComponent/ToggleComponent';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import type { NotificationMethod } from '@/services/stockAlertService';
import {
  fetchStockAlertsPreferences,
  toggleStockAlertsPreferences,
} from '@/state/product/stockAlertOperations';
import type { AppDispatch, RootState } from '@/state/store';
import { Colors } from '@/theme/colors';

const selectMethods = ({ product }: RootState) =>
  product.stockAlertsPreferences?.notificationMethods;

const titles: Record<NotificationMethod, string> = {
  whatsapp: 'Notificarme por whatsapp',
  email: 'Notificarme por correo electrónico',
};

/** By which of the two ways she hears that a size is back. It is always one. */
export const StockAlertChannels = () => {
  const dispatch = useDispatch<AppDispatch>();
  const methods = useSelector(selectMethods);
  const [isOpen, setOpen] = useState(false);
  /** What she has just chosen, until the server has said what holds. */
  const [chosen, setChosen] = useState<NotificationMethod>();
  useEffect(() => void dispatch(fetchStockAlertsPreferences()), [dispatch]);

  const isOn = (method: NotificationMethod) =>
    chosen ? chosen === method : Boolean(methods?.includes(method));

  const choose = async (method: NotificationMethod) => {
    setChosen(method);
    await dispatch(toggleStockAlertsPreferences(method));
    setChosen((current) => (current === method ? undefined : current));
  };

  const channel = (method: NotificationMethod, other: NotificationMethod) => (
    <ToggleComponent
      title={titles[method]}
      titleStyle={styles.channel}
      checked={isOn(method)}
      onChange={(isWanted) => void choose(isWanted ? method : other)}
    />
  );
  return (
    <View>
      <Touchable
        role="button"
        aria-expanded={isOpen}
        style={styles.row}
        onPress={() => setOpen(!isOpen)}
      >
        <Text category="b11" style={styles.title}>
          Notificaciones negados
        </Text>
        <View style={isOpen && styles.up}>
          <ChevronRight width={16} height={16} color={Colors.GRAY_700} />
        </View>
      </Touchable>
      {isOpen && (
        <>
          {channel('whatsapp', 'email')}
          {channel('email', 'whatsapp')}
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52 },
  title: { flex: 1 },
  up: { transform: [{ rotate: '-90deg' }] },
  channel: { fontWeight: '400' },
});
