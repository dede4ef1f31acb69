import { findClients, findNamesakes } from './clients';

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

test('clients of one name, however it is written, are namesakes', () => {
  const [maria, ana, twin] = [
    clientOf('María', 'López', '5512340000'),
    clientOf('Ana', 'López', '5512340001'),
    clientOf('Maria ', 'lopez', '5512340002'),
  ];
  expect(findNamesakes([maria, ana, twin])).toEqual([maria, twin]);
});
