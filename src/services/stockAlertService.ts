import type { CustomerNumber } from '@/domain/customer';
import { request, requestList, send } from './request';

/** The customer wants to know when a size is back in a store. */
export interface StockAlert {
  id: number | string;
  sku: string;
  storeId: number;
  productId: string;
}

export type NotificationMethod = 'email' | 'whatsapp';

export interface StockAlertsPreferences {
  notificationMethods: NotificationMethod[];
}

// Whoever asks tells the customer what failed.
const UNNAMED = '';

const customerPath = (customerId: CustomerNumber) =>
  `/v1/alerts/customers/${encodeURIComponent(customerId)}`;
const alertsPath = (customerId: CustomerNumber) => `${customerPath(customerId)}/stock-alerts`;
const preferencesPath = (customerId: CustomerNumber) =>
  `${customerPath(customerId)}/stock-alert-preferences`;

/** Her alerts for one product. */
export const getStockAlerts = (
  customerId: CustomerNumber,
  productId: string,
): Promise<StockAlert[]> =>
  requestList({
    path: `${alertsPath(customerId)}?productId=${encodeURIComponent(productId)}`,
    failure: UNNAMED,
  });

export const createStockAlert = (
  customerId: CustomerNumber,
  storeId: number,
  productId: string,
  sku: string,
): Promise<StockAlert> =>
  request({
    method: 'POST',
    path: alertsPath(customerId),
    body: { storeId, productId, sku },
    failure: UNNAMED,
  });

export const deleteStockAlert = async (
  customerId: CustomerNumber,
  alertId: StockAlert['id'],
): Promise<void> => {
  await send({
    method: 'DELETE',
    path: `${alertsPath(customerId)}/${encodeURIComponent(alertId)}`,
    failure: ({ status }) => `Failure deleting stock alert: ${status}`,
  });
};

export const getStockAlertsPreferences = (
  customerId: CustomerNumber,
): Promise<StockAlertsPreferences> =>
  request({ path: preferencesPath(customerId), failure: UNNAMED });

export const updateStockAlertsPreferences = (
  customerId: CustomerNumber,
  method: NotificationMethod,
): Promise<StockAlertsPreferences> =>
  request({
    method: 'PUT',
    path: preferencesPath(customerId),
    body: { notificationMethods: [method] },
    maySendTwice: true,
    failure: UNNAMED,
  });
