import { useGetReferenceTexts } from './useGetReferenceTexts';

const bank = (texto: string[], referencia: string | number = 123, convenio: string | number = 45) =>
  useGetReferenceTexts({ referencias: { bbva: { texto, referencia, convenio } } });

test.each([
  ['A 123 B 45 D', 'A ', ' B '],
  ['A 123 B 123 C 45', 'A ', ' B '],
  ['123 B', '', ' B'],
  ['A 45 B 123 C', 'A 45 B ', ' C'],
  ['A 1 23 B 4-5 D', 'A ', ' B '],
  ['A 45 B', 'A 45 B', ''],
  ['', '', ''],
])('the bank’s text "%s" is cut at its codes', (text, first, second) => {
  expect(bank([text, 'otro 123 texto'])).toMatchObject({
    ...{ BBVAFirstPart: first, BBVASecondPart: second },
    ...{ BBVAReference: 123, BBVAConvenio: 45 },
  });
});

test('what is missing leaves empty texts and no codes', () => {
  const nothing = {
    ...{ BBVAFirstPart: '', BBVASecondPart: '' },
    ...{ datalogicTextWithoutCode: '', tiendaTextWithoutCode: '' },
  };
  expect(useGetReferenceTexts()).toEqual(nothing);
  expect(useGetReferenceTexts({})).toEqual(nothing);
  const datalogic = { texto: ['Paga en farmacias con 99 hoy'], referencia: '99' };
  const tienda = { texto: ['Paga en caja'], referencia: '' };
  expect(useGetReferenceTexts({ referencias: { datalogic, tienda } })).toMatchObject({
    datalogicTextWithoutCode: 'Paga en farmacias con ',
    datalogicReference: '99',
    tiendaTextWithoutCode: 'Paga en caja',
  });
});
