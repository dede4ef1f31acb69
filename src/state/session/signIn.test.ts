import { call } from '@sandbox/testCalls';
import { failNext } from '@/services/signInForTests';
import type { stateStore } from '@/state/store';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';

const mockTell = jest.fn();
jest.mock('@/utils/toast', () => ({
  showToastError: (message: string) => mockTell(message),
  showToast: ({ text1 }: { text1: string }) => mockTell(text1),
}));
// The bag has tests of its own; here it would load on after a test has ended.
const mockHandOver = jest.fn();
jest.mock('@/state/cart/handOverOperations', () => ({
  applyCartToUser: () => async () => mockHandOver(),
}));
jest.mock('@/platform/dialog', () => ({ showAlert: (alert: object) => mockTell(alert) }));

let store: typeof stateStore;
let operations: typeof import('./signIn');
let sessionEnd: typeof import('./sessionEnd');
let restoreSession: typeof import('./restoreSession');
let TokenManager: typeof import('@/services/tokenManager').TokenManager;

/** The app starts anew and knows only what the device kept. */
const loadApp = async () => {
  jest.resetModules();
  store = (await import('@/state/store')).stateStore;
  operations = await import('./signIn');
  sessionEnd = await import('./sessionEnd');
  restoreSession = await import('./restoreSession');
  ({ TokenManager } = await import('@/services/tokenManager'));
  TokenManager.onSessionExpired(sessionEnd.expireSession);
};
const startApp = async () => {
  await loadApp();
  await store.dispatch(restoreSession.validateToken());
};

const signIn = (emailOrId: string, password: string) =>
  store.dispatch(operations.loginThunk({ emailOrId, password }));
const stored = (key: string) => JSON.parse(localStorage.getItem(key) ?? 'null');
/** The identity provider hears of it a moment after she has left. */
const untilRefused = async (token = '') => {
  while ((await call('GET /v1/customers/me', { token })).status !== 401) {
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
};
const records = async () => (await call('GET /sandbox/records')).body;

beforeEach(async () => {
  mockTell.mockClear();
  await startApp();
});

test('a first start opens the shop for a visitor', () => {
  const { login, splash, user } = store.getState();
  expect(splash.status).toBe('success');
  expect(login).toMatchObject({ isLogged: false, statusAuthRecovery: 'success' });
  expect(login.token).toMatch(/^ey/);
  expect(user.setStoreRequired).toBe(false);
});

test.each([
  ['a member by e-mail', 'Socia@corvessa.example', 'socia123', '100001', true],
  ['a member by number', '100001', 'socia123', '100001', true],
  ['a customer by e-mail', 'cliente@corvessa.example', 'cliente123', '100002', false],
  ['a customer by number', '100002', 'cliente123', '100002', false],
])(
  '%s signs in, comes back and signs out',
  async (_, identifier, password, customerId, isSocia) => {
    await signIn(identifier, password);
    const signedIn = { user: { customerId, isSocia, selectedStore: 5 }, login: { isLogged: true } };
    expect(store.getState()).toMatchObject(signedIn);
    expect(store.getState().login).toMatchObject({ status: 'success', loginErrorAttempts: 0 });
    expect(stored('userIdentifiers')).toEqual({
      [identifier]: isSocia ? 'Guadalupe Hernández' : 'Mariana Torres',
    });

    await startApp();
    expect(store.getState()).toMatchObject(signedIn);
    const { token, refreshToken } = store.getState().login;
    expect([token, refreshToken]).toEqual([
      stored('userTokens').AccessToken,
      stored('userTokens').RefreshToken,
    ]);

    await store.dispatch(sessionEnd.logout());
    expect(store.getState()).toMatchObject({
      login: { isLogged: false },
      user: { customerId: '' },
    });
    expect(Object.keys(localStorage)).toEqual(['userIdentifiers']);
    await untilRefused(token ?? '');
  },
);

test('tutorials stay switched off for a customer, who can switch them on again, not for a visitor', async () => {
  const switchOff = async () => {
    const { saveTutorialsEnabled } = await import('@/state/user/userOperations');
    await store.dispatch(saveTutorialsEnabled(false));
    await startApp();
    return store.getState().user.tutorialsEnabled;
  };
  expect(await switchOff()).toBe(true);
  await signIn('100002', 'cliente123');
  expect(await switchOff()).toBe(false);
});

test('after a night, behind a mast that answers late, the shop opens and she stays signed in', async () => {
  await signIn('100001', 'socia123');
  const expired = `e30.${btoa('{"exp":1}')}.`;
  localStorage.setItem(
    'userTokens',
    JSON.stringify({ ...stored('userTokens'), AccessToken: expired }),
  );
  await failNext('/identity', { delay: 500 });
  await loadApp();
  jest.useFakeTimers({ doNotFake: ['Date', 'nextTick', 'setImmediate', 'queueMicrotask'] });
  const isOpen = store.dispatch(restoreSession.validateToken());
  await jest.advanceTimersByTimeAsync(10_000);
  await jest.advanceTimersByTimeAsync(300);
  jest.useRealTimers();
  await isOpen;
  expect(store.getState().login).toMatchObject({ isLogged: true, token: expired });
  expect((await TokenManager.getToken()).AccessToken).not.toBe(expired);
});

test('who has an account without an e-mail address stays signed in', async () => {
  await signIn('100001', 'socia123');
  const state = stored('userstate');
  const customerData = { ...state.customerData, email: '' };
  localStorage.setItem('userstate', JSON.stringify({ ...state, customerData }));
  await startApp();
  expect(store.getState().login.isLogged).toBe(true);
});

test('what an earlier version stored is read without its gaps, and without her clients', async () => {
  await signIn('100001', 'socia123');
  const state = stored('userstate');
  const [address] = state.customerData.addresses;
  const customerData = {
    ...state.customerData,
    segments: null,
    addresses: [{ ...address, street: null, region: null }],
  };
  const clients = [{ first_name: 'Clementina' }];
  localStorage.setItem('userstate', JSON.stringify({ ...state, customerData, clients }));
  await startApp();
  expect(store.getState().user.customerData).toMatchObject({
    segments: [],
    addresses: [{ street: [], region: { region: '' } }],
  });
  // What is read there is logged as well.
  const { getUserStateFromAsyncStorage } = await import('@/services/storedUserState');
  expect(await getUserStateFromAsyncStorage()).not.toHaveProperty('clients');
});

test.each([
  [
    'a wrong password',
    undefined,
    'Tu correo electrónico/ID socia o contraseña fue ingresada incorrectamente',
    1,
  ],
  [
    'no connection',
    { path: '/v1/auth-extension/customers/migrate', drop: true },
    'Parece que no tienes internet, verifica tu conexión y vuelve a intentarlo',
    0,
  ],
  [
    'a profile that does not come',
    { path: '/v1/customers/me', status: 500 },
    'No se pudo completar la operación, por favor intente nuevamente',
    1,
  ],
])('%s has words of its own and leaves nothing behind', async (_, fault, error, attempts) => {
  if (fault) await failNext(fault.path, fault);
  await signIn('100001', fault ? 'socia123' : 'otra clave');
  expect(store.getState().login).toMatchObject({
    status: 'failed',
    error,
    loginErrorAttempts: attempts,
    isLogged: false,
  });
  expect(Object.keys(localStorage)).toEqual([]);
});

test.each([
  ['NotAuthorizedException', 'wrongPassword'],
  ['UserNotFoundException', 'wrongPassword'],
  ['PasswordResetRequiredException', 'wrongPassword'],
  ['TooManyRequestsException', 'other'],
  ['ResourceNotFoundException', 'other'],
  ['InvalidParameterException', 'other'],
  ['UserNotConfirmedException', 'other'],
])('%s of the identity provider reads as “%s”, and the log has its words', async (type, reason) => {
  const body = { __type: type, message: 'In its own words.' };
  await failNext('/identity', { status: 400, body });
  expect(await signIn('100001', 'socia123')).toBe(reason);
  let logs = '';
  const words = `${type}: In its own words.`;
  while (!logs.includes(words)) logs = JSON.stringify((await records()).logs);
});

describe('whoever leaves an account while she is being signed in to it stays outside', () => {
  const expectNobody = () => {
    expect(store.getState()).toMatchObject({
      login: { status: 'idle', isLogged: false },
      user: { customerId: '' },
    });
    expect(Object.keys(localStorage)).toEqual([]);
  };

  test.each(['/identity', '/v1/customers/me'])('at %s', async (path) => {
    await failNext(path, { delay: 200 });
    const late = signIn('100001', 'socia123');
    store.dispatch(operations.leaveAccount());
    expect(await late).toBe('givenUp');
    expectNobody();
  });

  test('when her session has begun already: it ends at once', async () => {
    let finish = () => {};
    const reached = new Promise<void>((reach) => {
      mockHandOver.mockImplementationOnce(() => {
        reach();
        return new Promise<void>((done) => {
          finish = done;
        });
      });
    });
    const late = signIn('100001', 'socia123');
    await reached;
    const { AccessToken } = stored('userTokens');
    store.dispatch(operations.leaveAccount());
    expect(store.getState().user.customerId).toBe('');
    await untilRefused(AccessToken);
    finish();
    expect(await late).toBe('givenUp');
    expectNobody();
  });
});

test('every account is migrated at its own first sign-in on this phone', async () => {
  await signIn('100001', 'socia123');
  const sent = jest.spyOn(globalThis, 'fetch');
  const migrations = () => sent.mock.calls.filter(([url]) => /migrate/.test(String(url))).length;
  await signIn('100001', 'socia123');
  expect(migrations()).toBe(0);
  await signIn('100002', 'cliente123');
  expect(migrations()).toBe(1);
  sent.mockRestore();
});

test('who was measured as a visitor stays so; another who signs in over her finds nothing of hers', async () => {
  const { setSizebaySessionId, setUserContacts } = await import('@/state/user/userSlice');
  store.dispatch(setSizebaySessionId('hers'));
  localStorage.setItem(STORAGE_IDENTIFIERS.SENT_CODE, '{"purpose":"phone","to":"5511112222"}');
  await signIn('100001', 'socia123');
  expect(stored(STORAGE_IDENTIFIERS.SENT_CODE)).toBeNull();
  expect(store.getState().user.sizebaySessionId).toBe('hers');
  const first = stored('userTokens').AccessToken;
  store.dispatch(setUserContacts([{ contact_id: 1, first_name: 'Ana', last_name: '', phone: '' }]));
  await signIn('100002', 'cliente123');
  expect(store.getState()).toMatchObject({
    login: { isLogged: true, status: 'success' },
    user: { customerId: '100002', contacts: [], sizebaySessionId: null },
  });
  expect(stored('userstate').customerData.email).toBe('cliente@corvessa.example');
  await untilRefused(first);
});

test.each(['before', 'after'])(
  'an account without a favourite store or a group signs in; the one that she chose %s it did stays',
  async (when) => {
    const { updateSelectedStore } = await import('@/state/user/userOperations');
    if (when === 'before') await store.dispatch(updateSelectedStore(5));
    await signIn('singrupo@corvessa.example', 'singrupo123');
    const { login, user } = store.getState();
    expect([login.isLogged, user.isSocia, user.setStoreRequired]).toEqual([true, false, true]);
    if (when === 'after') await store.dispatch(updateSelectedStore(5));
    await startApp();
    expect(store.getState()).toMatchObject({
      login: { isLogged: true },
      user: { customerId: '100009', selectedStore: 5 },
    });

    // Her account knows it by now.
    await store.dispatch(sessionEnd.logout());
    expect(store.getState().user.selectedStore).toBeUndefined();
    await signIn('singrupo@corvessa.example', 'singrupo123');
    expect(store.getState().user).toMatchObject({ selectedStore: 5, setStoreRequired: false });
  },
);

test('a session that is refused at the start leaves a visitor', async () => {
  await signIn('100001', 'socia123');
  const tokens = stored('userTokens');
  localStorage.setItem(
    'userTokens',
    JSON.stringify({ ...tokens, AccessToken: '', RefreshToken: 'x' }),
  );
  await startApp();
  const { login, splash, user } = store.getState();
  expect([login.isLogged, splash.status, user.customerId]).toEqual([false, 'success', '']);
  expect(Object.keys(localStorage)).toEqual(['userIdentifiers']);
});

test('unreadable user data do not keep the shop closed', async () => {
  localStorage.setItem('userstate', '{"isSocia"');
  await startApp();
  expect(store.getState()).toMatchObject({
    splash: { status: 'success' },
    login: { isLogged: false },
  });
});

test('she is signed out of the app even while nothing answers', async () => {
  await signIn('100001', 'socia123');
  await failNext('/*', { drop: true, times: 20 });
  await store.dispatch(sessionEnd.logout());
  expect(store.getState()).toMatchObject({ login: { isLogged: false }, user: { customerId: '' } });
  expect(Object.keys(localStorage)).toEqual(['userIdentifiers']);
});

test('the backend hears that she has left, also with a token that ran out', async () => {
  await signIn('100001', 'socia123');
  await call('POST /sandbox/expire-tokens', { body: {} });
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 7_200_000);
  const network = globalThis.fetch;
  const heard = new Promise<number>((resolve) => {
    jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
      const answer = await network(url, options);
      if (String(url).endsWith('/signout')) resolve(answer.status);
      return answer;
    });
  });
  await store.dispatch(sessionEnd.logout());
  expect(await heard).toBe(204);
  jest.mocked(globalThis.fetch).mockRestore();
  clock.mockRestore();
});

describe('the account lookup', () => {
  const look = (identifier: string) => store.dispatch(operations.getUserStatus(identifier));

  test('tells how an account stands, and who last used it here', async () => {
    await signIn('100001', 'socia123');
    const asked = jest.spyOn(globalThis, 'fetch');
    await look('SOCIA@corvessa.example');
    expect(String(asked.mock.calls[0]?.[0])).toContain('/socia%40corvessa.example/');
    asked.mockRestore();
    expect(store.getState().login).toMatchObject({
      status: 'idle',
      userIdentifier: 'Guadalupe Hernández',
      userStatus: { status: 'VALID', customer_id: '100001' },
    });
    await look('pendiente@corvessa.example');
    expect(store.getState().login).toMatchObject({
      userIdentifier: '100003',
      userStatus: { status: 'PENDING' },
    });
  });

  test.each([
    [
      'an unknown one',
      'nadie@corvessa.example',
      {},
      'Tu correo electrónico o ID socia es incorrecto',
    ],
    [
      'a lost connection',
      '100001',
      { drop: true },
      'Parece que no tienes internet, verifica tu conexión y vuelve a intentarlo',
    ],
    [
      'a backend in trouble',
      '100001',
      { status: 503 },
      'Se produjo un error al intentar encontrar la cuenta',
    ],
    [
      'a deleted one',
      'eliminada@corvessa.example',
      {},
      expect.objectContaining({ title: 'Cuenta eliminada' }),
    ],
  ])('has its own message for %s', async (_, identifier, fault, message) => {
    if (Object.keys(fault).length)
      await failNext('/v1/auth-extension/customers', { ...fault, times: 2 });
    await look(identifier);
    expect(mockTell.mock.calls).toEqual([[message]]);
    expect(store.getState().login).toMatchObject({ status: 'failed', userStatus: {} });
  });

  test('drops the answer about an account that was left for another', async () => {
    await failNext('/v1/auth-extension/customers', { delay: 200 });
    const late = look('100001');
    await look('100002');
    await late;
    expect(store.getState().login.userStatus.customer_id).toBe('100002');
  });
});

test.each([
  ['100001', 'socia123', true],
  ['100002', 'cliente123', false],
])('the identity provider’s groups say what %s is', async (identifier, password, isSocia) => {
  await signIn(identifier, password);
  const { userUpdateIsSocia } = await import('@/state/user/userSlice');
  const { verifyUserRole } = await import('./verifyUserRole');
  store.dispatch(userUpdateIsSocia(!isSocia));
  await store.dispatch(verifyUserRole());
  expect(store.getState().user.isSocia).toBe(isSocia);
  // Whoever is no member any more reads why everything costs more.
  const over = expect.objectContaining({ title: 'Tu afiliación terminó' });
  expect(mockTell.mock.calls).toEqual(isSocia ? [] : [[over]]);
  await startApp();
  expect(store.getState().user.isSocia).toBe(isSocia);
});

test('no secret reaches a log, analytics or crash record', async () => {
  await signIn('100001', 'socia123');
  await signIn('100001', 'otra clave');
  await store.dispatch(sessionEnd.logout());
  // The last to arrive: what follows is reported under nobody's name.
  let told = '';
  while (!told.includes('{"userId":null}')) told = JSON.stringify(await records());
  expect(told).toContain('Successful login by 100001');
  for (const secret of ['socia123', 'otra clave', 'eyJ']) expect(told).not.toContain(secret);
});
