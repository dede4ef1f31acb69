import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { StoreTabIcon } from '@/assets/icons/StoreTabIcon';
import { Truck } from '@/assets/icons/Truck';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';
import { Text } from '@/components/kit/Text/Text';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import { ECOMMMERCE_STORE_ID } from '@/config/constants';
import { remoteConfigs } from '@/config/remoteConfig';
import { isAvailable } from '@/domain/availability';
import type { SizeAvailability } from '@/domain/product';
import { findStock } from '@/state/product/productPageOperations';
import {
  selectArrivalDatesResponse,
  selectNearbyStoresState,
  selectStockAlerts,
  selectStoreData,
} from '@/state/product/productSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { getArrivalDate } from '@/utils/formatting';
import { Status } from '@/utils/status';
import { AlertBell } from './AlertBell';
import { CHIP_SIZE, SizeChip } from './SizeChip';
import { type SizeChoice, sizeButton } from './SizeChips';
import { StockAlertsNotice } from './StockAlertsNotice';
import { useStockAlertDialog } from './useStockAlertDialog';

/** For members: what her own store and the online shop have of each size. */
export const SizesGrid = ({ sizes, selectedSize, handleSelectSize }: SizeChoice) => {
  const dispatch = useDispatch<AppDispatch>();
  const storeId = useSelector(selectUserSelStore);
  const { storeName } = useSelector(selectStoreData);
  const { nearbyStoresStatus, otherStores } = useSelector(selectNearbyStoresState);
  const { openDialog, dialog } = useStockAlertDialog();
  const isLoading = nearbyStoresStatus === Status.LOADING;
  const isUnknown = nearbyStoresStatus === Status.FAILED && Object.keys(otherStores).length === 0;
  // The online shop can itself be somebody's store.
  const hasStoreColumn = storeId !== ECOMMMERCE_STORE_ID;

  return (
    <View>
      <View style={styles.headings}>
        <View style={styles.size} />
        {hasStoreColumn && (
          <View style={styles.cell}>
            <StoreTabIcon color={Colors.TEXT_BLACK_500} width={22} height={22} />
            {storeName || isLoading || isUnknown ? (
              <Text category="b15" style={styles.text}>
                {'Existencia entrega en tienda: '}
                <Text category="b7" style={styles.store}>
                  {storeName}
                </Text>
              </Text>
            ) : (
              <StoreSelect
                customComponent={
                  <Text category="b12" style={[styles.text, styles.store]}>
                    {'Seleccionar tienda\nfavorita'}
                  </Text>
                }
              />
            )}
          </View>
        )}
        <View style={styles.cell}>
          <Truck width={22} height={22} />
          <Text category="b15" style={styles.text}>
            Existencia entrega a domicilio
          </Text>
          <Text category="b7" style={styles.text}>
            Tienda Virtual
          </Text>
        </View>
      </View>
      {isUnknown && (
        <View style={styles.failure}>
          <Text category="b12">No pudimos consultar las existencias.</Text>
          <LinkButton
            label="Intentar de nuevo"
            category="b12"
            underline
            onPress={() => void dispatch(findStock())}
          />
        </View>
      )}
      {sizes.map((size) => (
        <View key={size.sku} style={styles.row}>
          <Pressable
            {...sizeButton(size, selectedSize, handleSelectSize)}
            style={({ pressed }) => [
              StyleSheet.absoluteFill,
              (pressed || size.size_label === selectedSize) && styles.chosen,
            ]}
          />
          <View style={[styles.size, styles.untouched]}>
            <SizeChip
              label={size.size_label === 'UNITALLA' ? 'UNI\nTALLA' : size.size_label}
              isOffered={isAvailable(size)}
              isChosen={size.size_label === selectedSize}
            />
          </View>
          {hasStoreColumn && (
            <StockCell
              size={size}
              storeId={isUnknown ? undefined : storeId}
              canBeHad={size.is_available_pickup}
              isLoading={isLoading}
              isBellFirst
              onBell={openDialog}
            />
          )}
          <StockCell
            size={size}
            storeId={isUnknown ? undefined : ECOMMMERCE_STORE_ID}
            canBeHad={size.is_available_online}
            isLoading={isLoading}
            onBell={openDialog}
          />
        </View>
      ))}
      <StockAlertsNotice />
      {dialog}
    </View>
  );
};

interface StockCellProps {
  size: SizeAvailability;
  /** Without one there is nothing to tell. */
  storeId?: number;
  /** In the way that this column is about. */
  canBeHad: boolean;
  isLoading: boolean;
  /** Bells keep away from the row's middle, where a press chooses the size. */
  isBellFirst?: boolean;
  onBell: ReturnType<typeof useStockAlertDialog>['openDialog'];
}

const StockCell = ({
  size,
  storeId,
  canBeHad,
  isLoading,
  isBellFirst = false,
  onBell,
}: StockCellProps) => {
  const { otherStores } = useSelector(selectNearbyStoresState);
  const arrivals = useSelector(selectArrivalDatesResponse);
  const alerts = useSelector(selectStockAlerts);

  if (isLoading) {
    return (
      <Skeleton style={[styles.cell, styles.untouched]}>
        <Bone width={70} height={11} borderRadius={3} />
      </Skeleton>
    );
  }
  if (!storeId) {
    return (
      <View style={[styles.cell, styles.untouched]}>
        <Text style={styles.nothing}>-</Text>
      </View>
    );
  }
  const stock = otherStores[size.size_label]?.find(({ store_id }) => store_id === storeId);
  const quantity = stock?.quantity ?? 0;
  const isOpen = canBeHad && Boolean(stock?.is_available);
  const arrival = isOpen ? null : getArrivalDate(arrivals, size.size_label, storeId);
  const alert = alerts?.find((each) => each.sku === size.sku && each.storeId === storeId);
  const hasBell = remoteConfigs.negadosNotificationsFlag() && quantity === 0;
  return (
    <View style={[styles.cell, styles.passing]}>
      <View
        style={[
          styles.stock,
          styles.passing,
          hasBell && (isBellFirst ? styles.afterBell : styles.beforeBell),
        ]}
      >
        <View style={styles.untouched}>
          <Text
            category="b9"
            // Heard by itself, a number doesn't tell of which column it is.
            aria-label={`${quantity} ${storeId === ECOMMMERCE_STORE_ID ? 'a domicilio' : 'en tienda'}`}
            style={isOpen ? styles.there : styles.missing}
          >
            {quantity < 99 ? quantity : '+99'}
          </Text>
        </View>
        {hasBell && (
          <AlertBell
            isOn={Boolean(alert)}
            sizeLabel={size.size_label}
            onPress={() => onBell({ sku: size.sku, storeId, alertId: alert?.id })}
          />
        )}
      </View>
      {arrival && (
        <View style={styles.untouched}>
          <Text category="b15" style={[styles.text, styles.missing]}>
            Llegan el: {arrival}
          </Text>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  headings: { flexDirection: 'row', paddingVertical: 8 },
  failure: { alignItems: 'center', gap: 4, paddingVertical: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: CHIP_SIZE + 12,
    borderTopWidth: 1,
    borderColor: Colors.GRAY_300,
  },
  chosen: { backgroundColor: Colors.STATUS_INFORMATION },
  size: { width: CHIP_SIZE + 16, paddingLeft: 4 },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  stock: { flexDirection: 'row', alignItems: 'center' },
  // The numbers stay below each other.
  beforeBell: { paddingLeft: TOUCH_TARGET },
  afterBell: { flexDirection: 'row-reverse', paddingRight: TOUCH_TARGET },
  text: { textAlign: 'center' },
  store: { color: Colors.BRAND_BLUE_500 },
  nothing: { color: Colors.GRAY_700 },
  there: { color: Colors.BRAND_GREEN_700 },
  missing: { color: Colors.BRAND_PINK_600 },
  // A press anywhere in the row chooses its size, but for the bells. On Android texts can't pass one on.
  untouched: { pointerEvents: 'none' },
  passing: { pointerEvents: 'box-none' },
});
