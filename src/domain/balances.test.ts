import { type BalanceLists, type BalanceWishes, balanceChooser } from './balances';

const lists: BalanceLists = {
  changeNotes: [
    { id: 1, type: 'NOTAS CREDITO', balance: 100, expiration_date: '2030-06-01' },
    { id: 2, type: 'NOTAS CREDITO', balance: '50.00', expiration_date: '2030-01-15' },
  ],
  vales: [
    { id: 7, type: 'VALES', balance: 30 },
    { id: 3, type: 'VALES', balance: 40 },
    { id: 9, type: 'VALES', balance: 5, expiration_date: '2030-01-31' },
  ],
  balances: [
    { id: 8, type: 'SALDOS', balance: 200 },
    { id: 9, type: 'SALDOS', balance: 0 },
    { id: 10, type: 'SALDOS', balance: 20 },
  ],
};

test.each<[string, number, BalanceWishes, boolean, Record<string, number>]>([
  ['all kinds', 250, {}, false, { N2: 50, N1: 100, V9: 5, V3: 40, V7: 30, S10: 20, S8: 5 }],
  [
    'only the notes and vales that she ticked',
    250,
    { notes: [1], vale: [7] },
    false,
    { N1: 100, V7: 30, S10: 20, S8: 100 },
  ],
  [
    'vales that she ticked last before notes',
    60,
    { vale: [7], first: 'vale' },
    false,
    { V7: 30, N2: 30 },
  ],
  [
    'no more of her balances than she said',
    250,
    { balance: 22 },
    false,
    { N2: 50, N1: 100, V9: 5, V3: 40, V7: 30, S10: 20, S8: 2 },
  ],
  [
    'the cents with the pesos that the notes and vales leave',
    247.6,
    { balance: 22 },
    false,
    { N2: 50, N1: 100, V9: 5, V3: 40, V7: 30, S10: 20, S8: 2.6 },
  ],
  [
    'no cents of balances that she wants to keep',
    225.6,
    { balance: 0 },
    false,
    { N2: 50, N1: 100, V9: 5, V3: 40, V7: 30 },
  ],
  ['kinds not wanted', 60, { notes: [], vale: [] }, false, { S10: 20, S8: 40 }],
  ['balances alone', 250, {}, true, { S10: 20, S8: 200 }],
  ['the vale that ends first', 155, {}, false, { N2: 50, N1: 100, V9: 5 }],
  ['fractions', 50.3, {}, false, { N2: 50, N1: 0.3 }],
  ['nothing to pay', 0, {}, false, {}],
])('money is taken in its order: %s', (_, amount, wishes, onlyBalances, expected) => {
  const { changeNotes, vales, balance } = balanceChooser(lists, amount, wishes, onlyBalances);
  const used = [changeNotes, vales, balance].flatMap(({ partials }) => partials);
  expect(Object.fromEntries(used.map(({ type, id, amount }) => [`${type}${id}`, amount]))).toEqual(
    expected,
  );
  const totals = Math.round((changeNotes.total + vales.total + balance.total) * 100) / 100;
  expect(totals).toBe(Object.values(expected).reduce((sum, part) => sum + part, 0));
});
