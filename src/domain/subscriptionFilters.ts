import type { SubscriptionFilter } from './catalogs';
import { MEMBRESIA_DIGITAL, SERVICIOS } from './subscriptionProducts';

const subscriptionsOf = (subcategory: string): SubscriptionFilter => ({
  filter: {
    bool: {
      must: [
        { terms: { 'division.filter': [SERVICIOS] } },
        { terms: { 'subcategory.filter': [subcategory] } },
        { terms: { inventory: [false] } },
      ],
    },
  },
});

/** The plans that include every catalog, one for each period. */
export const fullSubscriptionFilters = subscriptionsOf(MEMBRESIA_DIGITAL);
/** The catalogs that are sold one by one. */
export const individualSubscriptionFilters = subscriptionsOf('INDIVIDUAL-PERSONALIZADO');
