import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import {
  getItemsTotal,
  NO_SECTION,
  putMissingLast,
  type ShoppingListItem,
} from '@/domain/shoppingList';
import { openBag } from '@/routes/places';
import type { StoreRoutes, TabScreenProps } from '@/routes/routeParams';
import { DeleteListModal } from '@/screens/Stores/ShoppingList/DeleteListModal';
import {
  closeShoppingList,
  deleteShoppingList,
  fetchShoppingList,
  removeItemFromShoppingList,
  updateItemFromShoppingList,
} from '@/state/shoppingList/shoppingListOperations';
import {
  selectNotFountInStoreItems,
  selectShoppingListDetail,
  selectStoreSelected,
} from '@/state/shoppingList/shoppingListSelectors';
import { setStoreToShoppingList } from '@/state/shoppingList/shoppingListSlice';
import type { AppDispatch } from '@/state/store';
import { getEstimatesThunk } from '@/state/user/userOperations';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { column } from '@/theme/surfaces';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { Status } from '@/utils/status';
import { useFreshData } from '@/utils/useFreshData';
import { useSheet } from '@/utils/useSheet';
import { HomeDeliveryModal } from './HomeDeliveryModal';
import { ItemPlace } from './ItemPlace';
import { ShoppingListItemRow } from './ShoppingListItemRow';

/** One list, in the order in which she walks through the store. */
export const ShoppingListDetailScreen = ({
  navigation,
  route,
}: TabScreenProps<StoreRoutes, 'ShoppingListDetail'>) => {
  const { shoppingListId, shoppingListName, shoppingListStoreId } = route.params;
  const dispatch = useDispatch<AppDispatch>();
  const { listDetail, shoppingListData } = useSelector(selectShoppingListDetail);
  const storeSelected = useSelector(selectStoreSelected);
  const hasMissingItems = useSelector(selectNotFountInStoreItems).length > 0;
  const preferredStoreId = useSelector(selectUserSelStore);
  const deletion = useSheet();

  const openingStoreId = Number(shoppingListStoreId) || preferredStoreId;
  /** The store that she has just chosen, until the list has come in its order. */
  const [nextStoreId, setNextStoreId] = useState<number>();
  const hasChosenStore = useRef(false);

  useEffect(() => {
    // Where she is by now, she has said here.
    if (hasChosenStore.current) return;
    void dispatch(fetchShoppingList({ shoppingListId, storeId: openingStoreId }));
  }, [dispatch, shoppingListId, openingStoreId]);
  useFreshData(async () => {
    const view = { shoppingListId, storeId: storeSelected ?? openingStoreId };
    // She hasn't asked for it, and maybe looks at another tab.
    const { how } = await dispatch(fetchShoppingList(view, { isTold: false }));
    return how === 'done';
  });
  // How long it takes to her address, every item says.
  useEffect(() => void dispatch(getEstimatesThunk()), [dispatch]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each list is closed when another one opens
  useEffect(() => () => void dispatch(closeShoppingList()), [dispatch, shoppingListId]);

  const handleStoreSelect = async (storeId: number) => {
    setNextStoreId(storeId);
    const { how } = await dispatch(fetchShoppingList({ shoppingListId, storeId }));
    setNextStoreId(undefined);
    if (how !== 'done') return;
    hasChosenStore.current = true;
    dispatch(setStoreToShoppingList({ storeId, shoppingListId }));
  };

  const rows = Object.entries(shoppingListData).flatMap(([section, items]) =>
    putMissingLast(items).map((item, index) => ({ item, section, isFirst: index === 0 })),
  );
  const items = rows.map(({ item }) => item);
  const isMoving = nextStoreId !== undefined;

  const handleItemUpdate = (item: ShoppingListItem, qty: number) =>
    dispatch(updateItemFromShoppingList(shoppingListId, item, { qty }));
  const handleOnPress = (item: ShoppingListItem, found: boolean | null) =>
    dispatch(updateItemFromShoppingList(shoppingListId, item, { found }));
  const handleOnDelete = (item: ShoppingListItem) =>
    dispatch(
      removeItemFromShoppingList(
        shoppingListId,
        item,
        items.length > 1 ? storeSelected : undefined,
      ),
    );
  const deleteList = () => {
    deletion.close();
    navigation.goBack();
    void dispatch(deleteShoppingList(shoppingListId));
  };

  return (
    <Screen
      scrolls={false}
      footer={hasMissingItems && !isMoving && <HomeDeliveryModal shoppingListId={shoppingListId} />}
    >
      <CustomFlatList
        data={isMoving ? [] : rows}
        keyExtractor={({ item }) => String(item.sku)}
        contentContainerStyle={styles.content}
        ItemSeparatorComponent={Divider}
        renderItem={({ item: { item, section, isFirst } }) => (
          <>
            {section !== NO_SECTION && (
              <ItemPlace item={item} section={isFirst ? section : undefined} />
            )}
            <ShoppingListItemRow
              item={item}
              storeSelected={storeSelected}
              handleItemUpdate={handleItemUpdate}
              handleOnPress={handleOnPress}
              handleOnDelete={handleOnDelete}
            />
          </>
        )}
        ListHeaderComponent={
          <View style={styles.header}>
            <Text category="t2" role="heading">
              {shoppingListName}
            </Text>
            <Text category="b2">
              Selecciona la tienda que visitarás para organizar tu lista de acuerdo a la ubicación
              de los productos:
            </Text>
            <StoreSelect
              selectedStoreId={nextStoreId ?? storeSelected ?? openingStoreId}
              handleStoreSelect={(storeId) => void handleStoreSelect(storeId)}
              disabled={items.length === 0 || listDetail === Status.LOADING}
            />
            {items.length > 0 && !isMoving && (
              <Text category="b2">
                Marca los productos que vas recolectando o los que no encuentres en la tienda
                durante tu visita
              </Text>
            )}
          </View>
        }
        ListEmptyComponent={
          isMoving ? (
            <View style={styles.waiting}>
              <ActivityIndicator />
            </View>
          ) : (
            <Loadable
              status={listDetail}
              data={null}
              failure="No pudimos cargar tu lista"
              onRetry={() =>
                void dispatch(fetchShoppingList({ shoppingListId, storeId: openingStoreId }))
              }
              empty={<EmptyList />}
            >
              {() => null}
            </Loadable>
          )
        }
        ListFooterComponent={
          items.length > 0 && !isMoving ? (
            <View style={styles.footer}>
              <Divider />
              <Total label="Total productos en lista" items={items} />
              <Divider />
              <Total
                label="Total productos encontrados"
                items={items.filter(({ found }) => found)}
                isLarge
              />
              <Divider />
              <LinkButton
                label="Eliminar Lista"
                textStyle={styles.delete}
                style={styles.link}
                onPress={deletion.open}
              />
              <LinkButton label="Ir a bolsa de compras" style={styles.link} onPress={openBag} />
            </View>
          ) : null
        }
      />
      <DeleteListModal
        visible={deletion.isOpen}
        handleClose={deletion.close}
        handleDelete={deleteList}
      />
    </Screen>
  );
};

const EmptyList = () => (
  <View style={styles.empty}>
    <Text category="b4" style={styles.centred}>
      Aún no has agregado productos a tu lista
    </Text>
    <Text category="b2" style={styles.centred}>
      Agrega productos y te mostraremos tus productos organizados de acuerdo a su ubicación en la
      tienda que visitarás
    </Text>
  </View>
);

interface TotalProps {
  label: string;
  items: ShoppingListItem[];
  isLarge?: boolean;
}

const Total = ({ label, items, isLarge = false }: TotalProps) => (
  <View style={styles.total}>
    <Text category={isLarge ? 'b4' : 'b2'} style={styles.totalLabel}>
      {label}
    </Text>
    <Text category={isLarge ? 't2' : 'b9'}>${getItemsTotal(items)}</Text>
  </View>
);

const styles = StyleSheet.create({
  content: {
    ...column,
    flexGrow: 1,
    padding: 16,
    paddingBottom: FLOATING_HEIGHT,
  },
  header: { gap: 16, marginBottom: 8 },
  waiting: { padding: 40 },
  empty: { gap: 12, paddingVertical: 40, paddingHorizontal: 16 },
  centred: { textAlign: 'center' },
  footer: { gap: 16 },
  total: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  totalLabel: { flex: 1 },
  link: { alignSelf: 'flex-start', marginVertical: 4 },
  delete: { color: Colors.BRAND_RED_600 },
});
