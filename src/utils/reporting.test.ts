import { setTimeout as wait } from 'node:timers/promises';
import {
  logAnalyticsCheckoutProgress,
  logAnalyticsClickBanner,
  logAnalyticsClickCarousel,
  logAnalyticsLogin,
  logAnalyticsViewItemList,
} from './analytics';
import { CrashReporter } from './crashReporter';
import { formatLogDate } from './logDate';
import { deliverRecord, Logger, type LogRecord } from './logger';

const sandbox = process.env.EXPO_PUBLIC_SANDBOX_URL;

/** Nobody waits for these channels, so the test asks until they have delivered. */
const received = async (kind: 'logs' | 'analytics' | 'crashes', count: number) => {
  for (let attempt = 0; attempt < 100; attempt++) {
    const records = await (await fetch(`${sandbox}/sandbox/records`)).json();
    if (records[kind].length >= count) return records[kind];
    await wait(20);
  }
  throw new Error(`Fewer than ${count} ${kind} arrived`);
};

const secrets = {
  accessToken: 'SECRET',
  new_password: 'SECRET',
  nested: [{ otp: 'SECRET', zipCode: '45100' }],
  attributes: [{ attribute_code: 'device_token', value: 'SECRET' }],
  url: 'https://api.example/v1/otps?otp=SECRET&from=app',
  pushData: { link: 'login/password/reset/ana/SECRET?from=mail', sent: '%2Freset%2Fana%2FSECRET' },
  links: ['reset//ana/SECRET', 'reset/ana//SECRET', 'reset//SECRET'],
  signUp: { passwordConfirm: 'SECRET', emailConfirm: 'SECRET' },
  body: JSON.stringify({ code: 'SECRET', customer_id: '7' }),
  jwt: 'Refused eyJhbGciOi.eyJTRUNSRVQi.c2ln',
};

const safe = {
  nested: [{ zipCode: '45100' }],
  attributes: [{}],
  url: 'https://api.example/v1/otps?otp=***&from=app',
  pushData: { link: 'login/password/reset/ana/***?from=mail', sent: '%2Freset%2Fana%2F***' },
  links: ['reset//ana/***', 'reset/ana//***', 'reset//***'],
  signUp: {},
  body: '{"customer_id":"7"}',
  jwt: 'Refused ***',
};

test('a log record arrives in its envelope, without secrets', async () => {
  const before = Date.now() / 1000;
  const message = { message: 'Hola', platform: 'mine', date: 'mine', error: new Error('No') };
  Logger({ message: { ...message, ...secrets } });
  const [envelope] = await received('logs', 1);
  expect(envelope).toEqual({
    event: {
      message: {
        ...safe,
        message: 'Hola',
        platform: 'android',
        date: expect.stringMatching(/^[A-Z][a-z]+ \d+, \d{4}, \d+:\d\d:\d\d [AP]M$/),
        error: 'Error: No',
      },
      severity: 'info',
    },
    time: expect.stringMatching(/^\d+\.\d{3}$/),
    host: 'localhost',
    source: 'quillaria',
    sourcetype: 'corvessa-app',
  });
  expect(Number(envelope.time)).toBeGreaterThanOrEqual(Math.floor(before));
});

test.each([
  ['2024-03-05T21:07:09Z', 'March 5, 2024, 3:07:09 PM'],
  ['2024-07-01T05:00:00Z', 'July 1, 2024, 12:00:00 AM'],
  ['2026-03-08T07:59:59Z', 'March 8, 2026, 1:59:59 AM'],
  ['2026-03-08T08:00:00Z', 'March 8, 2026, 3:00:00 AM'],
  ['2026-11-01T06:59:59Z', 'November 1, 2026, 1:59:59 AM'],
  ['2026-11-01T07:00:00Z', 'November 1, 2026, 1:00:00 AM'],
  ['2028-01-01T05:59:59Z', 'December 31, 2027, 11:59:59 PM'],
])('%s is %s in US Central time', (moment, text) => {
  expect(formatLogDate(new Date(moment))).toBe(text);
});

test('a record that cannot be sent disturbs nobody', async () => {
  const circular: LogRecord = { message: 'circular' };
  circular.self = circular;
  Logger({ message: circular });
  expect(await deliverRecord(circular)).toBe(false);
  expect(await deliverRecord({ message: 'next' }, 'warn')).toBe(true);
  expect(await received('logs', 1)).toMatchObject([{ event: { severity: 'warn' } }]);
});

test('a crash report carries the user, the lines and the attributes as texts', async () => {
  await CrashReporter.setUser({ customerId: 7 });
  await CrashReporter.errorLog({ cartId: 12, cartItems: [{ sku: '1' }], ...secrets }, 'adding');
  await CrashReporter.errorLog(undefined, 'not even the line');
  CrashReporter.recordError('addItemToCart', new Error('Refused'));
  const [report] = await received('crashes', 1);
  expect(report).toMatchObject({
    userId: '7',
    lines: ['adding', 'addItemToCart'],
    attributes: { cartId: '12', cartItems: '[{"sku":"1"}]' },
    error: { message: 'Refused' },
  });
  expect(JSON.stringify(report)).not.toContain('SECRET');

  // Nothing of hers goes along with the next person's.
  await CrashReporter.forgetUser();
  CrashReporter.recordError('login', new Error('Refused'));
  const next = (await received('crashes', 2))[1];
  expect([next.userId, ...Object.values(next.attributes).filter(Boolean)]).toEqual(['']);
});

const hit = { product_id: '1', name: 'Bota', price_member: 80, price_customer: 100 };
const promotions = [{ discounted_price: 60 }, { discounted_price: 50 }];

test.each([
  ['a member, with promotions', true, promotions, 60],
  ['a member, without', true, [], 80],
  ['a customer', false, promotions, 100],
])('the viewed list has the price of %s', async (_who, userIsSocia, promotions, price) => {
  const products = [[], [{ _source: { ...hit, promotions } }]];
  await logAnalyticsViewItemList({ products, userIsSocia });
  await logAnalyticsViewItemList({
    products,
    userIsSocia,
    filters: [{ key: 'Botas' }, { key: 'Rojo' }],
  });
  expect(await received('analytics', 1)).toMatchObject([
    {
      name: 'view_item_list',
      params: { item_list_name: 'Botas, Rojo', items: [{ item_id: '1', index: 0, price }] },
    },
  ]);
});

test('events name the step and the place on the home screen', async () => {
  await logAnalyticsCheckoutProgress({ checkout_step: 2 });
  await logAnalyticsCheckoutProgress({ checkout_step: 4 });
  await logAnalyticsClickBanner({ position: 6, banner_image: 'a.jpg' });
  await logAnalyticsClickCarousel({ position: 1, itemIndex: 3 });
  logAnalyticsLogin({ method: 'email', type_user: 'socio', user_id: '7' });
  const records = await received('analytics', 6);
  expect(records.slice(0, 4)).toEqual([
    {
      name: 'checkout_progress',
      params: { checkout_step: 2, checkout_option: 'medio_de_pago' },
    },
    { name: 'checkout_progress', params: { checkout_step: 4, checkout_option: '' } },
    {
      name: 'click_banner',
      params: {
        banner_id: 'banner_principal',
        banner_name: 'banner_principal',
        banner_image: 'a.jpg',
      },
    },
    { name: 'click_carousel', params: { carrousel: 'carrousel__option_3' } },
  ]);
  expect(records).toContainEqual({ userId: '7' });
});
