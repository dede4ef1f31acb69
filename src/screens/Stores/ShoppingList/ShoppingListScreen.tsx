import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { CreateListModal } from '@/components/ShoppingListModal/CreateListModal';
import { getListNameRules, LIST_NAME_INPUT } from '@/components/ShoppingListModal/listName';
import type { ShoppingList, ShoppingListId } from '@/domain/shoppingList';
import { openBag } from '@/routes/places';
import type { StoreRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import {
  combineShoppingList,
  deleteShoppingList,
  fetchShoppingLists,
} from '@/state/shoppingList/shoppingListOperations';
import { selectShoppingListState } from '@/state/shoppingList/shoppingListSelectors';
import { shoppingListClear } from '@/state/shoppingList/shoppingListSlice';
import type { AppDispatch } from '@/state/store';
import { column } from '@/theme/surfaces';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { Status } from '@/utils/status';
import { useSheets } from '@/utils/useSheets';
import { DeleteListModal } from './DeleteListModal';
import { MergeListsModal } from './MergeListsModal';
import { ShoppingListRow } from './ShoppingListRow';
import { NextListSkeleton, ShoppingListSkeleton } from './ShoppingListSkeleton';

/** Her shopping lists, for a visit to a store or for what her clients want. */
export const ShoppingListScreen = ({ navigation }: TabScreenProps<StoreRoutes, 'ShoppingList'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const { shoppingLists, status, creationStatus, mergeStatus } =
    useSelector(selectShoppingListState);
  const { sheet, showSheet } = useSheets<'create' | 'delete' | 'merge'>();
  const [listToDelete, setListToDelete] = useState<ShoppingList>();
  const isChanging = [status, creationStatus, mergeStatus].includes(Status.LOADING);
  const close = () => showSheet(undefined);

  useEffect(() => {
    void dispatch(fetchShoppingLists());
    return () => void dispatch(shoppingListClear());
  }, [dispatch]);

  const openListDetail = ({ id, name, store_id, items_qty }: ShoppingList) =>
    navigation.navigate(Routes.ShoppingListDetail, {
      shoppingListId: id,
      shoppingListName: name || 'Lista de compras',
      shoppingListStoreId: store_id,
      shoppingListItemsQty: items_qty,
    });
  const deleteList = (list: ShoppingList) => {
    setListToDelete(list);
    showSheet('delete');
  };
  const handleDelete = () => {
    if (listToDelete) void dispatch(deleteShoppingList(listToDelete.id));
    close();
  };
  const handleMerge = (ids: ShoppingListId[], name: string) => {
    void dispatch(combineShoppingList(ids, name));
    close();
  };

  return (
    <Screen scrolls={false}>
      <CustomFlatList
        data={shoppingLists}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.content}
        renderItem={({ item }) => (
          <ShoppingListRow
            list={item}
            onOpen={() => openListDetail(item)}
            onDelete={() => deleteList(item)}
          />
        )}
        ListHeaderComponent={
          <View style={styles.header}>
            <Text category="b3">
              Crea listas para realizar tus compras en una tienda Corvessa o para tomar los pedidos
              de tus clientes
            </Text>
            <Button
              appearance="outline"
              size="large"
              testID="add-to-cart-button"
              onPress={() => showSheet('create')}
            >
              Crear lista
            </Button>
            {shoppingLists.length > 1 && (
              <LinkButton
                label="Combinar listas de compras"
                style={styles.link}
                onPress={() => showSheet('merge')}
              />
            )}
          </View>
        }
        ListEmptyComponent={
          <Loadable
            status={status}
            data={null}
            placeholder={<ShoppingListSkeleton />}
            failure="No pudimos cargar tus listas"
            onRetry={() => void dispatch(fetchShoppingLists())}
          >
            {() => null}
          </Loadable>
        }
        ListFooterComponent={
          shoppingLists.length > 0 ? (
            <>
              {isChanging && <NextListSkeleton />}
              <LinkButton label="Ir a bolsa de compras" style={styles.link} onPress={openBag} />
            </>
          ) : null
        }
      />

      <CreateListModal visible={sheet === 'create'} handleClose={close} />
      <DeleteListModal
        visible={sheet === 'delete'}
        shoppingListName={listToDelete?.name}
        handleClose={close}
        handleDelete={handleDelete}
      />
      <MergeListsModal
        visible={sheet === 'merge'}
        isLoading={mergeStatus === Status.LOADING}
        shoppingLists={shoppingLists}
        textInputProps={LIST_NAME_INPUT}
        validationRules={getListNameRules(shoppingLists)}
        handleClose={close}
        onSubmit={handleMerge}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: {
    ...column,
    padding: 16,
    paddingBottom: FLOATING_HEIGHT,
  },
  header: { gap: 20 },
  link: { alignSelf: 'flex-start', marginVertical: 12 },
});
