import type { AnalyticsItem } from './cart';

/** A product as the standard e-commerce events tell it. */
export interface ProductAnalytics {
  currency: 'MXN';
  value: number;
  items: [AnalyticsItem];
}
