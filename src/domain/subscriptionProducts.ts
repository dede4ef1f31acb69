import type { CartLine } from './cart';

/** The division of products that are no goods. */
export const SERVICIOS = 'SERVICIOS';
export const MEMBRESIA_DIGITAL = 'MEMBRESIA DIGITAL';

export const isDigitalMembership = ({ division, name }: Pick<CartLine, 'division' | 'name'>) =>
  division === SERVICIOS && name.includes(MEMBRESIA_DIGITAL);
