import { useStore } from 'react-redux';
import { multiply, subtract } from '@/domain/prices';
import { selectAnalyticsCartInfo } from '@/state/cart/cartSelectors';
import {
  analyticsAddToCart,
  analyticsDeleteFromCart,
  analyticsRemoveFromCart,
} from '@/state/cart/cartSlice';
import type { RootState } from '@/state/store';
import { logAnalyticsRemoveFromCart } from '@/utils/analytics';

interface Line {
  productId: string;
  price: number;
  quantity: number;
}

/** Keeps the bag as analytics events describe it in step with a line that the customer edits. */
export const useBagAnalytics = ({ productId, price, quantity }: Line) => {
  const { getState, dispatch } = useStore<RootState>();
  const getItems = () => selectAnalyticsCartInfo(getState()).items;
  const isKept = () => getItems().length > 0;
  return {
    addPiece: () => {
      if (isKept())
        dispatch(analyticsAddToCart({ item_id: productId, price, discount: 0, quantity: 1 }));
    },
    removePiece: () => {
      if (isKept()) dispatch(analyticsRemoveFromCart({ item_id: productId, price }));
    },
    removeLine: () => {
      const item = getItems().find(({ item_id }) => item_id === productId);
      if (!item) return;
      void logAnalyticsRemoveFromCart({
        currency: 'MXN',
        value: multiply(subtract(item.price, item.discount), item.quantity),
        items: [item],
      });
      dispatch(analyticsDeleteFromCart({ item_id: productId, price, quantity }));
    },
  };
};
