import type { CustomerNumber } from '@/domain/customer';
import {
  createStockAlert,
  deleteStockAlert,
  getStockAlerts,
  getStockAlertsPreferences,
  type NotificationMethod,
  type StockAlert,
  updateStockAlertsPreferences,
} from '@/services/stockAlertService';
import { change, load } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import { showToast, showToastError } from '@/utils/toast';
import { beginForProduct } from './beginForProduct';
import {
  createStockAlertStatus,
  deleteStockAlertStatus,
  setStockAlerts,
  setStockAlertsPreferences,
  updateStockAlertsStatus,
} from './productSlice';

const alertRequests = latestOfCustomer();
const preferenceRequests = latestOfCustomer();

/** The customer's alerts for the product on show. */
export const fetchStockAlerts = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { user, product } = getState();
  const sku = product.selectedProduct?.sku;
  if (!user.customerId || !sku) return;
  const isAwaited = beginForProduct(alertRequests, getState);
  dispatch(updateStockAlertsStatus(Status.LOADING));
  try {
    const alerts = await getStockAlerts(user.customerId, sku);
    if (!isAwaited()) return;
    dispatch(setStockAlerts(alerts));
    dispatch(updateStockAlertsStatus(Status.SUCCESS));
  } catch {
    if (!isAwaited()) return;
    showToastError('No pudimos obtener las alertas de stock');
    dispatch(updateStockAlertsStatus(Status.FAILED));
  }
};

export const createProductStockAlert =
  (
    customerId: CustomerNumber,
    storeId: number,
    productId: string,
    sku: string,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(createStockAlertStatus(Status.LOADING));
    try {
      if (!sku) throw new Error('A size without a SKU has no alerts');
      await createStockAlert(customerId, storeId, productId, sku);
      void dispatch(fetchStockAlerts());
      dispatch(createStockAlertStatus(Status.SUCCESS));
      showToast({
        type: 'success',
        text1: '¡Alerta activada con éxito!',
        visibilityTime: 3000,
      });
    } catch {
      showToastError('No se pudo crear la alerta');
      dispatch(createStockAlertStatus(Status.FAILED));
    }
  };

export const deleteProductStockAlert =
  (customerId: CustomerNumber, alertId: StockAlert['id']): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(deleteStockAlertStatus(Status.LOADING));
    try {
      await deleteStockAlert(customerId, alertId);
      void dispatch(fetchStockAlerts());
      dispatch(deleteStockAlertStatus(Status.SUCCESS));
      showToastError('Alerta desactivada');
    } catch {
      showToastError('No se pudo eliminar la alerta');
      dispatch(deleteStockAlertStatus(Status.FAILED));
    }
  };

/** How the customer wants to hear of her alerts. */
export const fetchStockAlertsPreferences = () =>
  load(preferenceRequests, {
    read: (state) => getStockAlertsPreferences(selectUserCustomerId(state)),
    done: setStockAlertsPreferences,
    failure: 'No pudimos obtener las preferencias de las alertas',
  });

/** The way that she chooses takes the place of the one before. */
export const toggleStockAlertsPreferences = (method: NotificationMethod) =>
  change({
    record: 'alert preferences',
    send: (state) => updateStockAlertsPreferences(selectUserCustomerId(state), method),
    done: () => fetchStockAlertsPreferences(),
    failure: 'Error al actualizar las preferencias',
  });
