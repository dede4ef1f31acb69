import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { describeForStatistics, type ProductAnalytics } from '@/domain/productAnalytics';
import { selectAnalyticsSelectItem } from '@/state/cart/cartSelectors';
import { updateSelectItem } from '@/state/cart/cartSlice';
import {
  selectChosenSize,
  selectQuantity,
  selectSelectedProduct,
} from '@/state/product/productSelectors';
import type { AppDispatch, AppThunk } from '@/state/store';
import { logAnalyticsEvent, logAnalyticsSelectItem } from '@/utils/analytics';

/**
 * Tells statistics which product was seen, and once from where it was opened. Answers what the price
 * box says of it, with the chosen size and quantity.
 */
export const useProductReports = (priceRecord?: ProductAnalytics): ProductAnalytics | undefined => {
  const dispatch = useDispatch<AppDispatch>();
  const product = useSelector(selectSelectedProduct);
  const size = useSelector(selectChosenSize);
  const quantity = useSelector(selectQuantity);

  useEffect(() => {
    if (!product) return;
    void logAnalyticsEvent('view_item', {
      ecommerce: {
        detail: {
          products: [describeForStatistics(product)],
        },
      },
    });
  }, [product]);

  const [item] = priceRecord?.items ?? [];
  // The box of the former product may have spoken last.
  const record =
    priceRecord && item && item.item_id === product?.sku
      ? {
          ...priceRecord,
          items: [{ ...item, item_variant: String(size?.size ?? ''), quantity }] as [typeof item],
        }
      : undefined;

  const report = useEffectEvent(() => record && dispatch(reportSelection(record)));
  const isKnown = record !== undefined;
  useEffect(() => {
    if (!isKnown) return;
    report();
    // What comes next was opened another way.
    return () => void dispatch(updateSelectItem({}));
  }, [dispatch, isKnown]);

  return record;
};

const reportSelection =
  (record: ProductAnalytics): AppThunk =>
  (_dispatch, getState) => {
    const origin = selectAnalyticsSelectItem(getState());
    if (!Object.values(origin).some(Boolean)) return;
    void logAnalyticsSelectItem({ ...origin, items: record.items });
  };
