import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Form } from '@/components/kit/Form/Form';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { KeptForm } from '@/components/kit/Form/KeptForm';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { ProductRowsForm } from '@/components/ProductRowsForm/ProductRowsForm';
import { rowTitles } from '@/components/ProductRowsForm/rowTitles';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import { emptyProductRow, type ProductRowsValues } from '@/domain/productRows';
import type { StoreRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { getRejectedInStoreProductsSizes } from '@/state/multiOrder/multiOrderOperations';
import { rejectedInStoreSelector } from '@/state/multiOrder/multiOrderSelectors';
import {
  rejectedInStoreItemRemove,
  rejecterInStoreClear,
} from '@/state/multiOrder/multiOrderSlice';
import {
  type AvailableItem,
  reportRejectedInStore,
} from '@/state/multiOrder/rejectedInStoreOperations';
import type { AppDispatch } from '@/state/store';
import { selectUserFavoriteStore } from '@/state/user/userStoreSelectors';
import { Colors } from '@/theme/colors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';
import { showToastSuccess } from '@/utils/toast';
import { useLatest } from '@/utils/useLatest';
import { AvailableItemsModal } from './AvailableItemsModal';

interface RejectedInStoreScreenProps extends TabScreenProps<StoreRoutes, 'RejectedInStore'> {
  debounceTime?: number;
}

/** Tells the shop what a store didn't have, and offers to send it home. */
export const RejectedInStoreScreen = ({
  navigation,
  debounceTime = 800,
}: RejectedInStoreScreenProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { sizes: products } = useSelector(rejectedInStoreSelector);
  const storeName = useSelector(selectUserFavoriteStore);
  const [isReporting, setReporting] = useState(false);
  const [reported, setReported] = useState<ProductRowsValues>();
  const [items, setItems] = useState<AvailableItem[]>([]);
  const [isOfferOpen, setOfferOpen] = useState(false);
  const reports = useLatest();

  useEffect(() => () => void dispatch(rejecterInStoreClear()), [dispatch]);

  const removeItem = (index: number) => {
    const productId = products[index]?.productId;
    dispatch(rejectedInStoreItemRemove({ index }));
    if (productId) showToastSuccess(`Su producto ${productId} fue retirado del reporte`);
  };

  const report = async (rows: ProductRowsValues) => {
    void logAnalyticsEvent('rejected_in_store_report');
    Keyboard.dismiss();
    const isHere = reports.begin();
    setReporting(true);
    const outcome = await dispatch(reportRejectedInStore(rows.search));
    if (!isHere()) return;
    setReporting(false);
    if (outcome.how !== 'done') return;
    setReported(rows);
    setItems(outcome.answer);
    if (outcome.answer.length > 0) setOfferOpen(true);
    else showToastSuccess('Hemos registrado tu reporte de negados en tienda.');
  };

  return (
    <>
      <Form<ProductRowsValues>
        mode="onSubmit"
        defaultValues={{ search: [emptyProductRow] }}
        isLoading={isReporting}
        onSubmit={report}
        frame={(fields, button) => (
          <Screen contentStyle={styles.content} footer={button}>
            <Text category="t2" role="heading">
              Pedidos negados en tienda
            </Text>
            <StoreSelect
              customComponent={
                <Text category="b3">
                  Reporta aquí la mercancía que no encontraste en{' '}
                  <Text category="b3" style={styles.store}>
                    {storeName || 'tu tienda'}
                  </Text>{' '}
                  y consulta disponibilidad para entrega a domicilio
                </Text>
              }
            />
            {fields}
          </Screen>
        )}
      >
        <HeldForm sent={reported} />
        <KeptForm storageKey={STORAGE_IDENTIFIERS.UNSENT_MISSING} />
        <ProductRowsForm
          products={products}
          titles={rowTitles}
          debounceTime={debounceTime}
          handleSearch={(productId, index) =>
            void dispatch(getRejectedInStoreProductsSizes(productId, index))
          }
          removeItem={removeItem}
          disabled={isReporting}
        />
      </Form>
      <AvailableItemsModal
        isVisible={isOfferOpen}
        items={items}
        handleClose={() => setOfferOpen(false)}
        onAdded={() => {
          setOfferOpen(false);
          navigation.goBack();
          navigation.navigate(Routes.CheckoutFlow, { screen: Routes.CartList });
        }}
      />
    </>
  );
};

const styles = StyleSheet.create({
  content: { gap: 20 },
  store: { color: Colors.BRAND_BLUE_500, textDecorationLine: 'underline' },
});
