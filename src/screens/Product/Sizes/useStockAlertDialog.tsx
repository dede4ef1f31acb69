import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { StockAlert } from '@/services/stockAlertService';
import { selectSelectedProduct } from '@/state/product/productSelectors';
import {
  createProductStockAlert,
  deleteProductStockAlert,
} from '@/state/product/stockAlertOperations';
import type { AppDispatch } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { NotificationModal } from './NotificationModal';

/** A size in a store, and the alert that there is for it. */
interface AlertSubject {
  sku: string;
  storeId: number;
  alertId?: StockAlert['id'];
}

/** Sets an alert for a size or takes it back, once she has confirmed. */
export const useStockAlertDialog = () => {
  const dispatch = useDispatch<AppDispatch>();
  const customerId = useSelector(selectUserCustomerId);
  const productId = useSelector(selectSelectedProduct)?.sku;
  const [subject, setSubject] = useState<AlertSubject>();
  const close = () => setSubject(undefined);

  const submit = () => {
    close();
    if (!subject || !productId) return;
    const { sku, storeId, alertId } = subject;
    if (alertId === undefined) {
      void dispatch(createProductStockAlert(customerId, storeId, productId, sku));
    } else {
      void dispatch(deleteProductStockAlert(customerId, productId, alertId));
    }
  };

  return {
    openDialog: setSubject,
    dialog: (
      <NotificationModal
        visible={subject !== undefined}
        isSubscribing={subject?.alertId === undefined}
        onClose={close}
        onSubmit={submit}
      />
    ),
  };
};
