import { toCustomerAddress } from './addresses';
import type { Customer } from './customerRecord';
import { isoDay } from './data/days';

type Home = [postalCode: string, street: string, number: string, inside?: string];

const addressOf = (owner: Customer, index: number, [zip_code, street, number, inside]: Home) =>
  toCustomerAddress(owner.recordId * 10 + index, owner, {
    zip_code,
    street,
    external_number: number,
    internal_number: inside,
    reference: 'Portón blanco, entre la farmacia y la panadería',
    mobile_telephone: owner.phone,
    default_shipping: index === 0,
    default_billing: index === 0,
  });

type Given = Pick<Customer, 'number' | 'email' | 'firstName' | 'fatherLastName' | 'motherLastName'>;

/** An account with all that isn't said about it. */
export const customer = (given: Given & Partial<Customer>, homes: Home[] = []): Customer => {
  const created: Customer = {
    recordId: Number(given.number) - 90_000,
    state: 'active',
    password: `${given.email.split('@')[0]}123`,
    group: 4,
    dob: '1988-05-14',
    phone: `5255${given.number.padStart(8, '1')}`,
    storeId: 1,
    favoriteStoreId: '5',
    segments: [],
    addresses: [],
    deviceToken: '',
    webStoreId: '',
    wrongAnswers: 0,
    ...given,
  };
  created.addresses = homes.map((home, index) => addressOf(created, index, home));
  return created;
};

const member = (given: Given & Partial<Customer>, homes: Home[], endsIn = 240): Customer =>
  customer(
    {
      group: 1,
      segments: ['socia'],
      membership: {
        since: '2019-03-01',
        endsOn: isoDay(endsIn),
        segment: 'ORO',
        isEmployee: false,
      },
      ...given,
    },
    homes,
  );

/** One account of every kind first, then those with something out of the ordinary. */
export const createCustomers = (): Customer[] => [
  member(
    {
      number: '100001',
      email: 'socia@corvessa.example',
      firstName: 'Guadalupe',
      fatherLastName: 'Hernández',
      motherLastName: 'Ríos',
      webStoreId: 'guadalupehernández',
    },
    [
      ['06000', 'Donceles', '127', '4B'],
      ['44100', 'Avenida Juárez', '340'],
      ['37000', 'Calle Hidalgo', '52'],
    ],
  ),
  customer(
    {
      number: '100002',
      email: 'cliente@corvessa.example',
      firstName: 'Mariana',
      fatherLastName: 'Torres',
      motherLastName: 'Vega',
    },
    [['44100', 'Avenida Vallarta', '1020', '3']],
  ),
  member(
    {
      number: '100003',
      email: 'pendiente@corvessa.example',
      firstName: 'Rosa',
      fatherLastName: 'Martínez',
      motherLastName: 'Luna',
      state: 'pending',
      password: '',
    },
    [['37000', 'Calle Madero', '210']],
  ),
  member(
    {
      number: '100004',
      email: 'bloqueada@corvessa.example',
      firstName: 'Teresa',
      fatherLastName: 'Gómez',
      motherLastName: 'Salas',
      state: 'blocked',
    },
    [['64000', 'Calle Zaragoza', '85']],
  ),
  customer(
    {
      number: '100005',
      email: 'eliminada@corvessa.example',
      firstName: 'Alicia',
      fatherLastName: 'Navarro',
      motherLastName: 'Paz',
      state: 'deleted',
    },
    [],
  ),
  member(
    {
      number: '100006',
      email: 'renovar@corvessa.example',
      firstName: 'Patricia',
      fatherLastName: 'Castillo',
      motherLastName: 'Mora',
    },
    [['64000', 'Avenida Constitución', '400']],
    9,
  ),
  member(
    {
      number: '100007',
      email: 'empleada@corvessa.example',
      firstName: 'Verónica',
      fatherLastName: 'Aguilar',
      motherLastName: 'Soto',
      membership: { since: '2021-08-16', endsOn: isoDay(20), segment: 'PLATA', isEmployee: true },
    },
    [['37000', 'Bulevar López Mateos', '1800']],
  ),
  member(
    {
      number: '100008',
      email: 'sintienda@corvessa.example',
      firstName: 'Claudia Inés',
      fatherLastName: 'Ramírez',
      motherLastName: 'Peña',
      favoriteStoreId: '',
    },
    [],
  ),
  // She has just joined, and her record doesn't name her group yet.
  customer(
    {
      number: '100009',
      email: 'singrupo@corvessa.example',
      firstName: 'Daniela',
      fatherLastName: 'Ortiz',
      motherLastName: '',
      group: null,
      favoriteStoreId: '',
      membership: { since: isoDay(0), endsOn: isoDay(365), segment: 'BRONCE', isEmployee: false },
    },
    [],
  ),
  member(
    {
      number: '100010',
      email: 'sinmargenes@corvessa.example',
      firstName: 'Leticia',
      fatherLastName: 'Fuentes',
      motherLastName: 'Cano',
    },
    [['44100', 'Calle Morelos', '615']],
  ),
  // Her membership has run out.
  customer(
    {
      number: '100011',
      email: 'vencida@corvessa.example',
      firstName: 'Norma',
      fatherLastName: 'Pech',
      motherLastName: 'Canul',
      membership: { since: '2020-02-10', endsOn: isoDay(-3), segment: 'PLATA', isEmployee: false },
    },
    [['97000', 'Calle 60', '412']],
  ),
];
