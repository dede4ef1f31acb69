import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { sheetBody } from '@/theme/sheetPadding';

interface QuestionSheetProps {
  isVisible: boolean;
  title: string;
  text: string;
  action: string;
  onClose: () => void;
  onPress: () => void;
}

/** Says what she should know, before she goes on. */
export const QuestionSheet = ({
  isVisible,
  title,
  text,
  action,
  onClose,
  onPress,
}: QuestionSheetProps) => (
  <BottomSheetModal isVisible={isVisible} handleClose={onClose} title={title} showCloseButton>
    <View style={styles.content}>
      <Text category="b3">{text}</Text>
      <Button size="large" style={styles.button} onPress={onPress}>
        {action}
      </Button>
    </View>
  </BottomSheetModal>
);

const styles = StyleSheet.create({
  content: { ...sheetBody, gap: 12 },
  button: { marginTop: 8 },
});
