/*
 * Makes up the clients of the sandbox's members and gathers them in one map under their
 * contact_id. The customers pass through isMember, and firstContacts turns each member left into a
 * few entries from a fixed list of people. A person's place in that list decides her id, her
 * e-mail and how many addresses she has, while choicesOf picks the rest under a key of member
 * number and first name. summaryOfContact then cuts a contact down for uses that need neither
 * owner nor addresses.
 */
import type { Customer } from './customerRecord';
import { customersOf, isMember } from './customers';
import { allPostalCodes } from './data/postalCodes';
import { choicesOf } from './data/random';
import { recordsOf } from './world';

export interface ContactAddress {
  address_id: number;
  street: string;
  external_number: string;
  internal_number: string;
  /**
   * Empty when the postal code that was picked lists no colonies.
   */
  colony: string;
  city: string;
  municipality: string;
  state: string;
  postcode: string;
  reference: string;
}

/** A member's client. */
export interface Contact {
  contact_id: number;
  /** The member's customer number. */
  owner: string;
  first_name: string;
  /** Left out where the member never told it, like the telephone. */
  last_name?: string;
  /** Ten digits. */
  phone?: string;
  /**
   * An empty string, not a missing field, for a client without one.
   */
  email: string;
  addresses: ContactAddress[];
}

/**
 * The order matters: ids and the number of addresses come from the index, so a name put in the
 * middle changes those of everyone after it. New names belong at the end.
 */
const people = [
  ['María José', 'Pérez Aguirre'],
  ['Lupita', 'Sánchez'],
  ['Ana Luz', 'de la Cruz'],
  ['Carmen', 'Villaseñor Ibarra'],
  ['Fernanda', 'Núñez'],
  ['Don Beto', 'Rangel'],
  ['Sofía', 'Cárdenas Mejía'],
  ['Yolanda', 'Ochoa'],
  ['Brenda', 'Zamudio Lara'],
  // Known by her first name alone, and one who has no telephone.
  ['Tía Mary', undefined],
  ['Chelo', 'Barrera'],
] as const;
const streets = ['Calle Morelos', 'Avenida Revolución', 'Privada Las Flores', 'Calle 5 de Mayo'];
const references = [
  'Casa verde de dos pisos',
  'Frente a la primaria',
  'Junto a la tortillería',
  '',
];

/** A client without addresses, one with two, and one without an e-mail are always among them. */
const firstContacts = (member: Customer): Contact[] =>
  people.slice(0, member.webStoreId ? people.length : 3).map(([first_name, last_name], at) => {
    // Record 7 and index 2 give contact 702, whose addresses are 7021 and 7022. Ids stay distinct
    // while the list has at most 100 people and nobody has more than nine addresses.
    const contact_id = member.recordId * 100 + at;
    const { pick, whole } = choicesOf(`${member.number}/${first_name}`);
    const home = (address: number): ContactAddress => {
      // Colony, city, municipality and state come from the same pick as the postcode, so they
      // agree with each other.
      const { postalCode, address: place } = pick(allPostalCodes());
      return {
        address_id: contact_id * 10 + address,
        street: pick(streets),
        external_number: String(whole(10, 900)),
        internal_number: whole(0, 2) ? '' : String(whole(1, 12)),
        colony: place.colonies[0]?.name ?? '',
        city: place.city.name,
        municipality: place.municipality.name,
        state: place.state.name,
        postcode: postalCode,
        reference: pick(references),
      };
    };
    // The index modulo 3 decides: 0 gives one address, 1 gives neither address nor e-mail, 2 gives
    // two addresses. That is why even the shortest list has three people.
    return {
      contact_id,
      owner: member.number,
      first_name,
      last_name,
      phone: first_name === 'Chelo' ? undefined : `55${whole(10_000_000, 99_999_999)}`,
      email: at % 3 === 1 ? '' : `cliente${contact_id}@correo.example`,
      addresses: Array.from({ length: [1, 0, 2][at % 3] ?? 1 }, (_, index) => home(index + 1)),
    };
  });

/**
 * The map is flat across members, so whoever wants one member's clients has to compare owner.
 */
export const contactsOf = recordsOf(
  (world) =>
    new Map(
      [...customersOf(world).values()]
        .filter(isMember)
        .flatMap(firstContacts)
        .map((contact) => [contact.contact_id, contact]),
    ),
);

/**
 * Owner and addresses are named only to leave them out; a field added to Contact shows up in the
 * summary by itself.
 */
export const summaryOfContact = ({ owner, addresses, ...person }: Contact) => person;
