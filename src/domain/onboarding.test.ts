import { getPeriod, type RenewalPackage, toNewCustomer } from './onboarding';

const packageOf = (period: number | null, period_type: string): RenewalPackage => ({
  ...{ id: 1, product_sku: '1', title: 'Vigencia', price: 149, description: null },
  period,
  period_type,
});

test.each([
  [6, 'MONTHS', '6 Meses'],
  [1, 'YEARS', '1 Año'],
  [2, 'YEARS', '2 Años'],
  [null, 'MONTHS', undefined],
  [null, 'YEARS', undefined],
])('%s %s last "%s"', (period, type, text) => {
  expect(getPeriod(packageOf(period, type))).toBe(text);
});

test('an account is made under the small letters with which she will sign in', () => {
  const typed = { email: 'ROSA@Correo.example', emailConfirm: 'rosa@correo.example' };
  const email = 'rosa@correo.example';
  const home = { name: '' };
  const address = {
    ...{ zip_code: '', street: '', external_number: '', city: '', mobile_telephone: '' },
    ...{ state: home, municipality: home, colony: home },
  };
  expect(toNewCustomer(typed, address, '')).toMatchObject({ email, emailConfirm: email });
});
