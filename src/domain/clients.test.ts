import { findClient, findClients, findNamesakes } from './clients';

const clientOf = (first_name: string, last_name: string, phone: string) => ({
  ...{ contact_id: phone, first_name, last_name, phone },
});

test.each([
  ['Sofia cardenas ', ['Sofía']],
  ['muñoz', ['Ana']],
  ['ana  mun', ['Ana']],
  ['sofia mejia', ['Sofía']],
  ['muñoz ana', ['Ana']],
  ['55 1234-0000', ['Sofía', 'Ana']],
  ['+52 55 1234 0000 1', []],
  ['+52 (55) 1234 0000', ['Sofía', 'Ana']],
  ['+52 1 55 1234 0000', ['Sofía', 'Ana']],
  ['\u202a+52 55 1234 0000\u202c', ['Sofía', 'Ana']],
  ['5255', ['Ana']],
  ['Ana Cárdenas', []],
  ['', ['Sofía', 'Ana']],
])('“%s” finds %j', (text, names) => {
  const clients = [
    clientOf('Sofía', 'Cárdenas Mejía', '5512340000'),
    clientOf('Ana', 'Muñoz', '525512340000'),
  ];
  expect(findClients(clients, text).map(({ first_name }) => first_name)).toEqual(names);
});

test.each([
  { chosen: ['Lupita', 'Gómez'], typed: ['Rosa', 'Gómez'], isOther: true },
  { chosen: ['Ana María', 'Gómez'], typed: ['Ana', 'Gómez'], isOther: true },
  { chosen: ['Ana', 'Gómez'], typed: ['Ana', 'Ruiz'], isOther: true },
  { chosen: ['Ana', ''], typed: ['Ana', 'Gómez'], isOther: false },
])('$typed, written over $chosen whom she chose, may be another one', (given) => {
  const toClient = ([first = '', last = '']: string[], contact_id: string) => ({
    ...clientOf(first, last, '5512340000'),
    contact_id,
  });
  const [chosen, other] = [toClient(given.chosen, '0'), toClient(given.typed, '1')];
  const told = { ...other, contact_id: '0' };
  expect(findClient([chosen, other], told)).toBe(given.isOther ? other : chosen);
  expect(findClient([chosen], told)).toBe(chosen);
});

test('clients of one name, however it is written, are namesakes', () => {
  const [maria, ana, twin] = [
    clientOf('María', 'López', '5512340000'),
    clientOf('Ana', 'López', '5512340001'),
    clientOf('Maria ', 'lopez', '5512340002'),
  ];
  expect(findNamesakes([maria, ana, twin])).toEqual([maria, twin]);
});
