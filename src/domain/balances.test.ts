import { type BalanceLists, balanceChooser } from './balances';

const lists: BalanceLists = {
  changeNotes: [
    { id: 1, type: 'NOTAS CREDITO', balance: 100, expiration_date: '2030-06-01' },
    { id: 2, type: 'NOTAS CREDITO', balance: '50.00', expiration_date: '2030-01-15' },
  ],
  vales: [
    { id: 7, type: 'VALES', balance: 30 },
    { id: 3, type: 'VALES', balance: 40 },
  ],
  balances: [
    { id: 8, type: 'SALDOS', balance: 200 },
    { id: 9, type: 'SALDOS', balance: 0 },
    { id: 10, type: 'SALDOS', balance: 20 },
  ],
};

test.each([
  ['all kinds', 250, {}, false, { N2: 50, N1: 100, V3: 40, V7: 30, S10: 20, S8: 10 }],
  [
    'a limited kind',
    250,
    { notes: 60 },
    false,
    { N2: 50, N1: 10, V3: 40, V7: 30, S10: 20, S8: 100 },
  ],
  ['a kind not wanted', 60, { notes: 0, vale: 0 }, false, { S10: 20, S8: 40 }],
  ['balances alone', 250, {}, true, { S10: 20, S8: 200 }],
  ['fractions', 50.3, {}, false, { N2: 50, N1: 0.3 }],
  ['nothing to pay', 0, {}, false, {}],
])('money is taken in its order: %s', (_, amount, limits, onlyBalances, expected) => {
  const { changeNotes, vales, balance } = balanceChooser(lists, amount, limits, onlyBalances);
  const used = [changeNotes, vales, balance].flatMap(({ partials }) => partials);
  expect(Object.fromEntries(used.map(({ type, id, amount }) => [`${type}${id}`, amount]))).toEqual(
    expected,
  );
  const totals = Math.round((changeNotes.total + vales.total + balance.total) * 100) / 100;
  expect(totals).toBe(Object.values(expected).reduce((sum, part) => sum + part, 0));
});
