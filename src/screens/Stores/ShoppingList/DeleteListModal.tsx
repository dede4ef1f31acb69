import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { sheetPadding } from '@/theme/sheetPadding';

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
    accessibilityLabel="Eliminar lista"
    showCloseButton
  >
    <View style={styles.content}>
      <View style={styles.texts}>
        <Text category="t2" role="heading">
          Eliminar lista
        </Text>
        {Boolean(shoppingListName) && <Text category="b3">“{shoppingListName}”</Text>}
      </View>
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
  content: { ...sheetPadding, gap: 12 },
  texts: { gap: 8, marginBottom: 12 },
});
