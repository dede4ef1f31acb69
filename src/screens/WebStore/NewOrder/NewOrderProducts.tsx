import { useEffect, useEffectEvent, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { ProductRowsForm } from '@/components/ProductRowsForm/ProductRowsForm';
import { rowTitles } from '@/components/ProductRowsForm/rowTitles';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import { findChosenSize } from '@/domain/productRows';
import { getSociaStoreNewOrderProductsSizes } from '@/state/multiOrder/multiOrderOperations';
import { sociaStoreNewOrderSelector } from '@/state/multiOrder/multiOrderSelectors';
import { selectSellingTerms } from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { selectUserFavoriteStore } from '@/state/user/userStoreSelectors';
import { getMexicanDay } from '@/utils/dates';
import { useAppReturn } from '@/utils/useAppReturn';
import type { NewOrderValues } from './newOrderValues';
import type { useNewOrder } from './useNewOrder';

const PAUSE_MS = 1000;

interface NewOrderProductsProps
  extends Pick<ReturnType<typeof useNewOrder>, 'isWaiting' | 'changeItems' | 'removeItem'> {
  disabled: boolean;
  /** The order holds something. */
  hasItems: boolean;
}

export const NewOrderProducts = ({
  disabled,
  hasItems,
  isWaiting,
  changeItems,
  removeItem,
}: NewOrderProductsProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getValues } = useFormContext<NewOrderValues>();
  const readRows = () => getValues('search');
  const { sizes: products } = useSelector(sociaStoreNewOrderSelector);
  const storeId = useSelector(selectUserSelStore);
  const storeName = useSelector(selectUserFavoriteStore);

  const lookUp = (productId: string, index: number) =>
    void dispatch(getSociaStoreNewOrderProductsSizes(productId, index, false));

  // Another store has other sizes.
  const lookUpAgain = useEffectEvent(() => {
    for (const [index, { productId }] of products.entries()) {
      if (productId) lookUp(productId, index);
    }
  });
  useEffect(() => {
    if (storeId) lookUpAgain();
  }, [storeId]);

  // Rows that come back after the phone has ended the app, or whose sizes came late: nothing that she types
  // asks for it.
  const askForTotal = useEffectEvent(() => {
    const wanted = readRows().flatMap((row, index) =>
      row.size && Number(row.quantity) > 0 ? [findChosenSize(row, products[index])] : [],
    );
    // The other store may have none of them.
    const isDue = isWaiting || (!hasItems && wanted.length > 0);
    if (isDue && wanted.every(Boolean)) changeItems(readRows);
  });
  useEffect(() => {
    if (products.length > 0) askForTotal();
  }, [products]);

  // A client haggles, and she changes her margin on the product's page, or she comes back the next day, when
  // a promotion is over: the total follows.
  const [day, setDay] = useState(() => getMexicanDay(Date.now()));
  useAppReturn(() => setDay(getMexicanDay(Date.now())));
  const terms = `${useSelector(selectSellingTerms)} ${day}`;
  const askAgain = useEffectEvent(() => {
    if (hasItems) changeItems(readRows);
  });
  useEffect(() => {
    if (terms) askAgain();
  }, [terms]);

  return (
    <View style={styles.products}>
      <Text category="t2" role="heading">
        Productos
      </Text>
      <View style={styles.store}>
        <Text category="b9">Tallas disponibles en:</Text>
        <StoreSelect disabled={disabled} />
      </View>
      <ProductRowsForm
        products={products}
        titles={rowTitles}
        debounceTime={PAUSE_MS}
        handleSearch={lookUp}
        storeName={storeName}
        removeItem={(index) => removeItem(index, readRows())}
        onItemChange={() => changeItems(readRows)}
        disabled={disabled || storeId === undefined}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  products: { gap: 16, marginVertical: 20 },
  store: { gap: 8 },
});
