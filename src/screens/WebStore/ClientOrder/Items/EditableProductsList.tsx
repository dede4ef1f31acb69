import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CartModalContent } from '@/components/CartModalContent/CartModalContent';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Checkbox } from '@/components/kit/Checkbox/Checkbox';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { ShoppingListModal } from '@/components/ShoppingListModal/ShoppingListModal';
import {
  type CustomCart,
  type CustomCartItem,
  type CustomCartItemChange,
  type CustomCartItemStatus,
  hasProducts,
} from '@/domain/clientOrders';
import { NoPurchasedProductsPanel } from '@/screens/WebStore/ClientOrder/Bought/NoPurchasedProductsPanel';
import { selectCart } from '@/state/cart/cartSelectors';
import { getMultiOrderSelector } from '@/state/multiOrder/multiOrderSelectors';
import { useAddProducts } from '@/state/multiOrder/useAddProducts';
import type { Outcome } from '@/state/operations';
import { setMultipleItems } from '@/state/shoppingList/shoppingListSlice';
import { updatingOrderItems } from '@/state/sociaStore/clientOrderOperations';
import {
  selectOrderDetails,
  selectSociaStoreOrderDetailsLoading,
} from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';
import { askToGoOn } from '@/utils/questions';
import { Status } from '@/utils/status';
import { useSheets } from '@/utils/useSheets';
import { AllProductsPurchasedScreen } from './AllProductsPurchasedScreen';
import { DearerProducts } from './DearerProducts';
import { DeleteItemsModalContent } from './DeleteItemsModalContent';
import { ItemsTotals } from './ItemsTotals';
import { OrderProductsList } from './OrderProductsList';
import { SelectionActions } from './SelectionActions';
import { useAvailability } from './useAvailability';
import { useQuantityChanges } from './useQuantityChanges';

interface EditableProductsListProps {
  itemsList: CustomCartItem[];
  isCashPayment: boolean;
  clientNotes: string;
  cartId: CustomCart['cart_id'];
  /** These are bought already; otherwise they are still to buy. */
  isEditingPurchasedProducts?: boolean;
  /** Of the whole order. */
  status?: CustomCart['status'];
}

type ItemCount = Pick<CustomCartItemChange, 'sku' | 'qty'>;

/** Products of a client's order, with all that the member can do with those that she selects. */
export const EditableProductsList = ({
  itemsList,
  isCashPayment,
  clientNotes,
  cartId,
  isEditingPurchasedProducts: isEditing = false,
  status,
}: EditableProductsListProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const order = useSelector(selectOrderDetails);
  const isOrderLoading = useSelector(selectSociaStoreOrderDetailsLoading);
  const { cartStatus } = useSelector(getMultiOrderSelector);
  const { items: bag } = useSelector(selectCart);
  /** The SKUs that she has selected. */
  const [ticked, setTicked] = useState<string[]>([]);
  const lastChange = useRef<Promise<Outcome>>(undefined);
  const [toDelete, setToDelete] = useState<ItemCount[]>([]);
  const [aboutGoods, setAboutGoods] = useState('');
  const { isAdding, add } = useAddProducts();
  /** Of the list, so that the page stands still while it is away. */
  const [height, setHeight] = useState(0);
  const { sheet, showSheet, closeSheet } = useSheets<'deletion' | 'bag' | 'list'>();
  const groups = useAvailability(itemsList, isEditing || isOrderLoading || isAdding);

  const send = (items: ItemCount[], itemStatus: CustomCartItemStatus, isRecount = false) => {
    const changed = items.map(({ sku, qty }) => ({ sku, qty, status: itemStatus }));
    lastChange.current = dispatch(updatingOrderItems(cartId, changed, itemStatus, isRecount));
  };
  const changes = useQuantityChanges((quantities) => {
    const items = Object.entries(quantities).map(([sku, qty]) => ({ sku, qty }));
    send(items, isEditing ? 'purchased' : 'pending', true);
  });
  const changeItems = (items: ItemCount[], itemStatus: CustomCartItemStatus) => {
    // Sent later, it would set the status back.
    changes.finish();
    setTicked([]);
    send(items, itemStatus);
  };

  const selected = itemsList
    .filter(({ sku }) => ticked.includes(sku))
    .map((item) => ({ ...item, qty: changes.waiting[item.sku] ?? item.qty }));
  const products = selected.map(({ sku, product_id, name, qty }) => ({
    ...{ sku, productId: product_id, name, quantity: qty },
  }));
  const unselect = (skus: string[]) => setTicked((all) => all.filter((sku) => !skus.includes(sku)));

  const recount = async ({ sku, name, qty: ordered }: CustomCartItem, qty: number) => {
    const isAsked = (changes.waiting[sku] ?? ordered) < ordered;
    const isAgreed =
      qty >= ordered ||
      isAsked ||
      (await askToGoOn({
        title: '¿Quitar piezas de la orden?',
        message: `Las piezas de ${name} que quites salen de la orden de tu cliente.`,
        no: 'Cancelar',
        yes: 'Sí, quitarlas',
      }));
    if (isAgreed) changes.set(sku, qty);
  };

  const askToDelete = (items: ItemCount[]) => {
    setToDelete(items);
    const isIn = ({ sku }: CustomCartItem) => items.some((item) => item.sku === sku);
    const kept = itemsList.filter((item) => !isIn(item)).map(({ name }) => name);
    // The same shoe in another size or colour looks alike.
    const mistakable = itemsList.filter((item) => isIn(item) && kept.includes(item.name));
    setAboutGoods(
      mistakable
        .map(({ name, size_label, color }) => {
          const traits = [size_label && `talla ${size_label}`, color && `color ${color}`];
          return ` Elegiste ${[name, ...traits].filter(Boolean).join(', ')}.`;
        })
        .join(''),
    );
    showSheet('deletion');
  };

  /** An order without products leaves her list, and what the client has paid for it goes along. */
  const tellPaid = () => {
    const paid = order?.selected_payment_option?.payment_detail?.paid;
    const kept = order?.cart_items.filter(({ sku }) => !toDelete.some((item) => item.sku === sku));
    return paid && kept && !hasProducts({ cart_items: kept })
      ? ` Tu cliente ya te pagó ${formatPrice(paid)}: ya no verás sus pagos.`
      : '';
  };

  const tellBag = () =>
    toDelete.some(({ sku }) => bag.some((line) => line.sku === sku))
      ? ' Lo que ya está en tu bolsa se queda ahí.'
      : '';

  const fillBag = async () => {
    changes.finish();
    const added = await add(products, lastChange.current);
    if (!added?.length) return;
    // What is in it must not be added twice, nor the rest be marked as bought once she has paid.
    unselect(products.map(({ sku }) => sku));
    showSheet('bag');
  };

  const fillList = () => {
    dispatch(setMultipleItems(products));
    showSheet('list');
  };

  const rows = {
    selection: Object.fromEntries(selected.map(({ sku, qty }) => [sku, qty])),
    isCashPayment,
    selectItem: (sku: string) => setTicked([...ticked, sku]),
    unselectItem: (sku: string) => unselect([sku]),
    handleIndividualDelete: (sku: string, qty: number) => askToDelete([{ sku, qty }]),
    handleEditItem: recount,
  };

  const isJudged = isEditing || status === 'purchased' || itemsList.length === 0 || groups;
  const draw = () => {
    if (isOrderLoading || !isJudged) return <Waiting height={height} />;
    if (status === 'purchased') return <AllProductsPurchasedScreen cartId={cartId} />;
    if (itemsList.length === 0) return <NoPurchasedProductsPanel />;
    return (
      <View
        style={styles.list}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {clientNotes !== '' && (
          <>
            <View style={styles.notes}>
              <Text category="b9">Notas de tu cliente</Text>
              <Text category="b2">{clientNotes}</Text>
            </View>
            <Divider />
          </>
        )}
        <Text category="b2" style={styles.quiet}>
          {isEditing
            ? 'Selecciona los productos que quieres cambiar de estado'
            : 'Selecciona los productos que agregarás a tu bolsa para compra en línea o apartado, o si los compraste en tienda márcalos como comprados. Cuando pagues los de tu bolsa, márcalos también.'}
        </Text>
        <View style={styles.head}>
          <Checkbox
            checked={selected.length === itemsList.length}
            onChange={(isOn) => setTicked(isOn ? itemsList.map(({ sku }) => sku) : [])}
          >
            Seleccionar todos
          </Checkbox>
          <Text category="b12" style={styles.quiet}>
            Precio unitario
          </Text>
        </View>
        {groups ? (
          <>
            <OrderProductsList {...rows} itemList={groups.available} />
            <OrderProductsList {...rows} itemList={groups.withoutSize} showNoAvailableSizesLabel />
            <OrderProductsList {...rows} itemList={groups.withoutStock} showNoStockLabel />
          </>
        ) : (
          <OrderProductsList {...rows} itemList={itemsList} />
        )}
        <Divider />
        <ItemsTotals items={itemsList} isCashPayment={isCashPayment} />
        <Divider />
        <SelectionActions
          hasSelection={selected.length > 0}
          onDelete={() => askToDelete(selected)}
          onAddToList={fillList}
          onAddToBag={isEditing ? undefined : () => void fillBag()}
          isBagBusy={isAdding || cartStatus === Status.LOADING}
          action={isEditing ? 'Mover a productos por comprar' : 'Marcar como comprado'}
          onAction={() => changeItems(selected, isEditing ? 'pending' : 'purchased')}
        />
      </View>
    );
  };

  return (
    <>
      {draw()}
      <BottomSheetModal
        isVisible={sheet === 'deletion'}
        handleClose={() => closeSheet('deletion')}
        showCloseButton
        title="Eliminar productos"
      >
        <DeleteItemsModalContent
          description={`Eliminaremos estos productos de la orden y ya no podrás recuperarlos${isEditing ? '' : ', pero conservaremos tus productos comprados'}.${aboutGoods}${tellPaid()}${tellBag()}`}
          confirmButtonText="Eliminar productos"
          onPress={() => {
            changeItems(toDelete, 'canceled');
            closeSheet('deletion');
          }}
          onClose={() => closeSheet('deletion')}
        />
      </BottomSheetModal>
      <BottomSheetModal
        isVisible={sheet === 'bag'}
        handleClose={() => closeSheet('bag')}
        accessibilityLabel="Agregado a tu bolsa"
      >
        <CartModalContent displayType="multi" onClose={() => closeSheet('bag')}>
          <DearerProducts items={itemsList} isCashPayment={isCashPayment} />
        </CartModalContent>
      </BottomSheetModal>
      <ShoppingListModal
        isVisible={sheet === 'list'}
        handleClose={() => closeSheet('list')}
        // What the list refuses stays selected.
        onSaved={(areSaved) =>
          unselect(products.flatMap(({ sku }, index) => (areSaved[index] ? [sku] : [])))
        }
      />
    </>
  );
};

/** A long list has more than one, so that she sees it wherever she is. */
const Waiting = ({ height }: { height: number }) => (
  <View style={{ minHeight: height }}>
    {Array.from({ length: Math.max(1, Math.floor(height / PLACE)) }, (_, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
      <View key={place} style={styles.waiting}>
        <ActivityIndicator />
      </View>
    ))}
  </View>
);

const PLACE = 300;

const styles = StyleSheet.create({
  waiting: { height: PLACE, alignItems: 'center', justifyContent: 'center' },
  list: { gap: 16 },
  notes: { gap: 4 },
  quiet: { color: Colors.GRAY_800 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
});
