import { useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { KeptForm } from '@/components/kit/Form/KeptForm';
import { ProductRowList } from '@/components/ProductRowsForm/ProductRowList';
import { rowTitles } from '@/components/ProductRowsForm/rowTitles';
import { useProductRows } from '@/components/ProductRowsForm/useProductRows';
import { ShoppingListModal } from '@/components/ShoppingListModal/ShoppingListModal';
import { isTooManyOfOne } from '@/domain/cartRestrictions';
import {
  findChosenSize,
  type ProductQuantityRow,
  type ProductRowsValues,
} from '@/domain/productRows';
import { cartItemsSelector } from '@/state/cart/cartSelectors';
import { getProductsSizes, type MultiOrderItem } from '@/state/multiOrder/multiOrderOperations';
import { getMultiOrderSelector } from '@/state/multiOrder/multiOrderSelectors';
import { multiOrderRemove } from '@/state/multiOrder/multiOrderSlice';
import { useAddProducts } from '@/state/multiOrder/useAddProducts';
import { selectIsSavingToList } from '@/state/shoppingList/shoppingListSelectors';
import { setMultipleItems } from '@/state/shoppingList/shoppingListSlice';
import type { AppDispatch } from '@/state/store';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';
import { showToastSuccess } from '@/utils/toast';

interface MultiOrderFormProps {
  debounceTime: number;
  /** Everything is in the bag. */
  onAdded: () => void;
}

export const MultiOrderForm = ({ debounceTime, onAdded }: MultiOrderFormProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { sizes: products } = useSelector(getMultiOrderSelector);
  const bag = useSelector(cartItemsSelector());
  const { getValues, handleSubmit, setError } = useFormContext<ProductRowsValues>();
  const rows = useProductRows((index) => dispatch(multiOrderRemove({ index })));
  const { isAdding, waiting, add } = useAddProducts();
  const [isListOpen, setListOpen] = useState(false);
  const [isListed, setListed] = useState(false);
  const isSaving = useSelector(selectIsSavingToList) && isListed;
  const isBusy = isAdding || isSaving;

  /** The form takes no row without a size of its product. */
  const formatItems = (wanted: ProductQuantityRow[]): MultiOrderItem[] =>
    wanted.flatMap((row, index) => {
      const sku = findChosenSize(row, products[index])?.id;
      return sku ? [{ productId: row.productId, sku, quantity: Number(row.quantity) }] : [];
    });

  const findWaiting = (): ProductRowsValues => ({
    search: getValues('search').filter((row, index) =>
      waiting.includes(findChosenSize(row, products[index])?.id ?? ''),
    ),
  });

  const removeRow = (id: string) => {
    const productId = products[rows.ids.indexOf(id)]?.productId;
    rows.remove(id);
    if (productId) showToastSuccess(`Su producto ${productId} fue retirado de Multipedido`);
  };

  /** What has arrived goes, so that neither trying again nor the next client's order doubles it. */
  const keepOthers = (haveArrived: boolean[]) => {
    // Those behind keep their places.
    for (const id of rows.ids.filter((_, index) => haveArrived[index]).reverse()) rows.remove(id);
  };

  /** Each row may look right where several ask for the same size, or the bag has some already. */
  const markTooMany = (items: MultiOrderItem[]) => {
    const piecesOf = (size: string) =>
      items.reduce((sum, { sku, quantity }) => (sku === size ? sum + quantity : sum), 0);
    const places = items.flatMap(({ sku }, index) =>
      isTooManyOfOne({ sku, qty: piecesOf(sku) }, bag) ? [index] : [],
    );
    for (const index of places) {
      const shouldFocus = index === places[0];
      setError(`search.${index}.quantity`, { type: 'max' }, { shouldFocus });
    }
  };

  const addToBag = handleSubmit(async ({ search }) => {
    Keyboard.dismiss();
    const items = formatItems(search);
    markTooMany(items);
    const added = await add(items);
    if (!added) return;
    const areInBag = items.map(({ sku }) => added.includes(sku));
    if (areInBag.every(Boolean)) onAdded();
    else keepOthers(areInBag);
  });

  const openLists = handleSubmit((values) => {
    Keyboard.dismiss();
    dispatch(setMultipleItems(formatItems(values.search)));
    setListed(true);
    setListOpen(true);
  });

  return (
    <>
      <HeldForm />
      <KeptForm
        storageKey={STORAGE_IDENTIFIERS.UNSENT_PRODUCTS}
        mayBeSent={isSaving || (isAdding && waiting.length === 0)}
        unsent={isAdding ? findWaiting() : undefined}
      />
      <ProductRowList
        rows={{ ...rows, remove: removeRow }}
        products={products}
        titles={rowTitles}
        quantityPlaceholder="1"
        debounceTime={debounceTime}
        handleSearch={(productId, index) => void dispatch(getProductsSizes(productId, index))}
        disabled={isBusy}
      />
      <View style={styles.buttons}>
        <Button
          size="large"
          testID="add-to-cart-button"
          isLoading={isBusy}
          onPress={() => void addToBag()}
        >
          Agregar a bolsa
        </Button>
        <Button
          appearance="outline"
          size="large"
          isLoading={isBusy}
          onPress={() => void openLists()}
        >
          Agregar productos a lista de compras
        </Button>
      </View>
      <ShoppingListModal
        isVisible={isListOpen}
        handleClose={() => setListOpen(false)}
        onSaved={keepOthers}
      />
    </>
  );
};

const styles = StyleSheet.create({ buttons: { gap: 12 } });
