import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import type { AvailableItem } from '@/state/multiOrder/rejectedInStoreOperations';
import { useAddProducts } from '@/state/multiOrder/useAddProducts';
import { useCanPayInStore } from '@/state/user/useCanPayInStore';
import { Colors } from '@/theme/colors';
import { sheetPadding } from '@/theme/sheetPadding';
import { logAnalyticsEvent } from '@/utils/analytics';

interface AvailableItemsModalProps {
  isVisible: boolean;
  items: AvailableItem[];
  handleClose: () => void;
  /** Everything is in the bag. */
  onAdded: () => void;
}

/** What the store didn't have can come to her home. */
export const AvailableItemsModal = ({
  isVisible,
  items,
  handleClose,
  onAdded,
}: AvailableItemsModalProps) => (
  <BottomSheetModal
    isVisible={isVisible && items.length > 0}
    handleClose={handleClose}
    accessibilityLabel="Productos disponibles para envío a domicilio"
  >
    <Offer reported={items} onClose={handleClose} onAdded={onAdded} />
  </BottomSheetModal>
);

interface OfferProps {
  reported: AvailableItem[];
  onClose: () => void;
  onAdded: () => void;
}

const Offer = ({ reported, onClose, onAdded }: OfferProps) => {
  /** What the bag hasn't taken yet. */
  const [items, setItems] = useState(reported);
  const { isAdding, add } = useAddProducts();
  const canPayInStore = useCanPayInStore();

  const addToBag = async () => {
    void logAnalyticsEvent('rejected_in_store_add_to_cart');
    const added = await add(items);
    if (!added) return;
    const left = items.filter(({ sku }) => !added.includes(sku));
    if (left.length === 0) onAdded();
    else setItems(left);
  };

  return (
    <View style={styles.sheet}>
      <CustomScrollView contentContainerStyle={styles.content}>
        <Text category="b3">
          Hemos registrado tu reporte de negados en tienda. Todos los productos a continuación están
          disponibles para envío a domicilio. Si deseas comprarlos ahora, podrás pagar{' '}
          {canPayInStore && 'en tienda o '}en línea
        </Text>
        <View>
          <Divider />
          <Line cells={['ID', 'Talla', 'Cantidad']} isHead />
          <Divider />
          {items.map(({ productId, size, quantity }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two rows may ask for the same
            <View key={index}>
              <Line cells={[productId, size, String(quantity)]} />
              <Divider />
            </View>
          ))}
        </View>
        <Text category="b3">
          Elige{' '}
          <Text category="b9" style={styles.pink}>
            Agregar a bolsa
          </Text>{' '}
          si deseas comprar alguno de los productos, de lo contrario, presiona en terminar
        </Text>
      </CustomScrollView>
      <View style={styles.buttons}>
        {isAdding ? (
          <ActivityIndicator />
        ) : (
          <>
            <Button size="large" testID="add-to-cart-button" onPress={() => void addToBag()}>
              Agregar a bolsa
            </Button>
            <Button appearance="outline" size="large" testID="add-to-cart-button" onPress={onClose}>
              Terminar
            </Button>
          </>
        )}
      </View>
    </View>
  );
};

const Line = ({ cells, isHead = false }: { cells: string[]; isHead?: boolean }) => (
  <View style={styles.line}>
    {cells.map((cell, column) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the columns never move
      <Text key={column} category={isHead ? 'b9' : 'b3'} style={styles.cell}>
        {cell}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  sheet: { ...sheetPadding, flexShrink: 1, gap: 16 },
  content: { gap: 16 },
  pink: { color: Colors.BRAND_PINK_500 },
  line: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  cell: { flex: 1 },
  // As high as the buttons, so that the sheet stands still.
  buttons: { minHeight: 124, justifyContent: 'center', gap: 12 },
});
