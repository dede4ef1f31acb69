import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { CartModalContent } from '@/components/CartModalContent/CartModalContent';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Text } from '@/components/kit/Text/Text';
import { ShoppingListModal } from '@/components/ShoppingListModal/ShoppingListModal';
import {
  selectChosenSize,
  selectCurrentPromo,
  selectQuantity,
  selectSelectedProduct,
} from '@/state/product/productSelectors';
import { Colors } from '@/theme/colors';
import { logAnalyticsEvent } from '@/utils/analytics';
import type { useSheets } from '@/utils/useSheets';
import { Catalogs } from './Attributes/Catalogs';
import { UnavailableModalContent } from './Attributes/UnavailableModalContent';
import { SociaPrice } from './Margins/SociaPrice';
import { NotInStore } from './Purchase/NotInStore';
import type { PurchaseSheet, usePurchase } from './Purchase/usePurchase';
import { StoresAvailability } from './Stores/StoresAvailability';

export type ProductSheet = PurchaseSheet | 'stores' | 'catalogs' | 'memberPrice' | 'marginSaved';

interface ProductSheetsProps {
  sheets: ReturnType<typeof useSheets<ProductSheet>>;
  purchase: ReturnType<typeof usePurchase>;
  /** Opens the page of another product. */
  openProduct: (urlKey: string) => void;
}

/** Everything that rises over a product's page; one at a time. */
export const ProductSheets = ({
  sheets: { sheet, showSheet, closeSheet },
  purchase,
  openProduct,
}: ProductSheetsProps) => {
  const product = useSelector(selectSelectedProduct);
  const size = useSelector(selectChosenSize);
  const quantity = useSelector(selectQuantity);
  const currentPromo = useSelector(selectCurrentPromo);

  const areStoresOpen = sheet === 'stores';
  useEffect(() => {
    if (!areStoresOpen) return;
    const report = (open: boolean) =>
      void logAnalyticsEvent('productViewStoreAvailability', { open });
    report(true);
    return () => report(false);
  }, [areStoresOpen]);

  const close = (name: ProductSheet) => ({
    isVisible: sheet === name,
    handleClose: () => closeSheet(name),
  });

  return (
    <>
      <BottomSheetModal {...close('added')} accessibilityLabel="Agregar a tu bolsa">
        <CartModalContent onClose={() => closeSheet('added')} />
      </BottomSheetModal>
      <BottomSheetModal
        {...close('unavailable')}
        accessibilityLabel="Sin disponibilidad suficiente"
        showCloseButton
      >
        <UnavailableModalContent
          addToBag={purchase.addFromOtherStore}
          openAvailability={() => showSheet('stores')}
        />
      </BottomSheetModal>
      <BottomSheetModal
        {...close('notInStore')}
        accessibilityLabel="No está en tu tienda preferida"
        showCloseButton
      >
        <NotInStore
          addToBag={purchase.addToBag}
          openStores={() => showSheet('stores')}
          onClose={() => closeSheet('notInStore')}
        />
      </BottomSheetModal>
      <BottomSheetModal
        {...close('stores')}
        title="Disponibilidad en tiendas"
        showCloseButton
        fullScreen
      >
        {product && (
          <StoresAvailability
            artID={product.sku}
            selectedSize={size?.size_label}
            onAddToCart={purchase.addFromStores}
          />
        )}
      </BottomSheetModal>
      <BottomSheetModal {...close('catalogs')} title="Seleccione el catálogo" showCloseButton>
        <Catalogs
          onOpen={(urlKey) => {
            closeSheet('catalogs');
            openProduct(urlKey);
          }}
        />
      </BottomSheetModal>
      <BottomSheetModal
        {...close('memberPrice')}
        accessibilityLabel="Detalles de precio de soci@"
        showCloseButton
      >
        {product?.children.length ? (
          <SociaPrice
            selectedSizeSku={size?.sku}
            currentPromo={currentPromo}
            handleOnPress={() => closeSheet('memberPrice')}
            onSaved={() => showSheet('marginSaved')}
          />
        ) : (
          <Text category="b8" style={styles.noPrice}>
            Sin Precio Disponible
          </Text>
        )}
      </BottomSheetModal>
      <BottomSheetModal {...close('marginSaved')} accessibilityLabel="Margen guardado" autoClose>
        <View role="status" style={styles.saved}>
          <CheckCircle width={32} height={32} color={Colors.BRAND_GREEN_700} />
          <Text category="b8" style={styles.savedText}>
            {'Margen de beneficio guardado\n con éxito!'}
          </Text>
        </View>
      </BottomSheetModal>
      <ShoppingListModal {...close('list')} item={size && { sku: size.sku, qty: quantity }} />
    </>
  );
};

const styles = StyleSheet.create({
  noPrice: { padding: 32, textAlign: 'center' },
  saved: { alignItems: 'center', gap: 12, padding: 32 },
  savedText: { textAlign: 'center' },
});
