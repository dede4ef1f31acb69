import type { Customer } from './customerRecord';
import { customersOf, MEMBER_GROUP } from './customers';
import { extend, isoDay } from './data/days';
import { renewals } from './data/extraProducts';
import type { Order } from './orderRecord';
import type { World } from './world';

const FIRST_MONTHS = 12;

/** What a paid order makes of the membership of whoever paid it. */
export const applyMembership = (world: World, { owner, lines, joins = false }: Order): void => {
  const customer = customersOf(world).get(owner);
  if (!customer) return;
  if (joins) {
    becomeMember(customer);
    customer.membership ??= { since: isoDay(0), endsOn: '', segment: 'BRONCE', isEmployee: false };
    customer.membership.endsOn = extend(customer.membership.endsOn, FIRST_MONTHS);
  }
  for (const { product } of lines) {
    const renewal = renewals.find((one) => one.product.id === product.id);
    if (!renewal || !customer.membership) continue;
    const months = renewal.period * (renewal.periodType === 'MONTHS' ? 1 : 12);
    becomeMember(customer);
    customer.membership.endsOn = extend(customer.membership.endsOn, months);
  }
};

const becomeMember = (customer: Customer) =>
  Object.assign(customer, { group: MEMBER_GROUP, segments: ['socia'] });
