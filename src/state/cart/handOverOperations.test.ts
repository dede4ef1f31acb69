/*
 * Signs in with a visitor's bag in hand, against the sandbox server and the real store, and checks
 * that no piece is lost or doubled. The first test crosses the ways a server may treat the
 * visitor's cart with the ways its answer may fail. The second refuses the reading of bags until
 * the visitor's cart has been handed over.
 */
import { call, memberToken } from '@sandbox/testCalls';
import { failNext, goOfflineAfter } from '@/services/signInForTests';
import { TokenManager } from '@/services/tokenManager';
import { logout } from '@/state/session/sessionEnd';
import { loginThunk } from '@/state/session/signIn';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { showToast, showToastError } from '@/utils/toast';
import { addItemToCart } from './cartOperations';
import { BAG_FAILURE, totalsArrived } from './cartReading';
import { selectCart } from './cartSelectors';
import { cartResetState } from './cartSlice';
import { applyCouponToCart } from './couponOperations';
import { restoreCart } from './handOverOperations';

jest.mock('@/utils/toast');
jest.spyOn(console, 'error').mockImplementation(() => {});

const SNEAKER = '41230645';
const OTHER_SNEAKER = '41234345';
const COUPON = 'BIENVENIDA10';

const { dispatch, getState } = stateStore;
const add = (sku: string, qty = 1) => dispatch(addItemToCart({ item: { sku, qty } }));
const signIn = () => dispatch(loginThunk({ emailOrId: '100001', password: 'socia123' }));

/**
 * Gives back a way to sign in. The path comes later, since the visitor's cart has an id only once
 * the test has filled it.
 */
const signInWith = (fault: object) => async (path: string) => {
  await failNext(path, { method: 'PUT', ...fault });
  await signIn();
};

/**
 * Takes no path: here it is the question for her own cart that fails, four times.
 */
const signInWhileBusy = async () => {
  await failNext('/v1/carts/mine', { status: 503, times: 4 });
  await signIn();
};

/** The device keeps what it had noted by then. */
const endAppMeanwhile = async (path: string) => {
  // Resetting the slice and restoring it stands for a new start of the app: what was in memory is
  // gone.
  const goOnline = goOfflineAfter(path);
  await signIn();
  goOnline();
  dispatch(cartResetState());
  await dispatch(restoreCart());
};

/**
 * Keyed by SKU, so the order of the lines doesn't matter to the comparison.
 */
const countLines = (lines: { sku: string; qty?: number }[]) =>
  Object.fromEntries(lines.map(({ sku, qty }) => [sku, qty]));

describe.each(['kept', 'joined', 'copied', 'ignored', 'dropped'])(
  'who signs in where a visitor’s cart is %s has all pieces once, and her coupon',
  (visitorsCart) => {
    test.each([
      ['is a yes', signIn],
      ['is a no', signInWith({ status: 500 })],
      ['gets lost', signInWith({ lost: true })],
      ['never comes, nor did the request arrive', signInWith({ drop: true })],
      ['gets lost, and the app ends', endAppMeanwhile],
      ['is a yes, and the server too busy to name her cart', signInWhileBusy],
    ])('when the answer %s', async (_, enter) => {
      // With 0 her own cart starts empty; with 1 it has a sneaker that the visitor's bag has as
      // well.
      for (const before of [0, 1]) {
        await call('POST /sandbox/reset');
        await call('PUT /sandbox/habits', { body: { visitorsCart } });
        await signInForTests();
        if (before > 0) await add(SNEAKER, before);
        await dispatch(logout());
        await add(SNEAKER);
        await add(OTHER_SNEAKER, 2);
        await dispatch(applyCouponToCart(COUPON));
        await totalsArrived();
        // The id is read before signing in, so the path is that of the visitor's cart.
        await enter(`/v1/carts/${selectCart(getState()).id}`);
        const { body: cart } = await call('GET /v1/carts/mine', { token: await memberToken() });
        // With one sneaker left before, 1 + 1 = 2; a cart joined twice would show 3.
        const bag = { [SNEAKER]: before + 1, [OTHER_SNEAKER]: 2 };
        expect(countLines(cart.items)).toEqual(bag);
        expect(countLines(selectCart(getState()).items)).toEqual(bag);
        // The coupon code comes with the totals, so it can't be checked before they arrive.
        await totalsArrived();
        expect(selectCart(getState()).couponCode).toBe(COUPON);
        await dispatch(logout());
      }
    });
  },
);

test.each([
  ['what a visitor has in her bag', false],
  ['that, and what she left in her own', true],
])('who signs in keeps both bags where the shop may not tell her %s', async (_, isOwnRefused) => {
  // Toasts of earlier cases would otherwise count in the expectations below.
  jest.clearAllMocks();
  await signInForTests();
  await add(SNEAKER);
  const { id: own } = selectCart(getState());
  await dispatch(logout());
  await add(OTHER_SNEAKER);
  const { id: brought } = selectCart(getState());
  const network = globalThis.fetch;
  let isHers = false;
  const strict = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    // Turns true with the first PUT to the visitor's cart and stays so. From then on no request is
    // refused.
    isHers ||= options?.method === 'PUT' && String(url).endsWith(`/carts/${brought}`);
    const session = TokenManager.peek();
    // Judged for each request by its headers: one without the member's token counts as the
    // visitor's, even when she is signed in.
    const isVisitor =
      !session?.isLogged || !JSON.stringify(options?.headers).includes(session.AccessToken);
    const secret = [brought, ...(isOwnRefused ? [own] : [])].map((id) => `/carts/${id}/items`);
    const isRefused = !isHers && !isVisitor && secret.some((path) => String(url).endsWith(path));
    return isRefused ? new Response('{}', { status: 500 }) : network(url, options);
  });
  await signIn();
  // When only the visitor's bag can't be read, the cart is handed over without an error. When
  // neither can, she is told once and no handover is sent.
  expect(jest.mocked(showToastError).mock.calls.flat()).toEqual(isOwnRefused ? [BAG_FAILURE] : []);
  expect(isHers).toBe(!isOwnRefused);

  // Taken before the spy is set; calling Date.now inside the mock would call the mock itself
  // without end.
  const { now } = Date;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + 31_000);
  dispatch(cartResetState());
  await dispatch(restoreCart());
  // The new start brings both bags together in either case, one piece of each.
  expect(countLines(selectCart(getState()).items)).toEqual({ [SNEAKER]: 1, [OTHER_SNEAKER]: 1 });
  const text1 = expect.stringMatching(/^Juntamos .* Revísala antes de pagar/);
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ text1 }));
  clock.mockRestore();
  strict.mockRestore();
});
