import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { DatePickerModal } from '@/components/kit/DatePickerModal/DatePickerModal';
import { Divider } from '@/components/kit/Divider/Divider';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Text } from '@/components/kit/Text/Text';
import { StoreMap } from '@/components/StoreMap/StoreMap';
import { isIos } from '@/config/constants';
import type { ListedOrder, OrderDetails } from '@/domain/orderHistory';
import {
  getFirstDateSchedules,
  getHoursSchedulesRangeForOrder,
  getLastDateSchedules,
} from '@/domain/orderSchedule';
import type { Store } from '@/domain/store';
import { getStoreSchedules } from '@/state/checkout/checkoutStoresOperations';
import {
  selectStoreSchedules,
  selectStoreSchedulesStatus,
} from '@/state/checkoutStores/checkoutStoresSelectors';
import { selectOrderScheduleStatus } from '@/state/myOrdersData/myOrdersDataSelectors';
import { setOrderScheduleSelected } from '@/state/myOrdersData/orderScheduleOperations';
import type { AppDispatch } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { toDateText, toLocalDate } from '@/utils/dates';
import { Status } from '@/utils/status';
import { useAppReturn } from '@/utils/useAppReturn';
import { ScheduleDropdown } from './ScheduleDropdown';
import { ScheduleField } from './ScheduleField';
import { writeAddress } from './writeAddress';

interface PickupScheduleModalProps {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  data: OrderDetails;
  /** The number by which she knows the order. */
  shownNumber?: ListedOrder['orvale_id'];
  storeData?: Store | null;
  /** Nobody knows whether it is booked: the order itself has to say. */
  onUnsure: () => void;
}

/** Books the day and the hour at which she collects her order. */
export const PickupScheduleModal = (props: PickupScheduleModalProps) => (
  <BottomSheetModal
    isVisible={props.isVisible}
    handleClose={() => props.setIsVisible(false)}
    swipeDirection={null}
    showCloseButton
    fullScreen
    title={titleOf(props.data)}
    testID="scheduleProductsID"
  >
    <Booking {...props} />
  </BottomSheetModal>
);

const titleOf = ({ shipping_address }: OrderDetails) =>
  `Programar para recoger en ${shipping_address?.city ?? 'tienda'}`;

const Booking = ({
  data,
  shownNumber,
  storeData,
  setIsVisible,
  onUnsure,
}: PickupScheduleModalProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { order_id: orderId, store_id: storeId = '' } = data;
  const customerId = useSelector(selectUserCustomerId);
  const slots = useSelector(selectStoreSchedules);
  const status = useSelector(selectStoreSchedulesStatus);
  const isBooking = useSelector(selectOrderScheduleStatus) === Status.LOADING;
  const [choice, setChoice] = useState<{ day?: string; hour?: string }>({});

  const first = getFirstDateSchedules(slots);
  const last = getLastDateSchedules(slots);
  // An iPhone's wheels would stand at another day already, and not tell of it.
  const isDayGone = choice.day !== undefined && (choice.day < first || choice.day > last);
  const day = isDayGone ? first : (choice.day ?? first);
  const hours = getHoursSchedulesRangeForOrder(slots, day);
  // Her hour stays on another day that has it. Where it is gone, she says which other one suits her.
  const sameHour = choice.hour ? hours.find(({ label }) => label === choice.hour) : hours[0];
  const chosen = isDayGone ? undefined : sameHour;

  useEffect(() => void dispatch(getStoreSchedules(storeId, orderId)), [dispatch, storeId, orderId]);
  // Some have passed when she comes back later.
  useAppReturn(() => dispatch(getStoreSchedules(storeId, orderId)));
  // Another phone may have booked meanwhile: a second time would take the place of that one.
  const isReady = data.status.toUpperCase() === 'READY';
  useEffect(() => {
    if (!isReady) setIsVisible(false);
  }, [isReady, setIsVisible]);

  const page = useRef<ScrollView>(null);
  const isOpening = useRef(false);
  /** On small phones the hours would open out of sight. */
  const showHours = () => {
    if (isOpening.current) page.current?.scrollToEnd();
    isOpening.current = false;
  };

  const book = async () => {
    if (!chosen) return;
    // Somebody else may have taken it: the next one would stand there, and be booked with her second tap.
    setChoice({ day, hour: chosen.label });
    const booking = setOrderScheduleSelected(
      orderId,
      String(storeId),
      customerId,
      chosen.slot,
      shownNumber,
    );
    const { how } = await dispatch(booking);
    if (how === 'done') setIsVisible(false);
    if (how === 'unknown') onUnsure();
    if (how === 'failed') void dispatch(getStoreSchedules(storeId, orderId));
  };

  return (
    <View style={styles.sheet}>
      {storeData && (
        <StoreMap coords={storeData} accessibilityLabel="Mapa de la tienda" style={styles.map} />
      )}
      <View style={styles.lower}>
        <CustomScrollView ref={page} onContentSizeChange={showHours}>
          <View style={styles.address}>
            <Text category="b11">Dirección</Text>
            <Text category="b2" style={styles.quiet}>
              {storeData?.address ?? writeAddress(data.shipping_address)}
            </Text>
          </View>
          <Divider />
          <View style={styles.content}>
            <Loadable
              status={status}
              data={slots}
              failure="No pudimos consultar los horarios"
              empty={<Text category="b2">Por ahora la tienda no tiene horarios disponibles.</Text>}
              onRetry={() => void dispatch(getStoreSchedules(storeId, orderId))}
            >
              {() => (
                <>
                  <DayField
                    day={day}
                    first={first}
                    last={last}
                    onChange={(next) => setChoice(({ hour }) => ({ day: next, hour }))}
                  />
                  {hours.length > 0 ? (
                    <ScheduleDropdown
                      key={day}
                      label="Seleccione una hora"
                      options={hours}
                      itemName={chosen?.label ?? 'Elige otra hora'}
                      onOpen={() => {
                        isOpening.current = true;
                      }}
                      selectedItem={({ label }) => setChoice({ day, hour: label })}
                    />
                  ) : (
                    <Text category="b2" style={styles.none}>
                      No hay programaciones para la fecha seleccionada
                    </Text>
                  )}
                </>
              )}
            </Loadable>
            <Button
              size="large"
              disabled={!chosen}
              isLoading={isBooking}
              onPress={() => void book()}
            >
              Programar Cita
            </Button>
          </View>
        </CustomScrollView>
      </View>
    </View>
  );
};

interface DayFieldProps {
  day: string;
  first: string;
  last: string;
  onChange: (day: string) => void;
}

const DayField = ({ day, first, last, onChange }: DayFieldProps) => {
  const [isOpen, setOpen] = useState(false);
  const dateOf = (text: string) => toLocalDate(text) ?? undefined;
  return (
    <>
      <ScheduleField
        label="Seleccione un día"
        value={day.replaceAll('-', '/')}
        isOpen={isOpen}
        onPress={() => setOpen(true)}
      />
      <DatePickerModal
        isVisible={isOpen}
        title="Seleccione un día"
        value={dateOf(day)}
        minimumDate={dateOf(first)}
        maximumDate={dateOf(last)}
        handleClose={() => setOpen(false)}
        onChange={(_event, date) => {
          // An iPhone tells of every turn of its wheels.
          if (!isIos) setOpen(false);
          if (date) onChange(toDateText(date));
        }}
      />
    </>
  );
};

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  map: { flex: 1 },
  lower: { width: '100%', maxWidth: 600, height: 400, maxHeight: '100%', alignSelf: 'center' },
  address: { gap: 4, padding: 16 },
  quiet: { color: Colors.GRAY_800 },
  content: { gap: 16, padding: 16 },
  none: { textAlign: 'center' },
});
