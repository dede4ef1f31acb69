import { removeCountryNumber } from '@/utils/phoneNumbers';
import { withoutAccents } from '@/utils/withoutAccents';
import type { Contact } from './customer';

type Person = Pick<Contact, 'first_name' | 'last_name' | 'phone'>;

/** Those whose whole name or phone number has the text in it, however she writes them. */
export const findClients = (clients: Contact[], text: string): Contact[] => {
  const name = toNameKey(text);
  const phone = removeCountryNumber(text);
  return clients.filter(
    (client) =>
      toNameKey(tellName(client)).includes(name) ||
      (phone !== '' && client.phone?.replace(/\D/g, '').includes(phone)),
  );
};

/** The same for a name however it is written. */
export const toNameKey = (name: string): string =>
  withoutAccents(name).toLowerCase().trim().replace(/\s+/g, ' ');

/** Families share a telephone, and many clients a name: only both tell who it is. */
export const isSameClient = (one: Person, other: Person): boolean =>
  toNameKey(tellName(one)) === toNameKey(tellName(other)) &&
  removeCountryNumber(one.phone) === removeCountryNumber(other.phone);

/** Those whose name others have, too: it takes their numbers to choose the right one. */
export const findNamesakes = (clients: Contact[]): Contact[] => {
  const names = clients.map((client) => toNameKey(tellName(client)));
  const seen = new Set<string>();
  const shared = new Set<string>();
  for (const name of names) (seen.has(name) ? shared : seen).add(name);
  return clients.filter((_, at) => shared.has(names[at] ?? ''));
};

/** Either part may be missing. */
export const tellName = ({
  first_name,
  last_name,
}: Pick<Contact, 'first_name' | 'last_name'>): string =>
  [first_name, last_name].filter(Boolean).join(' ');

export const tellAddresses = (count = 0): string =>
  count ? `${count} Dirección${count === 1 ? '' : 'es'} de envío` : 'Sin Direcciones de envío';
