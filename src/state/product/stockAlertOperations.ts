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
import { change, load, type Outcome } from '@/state/operations';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import { forProduct } from './forProduct';
import { selectSelectedProduct } from './productSelectors';
import {
  createStockAlertStatus,
  deleteStockAlertStatus,
  setStockAlerts,
  setStockAlertsPreferences,
  updateStockAlertsStatus,
} from './productSlice';

const alertRequests = forProduct(latestOfCustomer);
const preferenceRequests = latestOfCustomer();

/** The customer's alerts for the product on show. */
export const fetchStockAlerts =
  (): AppThunk<Promise<Outcome<StockAlert[]>>> => async (dispatch, getState) => {
    const { user, product } = getState();
    const sku = product.selectedProduct?.sku;
    if (!user.customerId || !sku) return { how: 'late' };
    return dispatch(
      load(alertRequests(getState), {
        begin: () => updateStockAlertsStatus(Status.LOADING),
        read: () => getStockAlerts(user.customerId, sku),
        done: (alerts) => (dispatch) => {
          dispatch(setStockAlerts(alerts));
          dispatch(updateStockAlertsStatus(Status.SUCCESS));
        },
        fail: () => updateStockAlertsStatus(Status.FAILED),
        failure: 'No pudimos obtener las alertas de stock',
      }),
    );
  };

const ALERTS = 'stock alerts';
const findProductName = (state: RootState) => selectSelectedProduct(state)?.name;

export const createProductStockAlert = (
  customerId: CustomerNumber,
  storeId: number,
  productId: string,
  sku: string,
) => {
  const findAlert = async () =>
    (await getStockAlerts(customerId, productId)).find(
      (alert) => alert.sku === sku && alert.storeId === storeId,
    );
  return change({
    record: ALERTS,
    findSubject: findProductName,
    begin: () => createStockAlertStatus(Status.LOADING),
    send: async () => {
      if (!sku) throw new Error('A size without a SKU has no alerts');
      return createStockAlert(customerId, storeId, productId, sku);
    },
    lookUp: findAlert,
    done: () => (dispatch) => {
      void dispatch(fetchStockAlerts());
      dispatch(createStockAlertStatus(Status.SUCCESS));
    },
    success: '¡Alerta activada con éxito!',
    fail: () => createStockAlertStatus(Status.FAILED),
    failure: 'No se pudo crear la alerta',
  });
};

export const deleteProductStockAlert = (
  customerId: CustomerNumber,
  productId: string,
  alertId: StockAlert['id'],
) =>
  change({
    record: ALERTS,
    findSubject: findProductName,
    begin: () => deleteStockAlertStatus(Status.LOADING),
    send: async () => {
      await deleteStockAlert(customerId, alertId);
      return true;
    },
    lookUp: async () => {
      const alerts = await getStockAlerts(customerId, productId);
      return alerts.every(({ id }) => id !== alertId) || undefined;
    },
    done: () => (dispatch) => {
      void dispatch(fetchStockAlerts());
      dispatch(deleteStockAlertStatus(Status.SUCCESS));
      showToastError('Alerta desactivada');
    },
    fail: () => deleteStockAlertStatus(Status.FAILED),
    failure: 'No se pudo eliminar la alerta',
  });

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
