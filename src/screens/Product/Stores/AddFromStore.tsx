import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import type { SizeAvailability } from '@/domain/product';
import { getStoreOffer } from '@/domain/storeStock';
import { SizeChips } from '@/screens/Product/Sizes/SizeChips';
import {
  selectNearbyStoresState,
  selectProductSizeAvailabilities,
} from '@/state/product/productSelectors';
import { sheetPadding } from '@/theme/sheetPadding';

export interface PressedStore {
  storeId: number;
  /** What it has in the viewed size. */
  offer: ReturnType<typeof getStoreOffer>;
}

interface AddFromStoreProps {
  /** The store that she has pressed; the sheet is open as long as there is one. */
  store?: PressedStore;
  viewedSize: string;
  onClose: () => void;
  onAdd: (size: SizeAvailability) => void;
}

/** Offers what the pressed store has: the viewed size, others, or the way back to the list. */
export const AddFromStore = ({ store, onClose, ...props }: AddFromStoreProps) => (
  <BottomSheetModal
    isVisible={store !== undefined}
    handleClose={onClose}
    accessibilityLabel="Agregar a la bolsa"
    showCloseButton
  >
    {store && <Offer {...props} {...store} onClose={onClose} />}
  </BottomSheetModal>
);

const Offer = ({
  storeId,
  offer,
  viewedSize,
  onClose,
  onAdd,
}: AddFromStoreProps & PressedStore) => {
  const sizes = useSelector(selectProductSizeAvailabilities) ?? [];
  const { nearbyStores, otherStores } = useSelector(selectNearbyStoresState);
  const [sizeToAdd, setSizeToAdd] = useState(viewedSize);
  const storeName =
    nearbyStores.store_inventories.find(({ store_id }) => store_id === storeId)?.store_name ?? '';
  const chosen = sizes.find(({ size_label }) => size_label === sizeToAdd);
  const added = getStoreOffer(otherStores, sizes, sizeToAdd, storeId);

  return (
    <View style={styles.content}>
      <Text category="b8" role="heading" style={styles.title}>
        {offer.kind === 'none'
          ? `Este producto no está disponible en ninguna talla similar a ${viewedSize} en Tienda ${storeName}`
          : '¿Quieres agregar el producto a tu bolsa de compras?'}
      </Text>
      {offer.kind === 'others' && (
        <>
          <Text category="b2">
            {'Este producto '}
            <Text category="b11">
              {`no está disponible en Tienda ${storeName} en la talla ${viewedSize}, `}
            </Text>
            selecciona la talla que quieres agregar:
          </Text>
          <View>
            <SizeChips
              sizes={offer.sizes}
              selectedSize={sizeToAdd}
              handleSelectSize={({ size_label }) => setSizeToAdd(size_label)}
              renderOneSize
            />
          </View>
        </>
      )}
      {offer.kind === 'none' ? (
        <Button size="large" onPress={onClose}>
          Ver disponibilidad en otras tiendas
        </Button>
      ) : (
        <Button
          size="large"
          disabled={!chosen || added.kind !== 'wanted' || !added.isInStock}
          onPress={() => chosen && onAdd(chosen)}
        >
          Agregar a bolsa de compras
        </Button>
      )}
      <Button appearance="filled-inv" size="large" onPress={onClose}>
        Cancelar
      </Button>
    </View>
  );
};

const styles = StyleSheet.create({
  content: { ...sheetPadding, gap: 16 },
  title: { marginRight: 48 },
});
