import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { sheetBody } from '@/theme/sheetPadding';

interface DeleteListModalProps {
  visible: boolean;
  shoppingListName?: string;
  handleClose: () => void;
  handleDelete: () => void;
}

export const DeleteListModal = ({
  visible,
  shoppingListName,
  handleClose,
  handleDelete,
}: DeleteListModalProps) => (
  <BottomSheetModal
    isVisible={visible}
    handleClose={handleClose}
    title="Eliminar lista"
    showCloseButton
  >
    <View style={styles.content}>
      {Boolean(shoppingListName) && <Text category="b3">“{shoppingListName}”</Text>}
      <Button size="large" onPress={handleDelete}>
        Eliminar
      </Button>
      <Button appearance="outline" size="large" onPress={handleClose}>
        Cancelar
      </Button>
    </View>
  </BottomSheetModal>
);

const styles = StyleSheet.create({
  content: { ...sheetBody, gap: 12 },
});
