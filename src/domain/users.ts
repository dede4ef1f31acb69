import { DIGITS_REGEX, EMAIL_REGEX, LETTERS_REGEX } from '@/utils/validationRules';

/** The groups that the identity provider puts people into. */
export const ROLE = {
  CUSTOMER: 'customer',
  MEMBER: 'member',
  ADMIN: 'store_operator',
  GUEST: 'guest',
} as const;

type CustomerRole = 'customer' | 'member' | 'store_operator';

const customerRoles: CustomerRole[] = [ROLE.CUSTOMER, ROLE.MEMBER, ROLE.ADMIN];

/** The first group that is a role. */
export const getCustomerRole = (groups: string[]): CustomerRole | undefined => {
  for (const group of groups) {
    const role = customerRoles.find((name) => name === group.toLowerCase());
    if (role) return role;
  }
  return undefined;
};

/** What somebody typed to sign in. */
export const getUserTypeByIdentifier = (identifier: string): 'email' | 'sociaId' | 'name' => {
  if (EMAIL_REGEX.test(identifier)) return 'email';
  if (DIGITS_REGEX.test(identifier)) return 'sociaId';
  return LETTERS_REGEX.test(identifier) ? 'name' : 'sociaId';
};

export const getUserName = (firstName?: string | null, lastName?: string | null): string =>
  [firstName, lastName].filter(Boolean).join(' ');
