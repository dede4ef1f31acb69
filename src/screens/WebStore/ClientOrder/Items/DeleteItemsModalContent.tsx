import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { sheetBody } from '@/theme/sheetPadding';

interface DeleteItemsModalContentProps {
  description: string;
  confirmButtonText: string;
  onPress: () => void;
  onClose: () => void;
}

/** Asks before something is gone for good. */
export const DeleteItemsModalContent = ({
  description,
  confirmButtonText,
  onPress,
  onClose,
}: DeleteItemsModalContentProps) => (
  <View style={styles.content}>
    <Text category="b2">{description}</Text>
    <View style={styles.buttons}>
      <Button testID="showBagItemsButtonTestID" onPress={onPress}>
        {confirmButtonText}
      </Button>
      <Button appearance="filled-inv" testID="keepBuyingButtonTestID" onPress={onClose}>
        Cancelar
      </Button>
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { ...sheetBody, gap: 12 },
  buttons: { gap: 12, marginTop: 12 },
});
