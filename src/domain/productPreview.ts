import { CustomerGroup } from './prices';
import type { ProductFull } from './product';
import type { ProductSummary, RecommendedProduct } from './search';

/**
 * What a card knew of a product, as the page's own record: the page draws it like any other until
 * the whole record arrives. Of its sizes, the cheapest and the dearest are known.
 */
export const toPreview = (summary: ProductSummary | RecommendedProduct): ProductFull => {
  const { name, price_customer, price_member } = summary;
  const toSize = (sku: string, customer: number, member: number) => ({
    ...{ sku, name, price: customer },
    tier_prices: [
      { customer_group_id: CustomerGroup.MEMBER, value: member },
      { customer_group_id: CustomerGroup.CUSTOMER_A, value: customer },
    ],
  });
  const attributes = {
    marca_corvessa: summary.brand,
    seccion: summary.department,
    division: summary.division,
    previous_price: summary.previous_price,
    previous_price_customer: summary.previous_price_customer,
  };
  return {
    sku: summary.product_id,
    name,
    custom_attributes: Object.entries(attributes).map(([attribute_code, value]) => ({
      attribute_code,
      value: value === undefined ? null : String(value),
    })),
    children: [
      toSize(
        'dearest',
        summary.max_price_customer ?? price_customer,
        summary.max_price_member ?? price_member,
      ),
      toSize('cheapest', price_customer, price_member),
    ],
    image_urls: picturesOf(summary),
    is_new: summary.is_new,
    labels: summary.labels,
    offer_flag: summary.offer_flag,
    offer_flag_customer: summary.offer_flag_customer,
    promotions: summary.promotions,
  };
};

const picturesOf = (summary: ProductSummary | RecommendedProduct): string[] => {
  if ('images' in summary) return summary.images ?? [];
  return 'image_url' in summary && summary.image_url ? [summary.image_url] : [];
};
