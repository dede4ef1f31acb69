import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { StoreTabIcon } from '@/assets/icons/StoreTabIcon';
import { Truck } from '@/assets/icons/Truck';
import { CartItem } from '@/components/CartItem/CartItem';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Checkbox } from '@/components/kit/Checkbox/Checkbox';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import type { CustomCartItem } from '@/domain/clientOrders';
import { countPieces } from '@/domain/pieces';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { selectCart } from '@/state/cart/cartSelectors';
import { Colors } from '@/theme/colors';
import { OrderProductPrice } from './OrderProductPrice';
import type { JudgedItem } from './useAvailability';
import type { Quantities } from './useQuantityChanges';

interface OrderProductsListProps {
  itemList: JudgedItem[];
  /** These products are sold out. */
  showNoStockLabel?: boolean;
  /** Only their sizes are. */
  showNoAvailableSizesLabel?: boolean;
  /** How many pieces of each SKU that is selected. */
  selection: Quantities;
  selectItem: (sku: string) => void;
  unselectItem: (sku: string) => void;
  handleIndividualDelete: (sku: string, qty: number) => void;
  handleEditItem: (item: CustomCartItem, qty: number) => void;
  isCashPayment: boolean;
}

/** Products of a client's order that can be had in the same way. */
export const OrderProductsList = ({
  itemList,
  showNoStockLabel = false,
  showNoAvailableSizesLabel = false,
  selection,
  selectItem,
  unselectItem,
  handleIndividualDelete,
  handleEditItem,
  isCashPayment,
}: OrderProductsListProps) => {
  const navigation =
    useNavigation<TabScreenProps<SalesRoutes, 'SociaStoreOrderDetails'>['navigation']>();
  const { items: bag } = useSelector(selectCart);
  if (itemList.length === 0) return null;
  const isSoldOut = showNoStockLabel || showNoAvailableSizesLabel;
  return (
    <View style={styles.group}>
      {showNoStockLabel ? (
        <AlertContainer type="danger" message="Los siguientes productos están agotados" />
      ) : (
        showNoAvailableSizesLabel && (
          <AlertContainer type="warning" message="Las siguientes tallas están agotadas" />
        )
      )}
      {itemList.map((item, place) => {
        const { sku, product_id, qty, price, base_price, installment } = item;
        const chosen = selection[sku];
        const inBag = countPieces(bag.filter((line) => line.sku === sku));
        return (
          <View key={sku} style={styles.group}>
            {place > 0 && <Divider />}
            <View style={styles.row}>
              <Checkbox
                checked={chosen !== undefined}
                accessibilityLabel={`Seleccionar ${item.name}`}
                style={styles.check}
                onChange={(isOn) => (isOn ? selectItem(sku) : unselectItem(sku))}
              />
              <View style={[styles.item, isSoldOut && styles.soldOut]}>
                <CartItem
                  displayType="custom"
                  displayImageBorders={false}
                  image={item.image_urls?.[0] ?? ''}
                  name={item.name ?? ''}
                  color={item.color ?? ''}
                  size={String(item.size_label || (item.size ?? ''))}
                  productId={product_id}
                  price={price}
                  itemId={sku}
                  qty={chosen ?? qty}
                  isEditing={chosen !== undefined}
                  onDelete={() => handleIndividualDelete(sku, qty)}
                  onEditItem={(_, quantity) => handleEditItem(item, quantity)}
                  onItemPress={() => navigation.navigate(Routes.Product, { urlKey: product_id })}
                  RenderCustomPrice={() => (
                    <OrderProductPrice
                      price={price}
                      basePrice={base_price}
                      installment={installment}
                      isCash={isCashPayment}
                    />
                  )}
                />
                {chosen !== undefined && (
                  <Text category="b12" style={styles.noteText}>
                    Esto cambia la orden de tu cliente
                  </Text>
                )}
                {inBag > 0 && <Text category="b12">En tu bolsa, en total: {inBag}</Text>}
                <AvailabilityNote {...item} />
              </View>
            </View>
          </View>
        );
      })}
    </View>
  );
};

/** Only what can't be had in every way needs a word. */
const AvailabilityNote = ({ is_available_online, is_available_pickup }: JudgedItem) => {
  if (Boolean(is_available_online) === Boolean(is_available_pickup)) return null;
  return (
    <View style={styles.note}>
      {is_available_pickup ? (
        <StoreTabIcon width={22} height={22} color={Colors.GRAY_800} />
      ) : (
        <Truck width={15} height={15} color={Colors.GRAY_800} />
      )}
      <Text category="b12" style={styles.noteText}>
        {is_available_pickup
          ? 'Solo disponible para entrega en Tienda y apartado'
          : 'Solo disponible para entrega a domicilio'}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  group: { gap: 16 },
  row: { flexDirection: 'row', gap: 12 },
  // Beside the middle of the picture.
  check: { alignSelf: 'flex-start', marginTop: 22 },
  item: { flex: 1, gap: 8 },
  soldOut: { opacity: 0.4 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  noteText: { flexShrink: 1, color: Colors.GRAY_800 },
});
