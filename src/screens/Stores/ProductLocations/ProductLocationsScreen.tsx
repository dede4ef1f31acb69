import { useEffect, useState } from 'react';
import { FormProvider, useFieldArray, useForm, useWatch } from 'react-hook-form';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { AddButton } from '@/components/kit/AddButton/AddButton';
import { Button } from '@/components/kit/Button/Button';
import { KeptForm } from '@/components/kit/Form/KeptForm';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import { emptyProductRow } from '@/domain/productRows';
import {
  clearStoreProducts,
  findStoreProducts,
} from '@/state/productLocations/productLocationsOperations';
import { getProductsInfo } from '@/state/productLocations/productLocationsSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { selectSelectedStoreData } from '@/state/user/userStoreSelectors';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';
import { ProductsCorridas } from './ProductsCorridas';
import { StoreLocationInputs } from './StoreLocationInputs';

const emptyForm = { search: [emptyProductRow] };

/** Where products stand inside the store that she visits. */
export const ProductLocationsScreen = () => {
  const dispatch = useDispatch<AppDispatch>();
  const storeId = useSelector(selectUserSelStore);
  const { storeData: store } = useSelector(selectSelectedStoreData);
  const { status, products } = useSelector(getProductsInfo);
  const [isStoreMissing, setStoreMissing] = useState(false);
  const form = useForm({ defaultValues: emptyForm });
  const { fields, append, remove } = useFieldArray({ control: form.control, name: 'search' });
  const rows = useWatch({ control: form.control, name: 'search' });
  const isEmpty = rows.every(({ productId }) => !productId);
  const { errors } = form.formState;
  // Beside filled rows, the empty ones don't count.
  const hasErrors = rows.some(
    ({ productId }, index) => (productId || isEmpty) && errors.search?.[index],
  );

  // Another store has other shelves.
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was found goes with its store
  useEffect(() => () => void dispatch(clearStoreProducts()), [dispatch, storeId]);

  const search = form.handleSubmit(({ search: rows }) => {
    Keyboard.dismiss();
    setStoreMissing(!store);
    if (!store) return;
    const wanted = rows.map(({ productId }) => ({ product_id: Number(productId) }));
    void dispatch(findStoreProducts(store.id, wanted));
  });

  const handleSearch = () => {
    if (!isEmpty) remove(rows.flatMap(({ productId }, index) => (productId ? [] : index)));
    void search();
  };

  const clear = () => {
    dispatch(clearStoreProducts());
    form.reset(emptyForm);
  };

  return (
    <Screen
      contentStyle={styles.content}
      footer={
        <Button
          size="large"
          aria-label="Buscar"
          disabled={hasErrors || storeId === undefined}
          accessoryLeft={status === Status.LOADING && <ActivityIndicator color={Colors.WHITE} />}
          onPress={handleSearch}
        >
          {status === Status.LOADING ? null : 'Buscar'}
        </Button>
      }
    >
      <Text category="b3">Localiza tus productos en la tienda de tu preferencia</Text>
      <View style={styles.field}>
        <Text category="b9">Selecciona una tienda</Text>
        <StoreSelect status={isStoreMissing && !store ? 'danger' : 'basic'} />
      </View>
      <FormProvider {...form}>
        <KeptForm storageKey={STORAGE_IDENTIFIERS.SOUGHT_PRODUCTS} />
        <View>
          <Text category="b9" style={styles.label}>
            Ingresa ID
          </Text>
          {fields.map(({ id }, index) => (
            <StoreLocationInputs key={id} index={index} disabled={storeId === undefined} />
          ))}
          <AddButton
            label="Agregar otro producto"
            testID="add-product-button"
            onPress={() => append(emptyProductRow)}
          />
        </View>
      </FormProvider>
      {products.length > 0 && (
        <View>
          <ProductsCorridas products={products} />
          <Button appearance="filled-inv" size="large" style={styles.clear} onPress={clear}>
            Borrar búsqueda
          </Button>
        </View>
      )}
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { gap: 20 },
  field: { gap: 8 },
  label: { marginBottom: 8 },
  clear: { marginTop: 20 },
});
