import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { sheetPadding } from '@/theme/sheetPadding';

interface DeleteItemsModalContentProps {
  title: string;
  description: string;
  confirmButtonText: string;
  onPress: () => void;
  onClose: () => void;
}

/** Asks before something is gone for good. */
export const DeleteItemsModalContent = ({
  title,
  description,
  confirmButtonText,
  onPress,
  onClose,
}: DeleteItemsModalContentProps) => (
  <View style={styles.content}>
    <Text category="t2" role="heading" style={styles.title}>
      {title}
    </Text>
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
  content: { ...sheetPadding, gap: 12 },
  title: { marginRight: 40 },
  buttons: { gap: 12, marginTop: 12 },
});
