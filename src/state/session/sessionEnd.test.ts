import { callUserPool, signIn } from '@sandbox/testCalls';
import { showAlert } from '@/platform/dialog';
import { deviceStorage } from '@/platform/storage';
import { fetcher } from '@/services/fetcher';
import { startSessionForTests } from '@/services/signInForTests';
import { TokenManager } from '@/services/tokenManager';
import { resetUserAppState } from './resetUserAppState';
import { expireSession } from './sessionEnd';

jest.mock('@/platform/dialog', () => ({ showAlert: jest.fn() }));
jest.mock('./resetUserAppState', () => ({ resetUserAppState: jest.fn() }));

const kept = {
  userIdentifiers: '{"100001":"Guadalupe"}',
  APP_INFO_CONTENT: '{"content":[]}',
  DEFAULT_ESTIMATES: '3 días',
  gift_key_name: '{"100001":"abril"}',
};
const hers = { userstate: '{}', cart: '"7"', username: 'socia', '@FIRST_APP_OPENING': 'true' };

const store = (values: object) => {
  localStorage.clear();
  for (const [key, value] of Object.entries(values)) localStorage.setItem(key, value);
};
const stored = () =>
  Object.fromEntries(Object.keys(localStorage).map((key) => [key, localStorage.getItem(key)]));
const ask = () => fetcher(`${process.env.EXPO_PUBLIC_SANDBOX_URL}/v1/customers/me`);

/** She has been signed out elsewhere, which the app doesn't know yet. */
const refuseSession = async () => {
  await startSessionForTests('100001', 'socia123');
  await callUserPool('RevokeToken', { Token: TokenManager.peek()?.RefreshToken });
};

beforeEach(async () => {
  TokenManager.onSessionExpired(expireSession);
  await refuseSession();
  jest.clearAllMocks();
});

test('a refused session ends once, and leaves only what belongs to the device', async () => {
  store({ ...stored(), ...kept, ...hers });
  const answers = await Promise.all([ask(), ask()]);
  expect(answers.map(({ status }) => status)).toEqual([401, 401]);
  expect(TokenManager.peek()).toMatchObject({
    isLogged: false,
    AccessToken: expect.stringMatching(/^ey/),
  });
  expect(stored()).toEqual(kept);
  expect(resetUserAppState).toHaveBeenCalledTimes(1);
  expect(jest.mocked(showAlert).mock.calls).toMatchObject([[{ title: 'Su sesión ha expirado' }]]);
});

test.each([
  [
    'whom another tab of the browser has signed in',
    {
      userTokens: '{"isLogged":true,"AccessToken":"hers","RefreshToken":"hers"}',
      userstate: '{"customerId":"100002"}',
    },
  ],
  [
    'the bag of a visitor, where another tab has signed her out',
    { cart: '7', userstate: '{"selectedStore":5}' },
  ],
])('it leaves alone %s', async (_, others) => {
  store(others);
  expect((await ask()).status).toBe(401);
  expect(resetUserAppState).toHaveBeenCalledTimes(1);
  expect(stored()).toEqual(others);
});

test('it is over before a new sign-in begins', async () => {
  const { AccessToken, ExpiresIn, RefreshToken } = (await signIn('100001', 'socia123')).body
    .AuthenticationResult;
  const { remove } = deviceStorage;
  const slow = jest.spyOn(deviceStorage, 'remove').mockImplementation(async (keys) => {
    await new Promise((resolve) => setTimeout(resolve, 100));
    await remove(keys);
  });
  const alerts = new Promise<number>((done) => {
    const enter = async () => {
      await TokenManager.updateTokenAsLoggedUser({
        accessToken: AccessToken,
        expiresIn: ExpiresIn,
        refreshToken: RefreshToken,
      });
      done(jest.mocked(showAlert).mock.calls.length);
    };
    jest.mocked(resetUserAppState).mockImplementationOnce(() => void setTimeout(enter, 50));
  });
  await expect(ask()).rejects.toThrow('Whoever asked has signed out');
  expect(await alerts).toBe(1);
  slow.mockRestore();
  expect(TokenManager.peek()?.AccessToken).toBe(AccessToken);
  expect(JSON.parse(localStorage.getItem('userTokens') ?? '').AccessToken).toBe(AccessToken);
});
