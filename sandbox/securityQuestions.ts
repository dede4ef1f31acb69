import type { Customer } from './customerRecord';

export const MAX_WRONG_ANSWERS = 3;

const months = [
  'Enero',
  'Febrero',
  'Marzo',
  'Abril',
  'Mayo',
  'Junio',
  'Julio',
  'Agosto',
  'Septiembre',
  'Octubre',
  'Noviembre',
  'Diciembre',
];

interface Fact {
  label: string;
  answer: string;
  others: string[];
}

const factsAbout = (customer: Customer): Fact[] => {
  const since = Number(customer.membership?.since.slice(0, 4));
  const month = Number(customer.dob.slice(5, 7)) - 1;
  return [
    {
      label: '¿En qué año te afiliaste?',
      answer: String(since),
      others: [since - 3, since - 1, since + 2].map(String),
    },
    {
      label: '¿En qué mes naciste?',
      answer: months[month] ?? '',
      others: [2, 5, 9].map((later) => months[(month + later) % 12] ?? ''),
    },
    {
      label: '¿Cuál es tu segundo apellido?',
      answer: customer.motherLastName,
      others: ['Beltrán', 'Cárdenas', 'Zamora'],
    },
    {
      label: '¿A qué ciudad enviamos tus pedidos?',
      answer: customer.addresses[0]?.city ?? 'A ninguna',
      others: ['Mérida', 'Tijuana', 'Veracruz'],
    },
    {
      label: '¿En qué termina el celular que registraste?',
      answer: customer.phone.slice(-4),
      others: ['0713', '4482', '9056'],
    },
  ];
};

/** What only a member can answer; other customers have no questions. */
export const questionsFor = (customer: Customer) =>
  customer.membership
    ? factsAbout(customer).map(({ label, answer, others }, index) => ({
        id: index + 1,
        label,
        answer,
        options: [answer, ...others]
          .toSorted()
          .map((value, position) => ({ id: (index + 1) * 10 + position, value })),
      }))
    : [];

export type GivenAnswer = { id: number; option: number };

export const areRightAnswers = (customer: Customer, given: GivenAnswer[]): boolean =>
  questionsFor(customer).every(({ id, answer, options }) => {
    const chosen = given.find((one) => one.id === id)?.option;
    return options.find((option) => option.id === chosen)?.value === answer;
  });
