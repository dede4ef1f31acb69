import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { useClearPlace } from '@/components/TutorialsButton/useClearPlace';
import type { OrderDetails, OrderKind } from '@/domain/orderHistory';
import { getOrderStep } from '@/domain/orderProgress';
import { CASH_TAKES_TIME } from '@/domain/payment';
import { fetchOrderSchedule } from '@/state/myOrdersData/myOrdersDataOperations';
import {
  selectOrderSchedule,
  selectOrderStoreSelected,
} from '@/state/myOrdersData/myOrdersDataSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { OrderSection } from './OrderSection';
import { writeAddress } from './writeAddress';

const UNPAID =
  'Realiza tu pago para programar tu cita de Entrega en Tienda\n\n' +
  `Tu mercancía no está garantizada hasta recibir tu pago.\n${CASH_TAKES_TIME}`;
const PAID =
  'Confirmamos tu pago\n\nEstamos apartando tu mercancía, una vez apartada, podrás agendar tu cita';
const READY = 'Tienes 3 días para programar tu cita y evitar una cancelación';
const BOOKED =
  'Tu cita para entrega está cerca. No olvides recoger tu pedido para evitar una cancelación';

const READY_STEP = 2;
const BOOKED_STEP = 3;

interface OrderPickupProps {
  order: OrderDetails;
  kind: OrderKind;
  onSchedule: () => void;
}

/** When and where she collects her order, or what is missing until she can. */
export const OrderPickup = ({ order, kind, onSchedule }: OrderPickupProps) => {
  const store = useSelector(selectOrderStoreSelected);
  const position = getOrderStep(order)?.index ?? 0;
  const isBooked = position === BOOKED_STEP;
  const isReady = position === READY_STEP;
  const clearPlace = useClearPlace();
  return (
    <>
      <OrderSection
        title="Entrega en tienda"
        accessory={kind === 'apartado' && <Text category="b2">Apartado</Text>}
      >
        <View>
          {store && (
            <Text category="b2">Tienda {[store.city, store.state].filter(Boolean).join(', ')}</Text>
          )}
          <Text category="b2" style={styles.quiet}>
            {writeAddress(order.shipping_address)}
          </Text>
        </View>
      </OrderSection>
      <OrderSection title="Cita de entrega">
        {isBooked ? (
          <Appointment order={order} />
        ) : (
          <>
            <View {...clearPlace}>
              <Button
                size="large"
                testID="startScheduleProductsID"
                disabled={!isReady}
                onPress={onSchedule}
              >
                Programar Cita
              </Button>
            </View>
            <View testID={isReady ? 'readyStateInfoID' : undefined}>
              <AlertContainer
                type={isReady ? 'warning' : 'info'}
                message={isReady ? READY : position === 1 ? PAID : UNPAID}
              />
            </View>
          </>
        )}
      </OrderSection>
    </>
  );
};

const Appointment = ({ order }: { order: OrderDetails }) => {
  const schedule = useSelector(selectOrderSchedule);
  return (
    <View testID="scheduledOrderID" style={styles.appointment}>
      <View style={styles.card}>
        {schedule ? (
          <>
            <Text category="b1">{schedule.scheduled_formatted_date}</Text>
            {/* Phones only copy texts that stand for themselves. */}
            <Text category="b2" selectable>
              Código de entrega: <Text category="b4">{schedule.collect_code}</Text>
            </Text>
          </>
        ) : (
          <UnreadAppointment order={order} />
        )}
      </View>
      <AlertContainer type="warning" message={BOOKED} />
    </View>
  );
};

/** It is booked, but the day and the code didn't arrive. */
const UnreadAppointment = ({ order }: { order: OrderDetails }) => {
  const dispatch = useDispatch<AppDispatch>();
  const [isAsking, setAsking] = useState(false);
  const ask = async () => {
    setAsking(true);
    await dispatch(fetchOrderSchedule(order));
    setAsking(false);
  };
  return (
    <>
      <Text category="b2">
        Tu cita está programada, pero no pudimos consultar el día y el código.
      </Text>
      <Button appearance="outline" isLoading={isAsking} onPress={() => void ask()}>
        Consultar mi cita
      </Button>
    </>
  );
};

const styles = StyleSheet.create({
  appointment: { gap: 12 },
  card: { ...panel, gap: 8 },
  quiet: { color: Colors.GRAY_800 },
});
