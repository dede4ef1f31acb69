import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import type { SingleInputFormProps } from '@/components/kit/SingleInputModal/SingleInputForm';
import type { ShoppingList, ShoppingListId } from '@/domain/shoppingList';
import { MergedListNameStep } from './MergedListNameStep';
import { MergeListsSelectStep } from './MergeListsSelectStep';

interface MergeListsModalProps
  extends Pick<SingleInputFormProps, 'validationRules' | 'textInputProps'> {
  visible: boolean;
  isLoading: boolean;
  shoppingLists: ShoppingList[];
  handleClose: () => void;
  onSubmit: (ids: ShoppingListId[], name: string) => void;
}

/** Makes one list of several: first which ones, then what it is called. */
export const MergeListsModal = ({ visible, handleClose, ...steps }: MergeListsModalProps) => (
  <BottomSheetModal
    isVisible={visible}
    handleClose={handleClose}
    swipeDirection={null}
    accessibilityLabel="Combinar listas de compras"
    showCloseButton
  >
    <Steps {...steps} handleClose={handleClose} />
  </BottomSheetModal>
);

const Steps = ({
  shoppingLists,
  handleClose,
  onSubmit,
  ...nameStep
}: Omit<MergeListsModalProps, 'visible'>) => {
  const [ids, setIds] = useState<ShoppingListId[]>();
  return (
    <View style={ids ? styles.setName : styles.setList}>
      {ids ? (
        <MergedListNameStep
          {...nameStep}
          lists={shoppingLists.filter(({ id }) => ids.includes(id))}
          onSubmit={(name) => onSubmit(ids, name)}
        />
      ) : (
        <MergeListsSelectStep
          shoppingLists={shoppingLists}
          onContinue={setIds}
          onCancel={handleClose}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  setList: { height: 420, flexShrink: 1 },
  setName: { minHeight: 400, flexShrink: 1 },
});
