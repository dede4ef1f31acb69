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
}

export const CreateListModal = ({ visible, handleClose }: CreateListModalProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { shoppingLists, creationStatus } = useSelector(selectShoppingListState);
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
      handleOnPress={({ input }) => {
        void dispatch(addShoppingList(input));
        handleClose();
      }}
    />
  );
};
