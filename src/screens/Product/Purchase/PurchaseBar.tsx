import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { getCartNewItemLoadingStateSelector } from '@/state/cart/cartSelectors';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import {
  selectCanBuy,
  selectChosenSize,
  selectIsNextArrival,
  selectIsSoldOut,
} from '@/state/product/productSelectors';
import { Colors } from '@/theme/colors';

interface PurchaseBarProps {
  addToBag: () => void;
  addToList: () => void;
}

/** What can be done with the chosen size, always in reach. */
export const PurchaseBar = ({ addToBag, addToList }: PurchaseBarProps) => {
  const isSignedIn = useSelector(selectIsLoggedUser);
  const canBuy = useSelector(selectCanBuy);
  const isSoldOut = useSelector(selectIsSoldOut);
  const isNextArrival = useSelector(selectIsNextArrival);
  const isChosen = useSelector(selectChosenSize) !== undefined;
  const isAdding = useSelector(getCartNewItemLoadingStateSelector);
  return (
    <View style={styles.bar}>
      {isSignedIn && (
        <Way caption="Para ir a comprar directo en tienda">
          <Button
            appearance="outline"
            style={styles.button}
            disabled={!isChosen}
            onPress={addToList}
          >
            Agregar a lista
          </Button>
        </Way>
      )}
      <Way caption={isSoldOut || isNextArrival ? undefined : 'Para comprar o apartar'}>
        <Button style={styles.button} disabled={!canBuy} isLoading={isAdding} onPress={addToBag}>
          Agregar a bolsa
        </Button>
      </Way>
    </View>
  );
};

const Way = ({ caption, children }: { caption?: string; children: ReactNode }) => (
  <View style={styles.way}>
    {caption && (
      <Text category="b15" style={styles.caption}>
        {caption}
      </Text>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  way: { flex: 1, gap: 4 },
  // Both fit into one line on a narrow phone.
  button: { paddingHorizontal: 4 },
  caption: { fontSize: 11, lineHeight: 14, textAlign: 'center', color: Colors.GRAY_800 },
});
