import { allPostalCodes, findPostalCode } from './postalCodes';
import type { Store } from './stores';

/** "Calle 5 de Mayo 607, Centro, 72000 Puebla, Puebla" */
const ADDRESS = /^(.+?)(?: núm\.)? (\d+(?: \S+)?), (.+), (\d{5}) (.+), .+$/;

/** Not every code is known; its neighbours lie in the same state. */
const stateAt = (postalCode: string) => {
  const distance = (other: string) => Math.abs(Number(other) - Number(postalCode));
  const [first, ...others] = allPostalCodes();
  return others.reduce(
    (nearest, code) =>
      nearest && distance(code.postalCode) < distance(nearest.postalCode) ? code : nearest,
    first,
  )?.address.state;
};

/** A store as the backend lists it: its address in one line and, where it has one, in parts. */
export const toStore = (store: Store) => {
  const [, street, number, colony, postal_code = '', municipality] =
    ADDRESS.exec(store.address) ?? [];
  if (!street) return store;
  const state = stateAt(postal_code);
  const known = findPostalCode(postal_code)?.address.municipality;
  return {
    ...store,
    street,
    number,
    colony,
    postal_code,
    municipality: known?.name ?? municipality,
    municipality_id: known?.id ?? Number(postal_code),
    city: municipality,
    state: state?.name,
    state_id: state?.id,
  };
};
