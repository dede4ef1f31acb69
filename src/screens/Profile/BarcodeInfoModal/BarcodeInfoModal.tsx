import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

/** What the barcode of an order is for. It is open for as long as it is drawn. */
export const BarcodeInfoModal = ({ onClose }: { onClose: () => void }) => (
  <BottomSheetModal
    isVisible
    handleClose={onClose}
    swipeDirection={null}
    accessibilityLabel="Devolución en Tienda"
    showCloseButton
  >
    <CustomScrollView contentContainerStyle={styles.content}>
      <View style={styles.section}>
        <Text category="t2" role="heading">
          Devolución en Tienda
        </Text>
        <Text category="b11" style={styles.text}>
          En caso de necesitar una devolución, además de tus productos, tendrás que mostrar este
          código de barras en tienda
        </Text>
      </View>
    </CustomScrollView>
  </BottomSheetModal>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 26 },
  section: {
    gap: 12,
    paddingVertical: 24,
    borderBottomWidth: 1,
    borderBottomColor: Colors.GRAY_400,
  },
  text: { textAlign: 'left' },
});
