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
    const name = toNameKey(tellName(client));
    return (
      name.includes(wanted) ||
      wanted.split(' ').every((word) => ` ${name}`.includes(` ${word}`)) ||
      (phone !== '' && client.phone?.replace(/\D/g, '').includes(phone))
    );
  });
};

/** The same for a name however it is written: her clients sign as "Ma. Elena", forms take letters only. */
export const toNameKey = (name: string): string =>
  withoutAccents(name)
    .toLowerCase()
    .replace(/[^\p{L}\d]+/gu, ' ')
    .trim();

/** For "O'Farrill", some write "O Farrill" there and others "OFarrill". */
const toLetters = (name: string): string => toNameKey(name).replaceAll(' ', '');

/** The form of a new order asks for a surname also of a client who is known without one. */
export const isSameName = (known: Name, told: Name): boolean => {
  const name = toLetters(tellName(known));
  return (
    name === toLetters(tellName(told)) || (!known.last_name && name === toLetters(told.first_name))
  );
};

/** The one whom she means. Families share a telephone, and many clients a name: only both tell who it is. */
export const findClient = (
  clients: Contact[],
  told: Name & Pick<Contact, 'phone'> & { contact_id?: string },
): Contact | undefined => {
  const name = toNameKey(tellName(told));
  const family = clients.filter(
    ({ phone }) => removeCountryNumber(phone) === removeCountryNumber(told.phone),
  );
  const chosen = family.find(({ contact_id }) => String(contact_id) === told.contact_id);
  if (chosen && isSameName(chosen, told)) return chosen;
  return (
    // "Daniel A." isn't "Daniela", nor is a mother known without a surname her daughter.
    family.find((client) => toNameKey(tellName(client)) === name) ??
    family.find((client) => isSameName(client, told)) ??
    // The form may not take her name as it is.
    chosen
  );
};

/** Those whose name others have, too: it takes their numbers to choose the right one. */
export const findNamesakes = (clients: Contact[]): Contact[] => {
  const names = clients.map((client) => toNameKey(tellName(client)));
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
