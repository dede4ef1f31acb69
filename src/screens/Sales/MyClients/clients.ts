import type { Contact } from '@/domain/customer';

/** Those whose name or phone number has the text in it. */
export const findClients = (clients: Contact[], text: string): Contact[] => {
  const wanted = text.toLowerCase();
  return clients.filter(
    ({ first_name, last_name, phone }) =>
      first_name?.toLowerCase().includes(wanted) ||
      last_name?.toLowerCase().includes(wanted) ||
      phone?.includes(text),
  );
};

/** Either part may be missing. */
export const tellName = ({
  first_name,
  last_name,
}: Pick<Contact, 'first_name' | 'last_name'>): string =>
  [first_name, last_name].filter(Boolean).join(' ');

export const tellAddresses = (count = 0): string =>
  count ? `${count} Dirección${count === 1 ? '' : 'es'} de envío` : 'Sin Direcciones de envío';
