import { findCustomAttribute } from './attributes';
import type { AnalyticsItem } from './cart';
import type { ProductFull } from './product';

/** A product as the standard e-commerce events tell it. */
export interface ProductAnalytics {
  currency: 'MXN';
  value: number;
  items: [AnalyticsItem];
}

/** A product as the shop's own events tell it. */
export const describeForStatistics = (product: ProductFull) => ({
  id: product.sku,
  name: product.name,
  category: findCustomAttribute('categoria', product),
  brand: findCustomAttribute('marca_corvessa', product),
  price: product.children[0]?.price ?? null,
});
