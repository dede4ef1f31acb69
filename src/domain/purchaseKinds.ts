/**
 * She becomes a member or stays one. Whoever joins has a customer's account on the way: if she leaves and
 * comes back, her purchase is still the same one.
 */
export type MembershipKind = 'membership' | 'renewal';
export type PurchaseKind = 'bag' | 'subscription' | MembershipKind;

export const isMembership = ({ kind }: { kind: PurchaseKind }): boolean =>
  kind !== 'bag' && kind !== 'subscription';
