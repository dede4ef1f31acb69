import { useDispatch, useSelector } from 'react-redux';
import { SingleInputModal } from '@/components/kit/SingleInputModal/SingleInputModal';
import { addShoppingList } from '@/state/shoppingList/shoppingListOperations';
import { selectShoppingListState } from '@/state/shoppingList/shoppingListSelectors';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';
import { getListNameRules, LIST_NAME_INPUT } from './listName';

interface CreateListModalProps {
  visible: boolean;
  handleClose: () => void;
  /** Hears its name once the list is there. */
  onCreated?: (name: string) => void;
}

export const CreateListModal = ({ visible, handleClose, onCreated }: CreateListModalProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { shoppingLists, creationStatus } = useSelector(selectShoppingListState);
  const create = async (name: string) => {
    handleClose();
    const { how } = await dispatch(addShoppingList(name));
    if (how === 'done') onCreated?.(name);
  };
  return (
    <SingleInputModal
      visible={visible}
      title="Crear lista"
      inputLabel="Nombre de lista"
      buttonLabel="Guardar"
      isLoading={creationStatus === Status.LOADING}
      textInputProps={LIST_NAME_INPUT}
      validationRules={getListNameRules(shoppingLists)}
      handleClose={handleClose}
      handleOnPress={({ input }) => void create(input)}
    />
  );
};
