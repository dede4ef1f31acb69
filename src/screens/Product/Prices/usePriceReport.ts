import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { findCustomAttribute } from '@/domain/attributes';
import type { PriceBox } from '@/domain/priceBox';
import { subtract } from '@/domain/prices';
import type { ProductFull } from '@/domain/product';
import type { ProductAnalytics } from '@/domain/productAnalytics';
import { selectAnalyticsSelectItem } from '@/state/cart/cartSelectors';
import type { RootState } from '@/state/store';
import { logAnalyticsViewItem, logAnalyticsViewPromotion } from '@/utils/analytics';

const describe = (
  product: ProductFull,
  { price, value, coupon }: PriceBox['report'],
  storeName: string,
): ProductAnalytics => {
  const [item_category, ...deeper] = (product.category_path ?? []).map(({ name }) => name);
  const isReduced = price > value && value > 0;
  return {
    currency: 'MXN',
    value,
    items: [
      {
        ...{ index: 1, quantity: 1, price, coupon },
        item_id: product.sku,
        item_name: product.name,
        affiliation: storeName,
        discount: isReduced ? subtract(price, value) : 0,
        item_brand: findCustomAttribute('marca_corvessa', product) ?? '',
        item_category: item_category ?? '',
        item_category2: deeper[0] ?? '',
        item_category3: deeper[1] ?? '',
        item_category4: deeper[2] ?? '',
        item_category5: deeper[3] ?? '',
        item_list_name: findCustomAttribute('seccion', product) ?? '',
        item_variant: '',
      },
    ],
  };
};

/** Reports that the product was seen at this price, and hands the record on for what follows. */
export const usePriceReport = (
  product: ProductFull | null,
  box: PriceBox | null,
  storeName: string,
  onChange: (record: ProductAnalytics) => void,
): void => {
  const { getState } = useStore<RootState>();
  const record = product && box && describe(product, box.report, storeName);
  const key = JSON.stringify(record);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the key stands for the whole record
  useEffect(() => {
    if (!record) return;
    onChange(record);
    const { value, items } = record;
    const [{ price, coupon }] = items;
    if (!storeName || !value || !price) return;
    const { carrousel, fast_view, pop_up } = selectAnalyticsSelectItem(getState());
    void logAnalyticsViewItem({ ...record, carrousel, fast_view, pop_up });
    if (!coupon) return;
    void logAnalyticsViewPromotion({
      ...{ promotion_id: '', creative_slot: '' },
      ...{ promotion_name: coupon, creative_name: coupon, items },
    });
  }, [key]);
};
