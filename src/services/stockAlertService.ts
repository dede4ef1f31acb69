import { services } from '@/config/buildSettings';
import type { CustomerNumber } from '@/domain/customer';
import { readAnswer } from './answers';
import { fetcher } from './fetcher';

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

const customerUrl = (customerId: CustomerNumber) =>
  `${services.url}/v1/alerts/customers/${encodeURIComponent(customerId)}`;
const alertsUrl = (customerId: CustomerNumber) => `${customerUrl(customerId)}/stock-alerts`;
const preferencesUrl = (customerId: CustomerNumber) =>
  `${customerUrl(customerId)}/stock-alert-preferences`;

/** Her alerts for one product. */
export const getStockAlerts = async (
  customerId: CustomerNumber,
  productId: string,
): Promise<StockAlert[]> =>
  readAnswer(
    await fetcher(`${alertsUrl(customerId)}?productId=${encodeURIComponent(productId)}`),
    UNNAMED,
  );

export const createStockAlert = async (
  customerId: CustomerNumber,
  storeId: number,
  productId: string,
  sku: string,
): Promise<StockAlert> =>
  readAnswer(
    await fetcher(alertsUrl(customerId), 'POST', JSON.stringify({ storeId, productId, sku })),
    UNNAMED,
  );

export const deleteStockAlert = async (
  customerId: CustomerNumber,
  alertId: StockAlert['id'],
): Promise<void> => {
  const url = `${alertsUrl(customerId)}/${encodeURIComponent(alertId)}`;
  const { ok, status } = await fetcher(url, 'DELETE');
  if (!ok) throw new Error(`Failure deleting stock alert: ${status}`);
};

export const getStockAlertsPreferences = async (
  customerId: CustomerNumber,
): Promise<StockAlertsPreferences> =>
  readAnswer(await fetcher(preferencesUrl(customerId)), UNNAMED);

export const updateStockAlertsPreferences = async (
  customerId: CustomerNumber,
  method: NotificationMethod,
): Promise<StockAlertsPreferences> =>
  readAnswer(
    await fetcher(
      preferencesUrl(customerId),
      'PUT',
      JSON.stringify({ notificationMethods: [method] }),
    ),
    UNNAMED,
  );
