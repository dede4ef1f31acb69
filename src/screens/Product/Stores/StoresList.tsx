import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ArrowDown } from '@/assets/icons/ArrowDown';
import { ChevronLeft } from '@/assets/icons/ChevronLeft';
import { ChevronRight } from '@/assets/icons/ChevronRight';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { TouchMargin } from '@/components/kit/TouchMargin/TouchMargin';
import { ECOMMMERCE_STORE_ID } from '@/config/constants';
import type { NearbyStore, SizeAvailability } from '@/domain/product';
import { findStock, isAnywhere, type StockBySize } from '@/domain/storeStock';
import { selectArrivalDatesResponse } from '@/state/product/productSelectors';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { formatStringDate } from '@/utils/dates';
import { capitalize, getArrivalDate } from '@/utils/formatting';

interface StoresListProps {
  stores: NearbyStore[];
  stock: StockBySize;
  sizes: SizeAvailability[];
  /** The label of the size in the middle. */
  selectedSize: string;
  onChangeSize: (label: string) => void;
  /** Lets her choose from all sizes. */
  handleOpenModal: () => void;
  onPressStore: (storeId: number) => void;
}

/** The stores with what they have of three sizes: the viewed one between its neighbours. */
export const StoresList = ({
  stores,
  stock,
  sizes,
  selectedSize,
  onChangeSize,
  handleOpenModal,
  onPressStore,
}: StoresListProps) => {
  const position = sizes.findIndex(({ size_label }) => size_label === selectedSize);
  const previous = sizes[position - 1]?.size_label;
  const next = position < 0 ? undefined : sizes[position + 1]?.size_label;
  const columns = [previous, selectedSize, next].filter((label) => label !== undefined);
  const isSomewhere = isAnywhere(stock);

  return (
    <CustomFlatList
      data={stores}
      keyExtractor={({ store_id }) => String(store_id)}
      stickyHeaderIndices={[0]}
      ListHeaderComponent={
        <View style={styles.header}>
          <Touchable
            role="button"
            aria-label={`Talla: ${selectedSize}`}
            accessibilityHint="Presiona 2 veces para elegir otra talla"
            disabled={sizes.length <= 1}
            style={styles.chooser}
            onPress={handleOpenModal}
          >
            <Text category="b9">
              {'Talla: '}
              <Text category="b9" style={styles.blue}>
                {selectedSize}
              </Text>
            </Text>
            {sizes.length > 1 && <ArrowDown width={14} height={14} />}
          </Touchable>
          <View style={styles.titles}>
            <Text category="b13" style={styles.caption}>
              Disponibilidad en tienda
            </Text>
            {previous !== undefined && (
              <Step label={`Talla ${previous}`} onPress={() => onChangeSize(previous)}>
                <ChevronLeft width={18} height={18} color={Colors.BRAND_BLUE_500} />
              </Step>
            )}
            {columns.map((label) => (
              <View
                key={label}
                style={[styles.column, styles.top, label === selectedSize && styles.viewed]}
              >
                <Text category={label === selectedSize ? 'b11' : 'b2'}>{label}</Text>
              </View>
            ))}
            {next !== undefined && (
              <Step label={`Talla ${next}`} onPress={() => onChangeSize(next)}>
                <ChevronRight width={18} height={18} color={Colors.BRAND_BLUE_500} />
              </Step>
            )}
          </View>
        </View>
      }
      renderItem={({ item: store }) => (
        <StoreRow
          store={store}
          stock={stock}
          columns={columns}
          selectedSize={selectedSize}
          showsArrival={isSomewhere}
          hasNext={next !== undefined}
          onPress={() => onPressStore(store.store_id)}
        />
      )}
    />
  );
};

const Step = ({
  label,
  onPress,
  children,
}: {
  label: string;
  onPress: () => void;
  children: ReactNode;
}) => (
  <Touchable role="button" aria-label={label} hitSlop={8} style={styles.step} onPress={onPress}>
    <TouchMargin size={8} />
    {children}
  </Touchable>
);

interface StoreRowProps {
  store: NearbyStore;
  stock: StockBySize;
  columns: string[];
  selectedSize: string;
  /** Says that the dates in the row are those of arrivals. */
  showsArrival: boolean;
  hasNext: boolean;
  onPress: () => void;
}

const StoreRow = ({
  store: { store_id, store_name },
  stock,
  columns,
  selectedSize,
  showsArrival,
  hasNext,
  onPress,
}: StoreRowProps) => {
  const ownStore = useSelector(selectUserSelStore);
  const arrivals = useSelector(selectArrivalDatesResponse);
  const cells = columns.map((label) => {
    const found = findStock(stock, label, store_id);
    const isThere = found?.is_available ?? false;
    const arrival = isThere ? null : getArrivalDate(arrivals, label, store_id);
    const date = arrival && capitalize(formatStringDate(arrival, 'dd/MM/yyyy', 'd MMM'));
    return { label, isThere, date, quantity: found?.quantity ?? 0 };
  });

  return (
    <Touchable role="button" style={styles.row} onPress={onPress}>
      <View style={styles.store}>
        <Text category="b12">{store_name}</Text>
        <View style={styles.badges}>
          {store_id === ownStore && (
            <Text category="b7" style={styles.badge}>
              PREFERIDA
            </Text>
          )}
          {store_id === ECOMMMERCE_STORE_ID && (
            <Text category="b7" style={[styles.badge, styles.delivery]}>
              ENVÍO A DOMICILIO
            </Text>
          )}
          {showsArrival && cells.some(({ date }) => date) && (
            <Text category="b15">Fecha de llegada</Text>
          )}
        </View>
      </View>
      {cells.map(({ label, isThere, date, quantity }) => (
        <View key={label} style={[styles.column, label === selectedSize && styles.viewed]}>
          <Text
            category="b9"
            aria-label={`Talla ${label}: ${quantity}`}
            style={isThere ? styles.there : styles.missing}
          >
            {quantity < 100 ? quantity : '99+'}
          </Text>
          {date && <Text category="b15">{date}</Text>}
        </View>
      ))}
      {/* Under the header's arrow. */}
      {hasNext && <View style={styles.step} />}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  header: { paddingHorizontal: 16, backgroundColor: Colors.WHITE },
  chooser: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    minHeight: TOUCH_TARGET,
  },
  blue: { color: Colors.BRAND_BLUE_500 },
  titles: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: Colors.GRAY_400,
  },
  caption: { flex: 1 },
  step: { width: 28, minHeight: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
  column: { width: 52, alignItems: 'center', justifyContent: 'center', alignSelf: 'stretch' },
  top: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  viewed: { backgroundColor: Colors.STATUS_INFORMATION },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 60,
    marginHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: Colors.GRAY_300,
  },
  store: { flex: 1, gap: 4, paddingVertical: 8 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  badge: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    overflow: 'hidden',
    borderRadius: 4,
    fontSize: 10,
    lineHeight: 14,
    backgroundColor: Colors.GRAY_200,
  },
  delivery: { color: Colors.WHITE, backgroundColor: Colors.BRAND_PINK_500 },
  there: { color: Colors.BRAND_GREEN_700 },
  missing: { color: Colors.BRAND_RED_700 },
});
