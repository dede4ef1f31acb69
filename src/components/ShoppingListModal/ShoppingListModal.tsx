import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AddButton } from '@/components/kit/AddButton/AddButton';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Divider } from '@/components/kit/Divider/Divider';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import type { ShoppingListId, ShoppingListItemInput } from '@/domain/shoppingList';
import {
  addItemToShoppingList,
  addMultipleItemsToShoppingList,
  fetchShoppingLists,
} from '@/state/shoppingList/shoppingListOperations';
import {
  selectIsSavingToList,
  selectItemsToSaveInList,
  selectLastListId,
  selectShoppingListState,
} from '@/state/shoppingList/shoppingListSelectors';
import { setMultipleItems, usedList } from '@/state/shoppingList/shoppingListSlice';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { sheetBody } from '@/theme/sheetPadding';
import { Status } from '@/utils/status';
import { useLatest } from '@/utils/useLatest';
import { CreateListModal } from './CreateListModal';
import { LISTS_HEIGHT, ShoppingListModalSkeleton } from './ShoppingListModalSkeleton';

interface ShoppingListModalProps {
  isVisible: boolean;
  handleClose: () => void;
  /** Without it, the items that wait in the state are saved. */
  item?: ShoppingListItemInput;
  /** Hears of each item that waited in the state whether the list has it. */
  onSaved?: (areSaved: boolean[]) => void;
}

/** Saves products into one of the customer's shopping lists. */
export const ShoppingListModal = ({
  isVisible,
  handleClose,
  item,
  onSaved,
}: ShoppingListModalProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const batches = useLatest();
  const saveBatch = async (id: ShoppingListId, name: string) => {
    const isHere = batches.begin();
    const areSaved = await dispatch(addMultipleItemsToShoppingList(id, name));
    if (isHere()) onSaved?.(areSaved);
  };
  const close = () => {
    // What is given up now isn't saved the next time.
    dispatch(setMultipleItems([]));
    handleClose();
  };
  return (
    <BottomSheetModal
      isVisible={isVisible}
      handleClose={close}
      title="Selecciona una lista"
      showCloseButton
    >
      <Lists item={item} onClose={close} saveBatch={saveBatch} />
    </BottomSheetModal>
  );
};

interface ListsProps extends Pick<ShoppingListModalProps, 'item'> {
  onClose: () => void;
  saveBatch: (id: ShoppingListId, name: string) => Promise<void>;
}

const Lists = ({ item, onClose, saveBatch }: ListsProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { shoppingLists, status, creationStatus } = useSelector(selectShoppingListState);
  const lastListId = useSelector(selectLastListId);
  const isBatchWaiting = useSelector(selectItemsToSaveInList);
  const isSaving = useSelector(selectIsSavingToList);
  const [chosenId, setChosenId] = useState<ShoppingListId>();
  /** Of the list that she has just made. */
  const [newName, setNewName] = useState<string>();
  const [isCreating, setCreating] = useState(false);
  const isLoading = [status, creationStatus].includes(Status.LOADING);
  const find = (listId?: ShoppingListId | null) => shoppingLists.find(({ id }) => id === listId);
  const made = shoppingLists.find(({ name }) => name === newName);
  const usual = find(lastListId) ?? shoppingLists[0];
  const chosen = find(chosenId) ?? (newName === undefined ? usual : made);
  // The list that she has just made is there, and has to be read once more.
  const isUnread = status === Status.FAILED && !chosen;

  useEffect(() => {
    void dispatch(fetchShoppingLists());
  }, [dispatch]);

  const save = () => {
    if (!chosen) return;
    const { id, name } = chosen;
    dispatch(usedList(id));
    if (item) void dispatch(addItemToShoppingList(id, name, item));
    else if (isBatchWaiting) void saveBatch(id, name);
    onClose();
  };

  const chooseNew = (name: string) => {
    setChosenId(undefined);
    setNewName(name);
  };

  return (
    <View style={styles.container}>
      <Loadable
        status={status}
        data={isLoading || isUnread ? null : shoppingLists}
        placeholder={<ShoppingListModalSkeleton />}
        failure="No pudimos cargar tus listas"
        onRetry={() => void dispatch(fetchShoppingLists())}
      >
        {(lists) => (
          <View style={styles.lists}>
            <Text category="b8" style={styles.subtitle}>
              {lists.length} listas
            </Text>
            <CustomScrollView role="radiogroup" aria-label="Listas">
              {lists.map(({ id, name }) => (
                <Radio key={id} checked={id === chosen?.id} onPress={() => setChosenId(id)}>
                  {name}
                </Radio>
              ))}
            </CustomScrollView>
          </View>
        )}
      </Loadable>
      {(isLoading || shoppingLists.length > 0) && <Divider style={styles.divider} />}
      <View style={styles.create}>
        <AddButton label="Crear lista" disabled={isLoading} onPress={() => setCreating(true)} />
      </View>
      {/* Nothing else tells that the last one is still on its way: she would save it twice. */}
      <Button size="large" isLoading={isSaving} disabled={isLoading || !chosen} onPress={save}>
        Guardar
      </Button>

      <CreateListModal
        visible={isCreating}
        handleClose={() => setCreating(false)}
        onCreated={chooseNew}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  container: { ...sheetBody, flexShrink: 1 },
  // As high as the skeleton, so that nothing moves when few lists arrive.
  lists: { flexShrink: 1, minHeight: LISTS_HEIGHT },
  subtitle: { marginTop: 6, marginBottom: 12, color: Colors.GRAY_800 },
  create: { marginBottom: 16 },
  divider: { marginTop: 12, marginBottom: 16 },
});
