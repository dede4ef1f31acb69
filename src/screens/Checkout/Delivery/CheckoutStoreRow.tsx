import { StyleSheet, View } from 'react-native';
import { Info } from '@/assets/icons/Info';
import { Divider } from '@/components/kit/Divider/Divider';
import { IconButton } from '@/components/kit/IconButton/IconButton';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import type { CartPickupStore } from '@/domain/pickupStores';
import { Colors } from '@/theme/colors';
import { tellShortage } from './tellShortage';

interface CheckoutStoreRowProps {
  data: CartPickupStore;
  /** From 0. */
  index: number;
  isChosen: boolean;
  disabled?: boolean;
  onChoose: () => void;
  /** Asks for more about the store. */
  onPressStore: () => void;
}

/** A store in which the order can be collected, and how much of the bag it has. */
export const CheckoutStoreRow = ({
  data,
  index,
  isChosen,
  disabled,
  onChoose,
  onPressStore,
}: CheckoutStoreRowProps) => {
  const { text, color } = describeStock(data);
  return (
    <>
      <View style={styles.row}>
        <Radio checked={isChosen} disabled={disabled} style={styles.radio} onPress={onChoose}>
          <View style={styles.texts}>
            <Text category="b4">{`${index + 1}. Tienda ${data.store_name}`}</Text>
            {data.distance !== undefined && (
              <Text category="b5" style={styles.quiet}>{`${data.distance}km lejos de ti`}</Text>
            )}
            {text && (
              <Text category="b11" style={{ color }}>
                {text}
              </Text>
            )}
          </View>
        </Radio>
        <IconButton label={`Información de la tienda ${data.store_name}`} onPress={onPressStore}>
          <Info width={16} height={16} color={Colors.GRAY_800} />
        </IconButton>
      </View>
      <Divider style={styles.divider} />
    </>
  );
};

const describeStock = ({
  allAvailable,
  allUnavailable,
  products = 0,
  unavailableProds,
}: CartPickupStore) => {
  if (allAvailable && allUnavailable) return {};
  if (allAvailable) {
    return { text: 'Todos los productos disponibles aquí', color: Colors.BRAND_GREEN_700 };
  }
  if (allUnavailable) {
    return { text: 'No hay productos disponibles aquí', color: Colors.ALL_PRODUCTS_UNAVAILABLE };
  }
  const missing =
    tellShortage(unavailableProds) ??
    `${products} ${products > 1 ? 'productos no disponibles' : 'producto no disponible'}`;
  return { text: `${missing} aquí`, color: Colors.PRODUCTS_UNAVAILABLE };
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  radio: { flex: 1, paddingVertical: 12 },
  texts: { flex: 1, gap: 4, marginLeft: 12 },
  quiet: { color: Colors.GRAY_800 },
  divider: { backgroundColor: Colors.GRAY_400 },
});
