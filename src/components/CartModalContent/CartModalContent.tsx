import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { CartItem } from '@/components/CartItem/CartItem';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { openBag } from '@/routes/places';
import {
  cartItemsSelector,
  getAddedCartItemSelector,
  getCartTotalItemsFromQty,
  getTotalLoadingStateSelector,
  selectMultipleItemsStatus,
  selectNewItemStatus,
} from '@/state/cart/cartSelectors';
import { selectUserClientMode } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { sheetPadding } from '@/theme/sheetPadding';
import { Status } from '@/utils/status';
import { BagSummary } from './BagSummary';

interface CartModalContentProps {
  onClose: () => void;
  /** "multi" after several lines were added at once. */
  displayType?: 'single' | 'multi';
  /** What there is to say of it besides, once the bag has its prices. */
  children?: ReactNode;
}

/** What the sheet says after something went into the bag. */
export const CartModalContent = ({
  onClose,
  displayType = 'single',
  children,
}: CartModalContentProps) => {
  const status = useSelector(
    displayType === 'multi' ? selectMultipleItemsStatus : selectNewItemStatus,
  );
  const isCounting = useSelector(getTotalLoadingStateSelector);
  const lines = useSelector(cartItemsSelector());
  const pieces = useSelector(getCartTotalItemsFromQty);
  // After a refusal the sheet is on its way out, and has nothing to praise.
  const isLoading = isCounting || status === Status.LOADING || status === Status.FAILED;

  const lookIntoBag = () => {
    onClose();
    openBag();
  };

  return (
    <View style={styles.content}>
      {isLoading ? (
        <View style={[styles.loading, styles[displayType]]}>
          <ActivityIndicator />
        </View>
      ) : (
        <>
          <View style={styles.header} role="status">
            <CheckCircle width={32} height={32} color={Colors.BRAND_GREEN_700} />
            <Text category="b9">Agregado a tu bolsa</Text>
          </View>
          {displayType === 'multi' && lines.length > 1 ? (
            <BagSummary />
          ) : (
            <AddedItem isFromList={displayType === 'multi'} />
          )}
          {children}
        </>
      )}
      <View style={styles.buttons}>
        <Button size="large" testID="showBagItemsButtonTestID" onPress={lookIntoBag}>
          {`Ver bolsa ${!isLoading && pieces ? `(${pieces})` : ''}`}
        </Button>
        <Button
          appearance="filled-inv"
          size="large"
          testID="keepBuyingButtonTestID"
          onPress={onClose}
        >
          Seguir Comprando
        </Button>
      </View>
    </View>
  );
};

/**
 * Product pages tell what all its pieces cost together, lists what one does: as the bag has it, since
 * they don't reckon with promotions.
 */
const AddedItem = ({ isFromList }: { isFromList: boolean }) => {
  const item = useSelector(getAddedCartItemSelector());
  const lines = useSelector(cartItemsSelector());
  const line = isFromList ? lines.find(({ sku }) => sku === item?.sku) : undefined;
  const price = isFromList ? line?.price : (item?.price ?? 0);
  // The sheet comes by itself, and what she pays is not for the client who looks on.
  const isClientMode = useSelector(selectUserClientMode);
  return (
    <CartItem
      productId={item?.productId}
      name={item?.name ?? ''}
      image={item?.thumbnail ?? ''}
      price={isClientMode ? undefined : price}
      qty={isFromList ? item?.qty : 1}
      color={item?.attributes?.color || '-'}
      size={item?.attributes?.sizeLabel || '-'}
    />
  );
};

const styles = StyleSheet.create({
  content: { ...sheetPadding, flexShrink: 1, gap: 20 },
  loading: { height: 130, justifyContent: 'center' },
  // The sheet keeps its height when the bag has arrived.
  single: { marginVertical: 21 },
  multi: { marginVertical: -4 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  buttons: { gap: 12 },
});
