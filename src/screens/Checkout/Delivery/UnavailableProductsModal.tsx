import { StyleSheet, View } from 'react-native';
import { Exclamation } from '@/assets/icons/Exclamation';
import { CartItem } from '@/components/CartItem/CartItem';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import type { MissingLine } from '@/domain/availability';
import { Colors } from '@/theme/colors';
import { SimilarProductsList } from './SimilarProductsList';

interface UnavailableProductsModalProps {
  isVisible: boolean;
  /** Called with false by the close button and the back key. */
  setIsVisible: (isVisible: boolean) => void;
  cartItems: MissingLine[];
  /** Where substitutes are looked for; may be empty. */
  storeId: string;
  onDeleteCartItems: () => void;
}

/** What of the bag can't be had in the chosen way, and what could take its place. */
export const UnavailableProductsModal = ({
  isVisible,
  setIsVisible,
  cartItems,
  storeId,
  onDeleteCartItems,
}: UnavailableProductsModalProps) => {
  const isOne = cartItems.length === 1;
  const short = cartItems.filter(({ left }) => left > 0);
  const tellButton = () => {
    if (short.length > 0) {
      return isOne ? `Dejar ${tellPieces(cartItems[0])} en mi carrito` : 'Dejar sólo lo que hay';
    }
    return isOne
      ? 'Eliminar este artículo de mi carrito'
      : 'Eliminar estos articulos de mi carrito';
  };
  return (
    <BottomSheetModal
      accessibilityLabel="Productos no disponibles"
      isVisible={isVisible}
      handleClose={() => setIsVisible(false)}
      swipeDirection={null}
      showCloseButton
      fullScreen
    >
      <CustomScrollView style={styles.belowClose} contentContainerStyle={styles.content}>
        <View style={styles.badge}>
          <Exclamation width={32} height={32} color={Colors.BRAND_RED_600} />
        </View>
        <Text category="t2" role="heading" style={styles.centred}>
          {`Por el momento no contamos con disponibilidad suficiente de ${
            isOne ? 'este artículo' : 'estos artículos'
          } para garantizar el surtido de tu pedido `}
        </Text>
        <Text category="b5" style={[styles.centred, styles.quiet]}>
          {short.length === cartItems.length
            ? 'Quédate con las piezas que hay y te invitamos a buscar las demás en tu tienda favorita '
            : `Elimina ${
                isOne
                  ? 'el siguiente artículo y te invitamos a buscarlo'
                  : 'los siguientes artículos y te invitamos a buscarlos'
              } en tu tienda favorita `}
        </Text>
        {cartItems.map((line) => (
          <View key={line.sku}>
            <CartItem
              displayType="alternative"
              productId={line.productId}
              image={line.thumbnail}
              name={line.name}
              price={line.price}
              qty={Number(line.qty)}
              color={line.attributes.color || '-'}
              size={line.attributes.sizeLabel || '-'}
            />
            {line.left > 0 && (
              <Text category="b11" style={styles.short}>{`Sólo hay ${tellPieces(line)}`}</Text>
            )}
          </View>
        ))}
        <Button size="large" onPress={onDeleteCartItems}>
          {tellButton()}
        </Button>
        <SimilarProductsList productsList={cartItems} storeId={storeId} />
      </CustomScrollView>
    </BottomSheetModal>
  );
};

const tellPieces = ({ left }: Pick<MissingLine, 'left'> = { left: 0 }) =>
  left === 1 ? '1 pieza' : `${left} piezas`;

const styles = StyleSheet.create({
  // Nothing scrolls under the button that closes the sheet.
  belowClose: { marginTop: 44 },
  content: { gap: 16, padding: 16, paddingTop: 0 },
  badge: {
    alignSelf: 'center',
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: Colors.BRAND_RED_200,
  },
  centred: { textAlign: 'center' },
  short: { color: Colors.PRODUCTS_UNAVAILABLE },
  quiet: { color: Colors.GRAY_800 },
});
