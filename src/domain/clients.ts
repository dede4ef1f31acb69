import { removeCountryNumber } from '@/utils/phoneNumbers';
import { withoutAccents } from '@/utils/withoutAccents';
import type { Contact } from './customer';

type Name = Pick<Contact, 'first_name' | 'last_name'>;

/**
 * Those whose whole name or phone number has the text in it, however she writes them. Hardly anybody
 * writes all the names: "maria lopez" is María José López, too.
 */
export const findClients = <Client extends Name & Pick<Contact, 'phone'>>(
  clients: Client[],
  text: string,
): Client[] => {
  const wanted = toNameKey(text);
  const phone = removeCountryNumber(text);
  return clients.filter((client) => {
    const name = nameKeyOf(client);
    return (
      name.includes(wanted) ||
      wanted.split(' ').every((word) => ` ${name}`.includes(` ${word}`)) ||
      (phone !== '' && client.phone?.replace(/\D/g, '').includes(phone))
    );
  });
};

const toNameKey = (name: string): string =>
  withoutAccents(name)
    .toLowerCase()
    .replace(/[^\p{L}\d]+/gu, ' ')
    .trim();

/** The same for a name with and without accents, capitals and signs. */
export const nameKeyOf = (client: Name): string => toNameKey(tellName(client));

/** Those whose name others have, too: it takes their numbers to choose the right one. */
export const findNamesakes = (clients: Contact[]): Contact[] => {
  const names = clients.map(nameKeyOf);
  const seen = new Set<string>();
  const shared = new Set<string>();
  for (const name of names) (seen.has(name) ? shared : seen).add(name);
  return clients.filter((_, at) => shared.has(names[at] ?? ''));
};

/** Either part may be missing. */
export const tellName = ({ first_name, last_name }: Name): string =>
  [first_name, last_name].filter(Boolean).join(' ');

export const tellAddresses = (count = 0): string =>
  count ? `${count} Dirección${count === 1 ? '' : 'es'} de envío` : 'Sin Direcciones de envío';
