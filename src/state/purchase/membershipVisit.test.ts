/*
 * Takes a customer through joining and renewing with the app's real store and services against a
 * sandbox shop; toasts and dialogs are replaced. The usual path is to choose a package, let
 * setOrderCatalog put it alone into the bag, pay through makePayment, and call leaveMembership,
 * which clears the package away and brings her own goods back. Between these steps the tests break
 * requests, delay payments or act as another phone, then look at the bag, the order and the
 * membership. The store is shared by the tests, so they sign in anew before they begin.
 */
import { call } from '@sandbox/testCalls';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import type { OnboardingPackage } from '@/domain/onboarding';
import { getRenewOnboardingPackages } from '@/services/affiliationService';
import { getUserAffiliationInformation } from '@/services/customerService';
import { getMyHistoricOrders, getOrderDetails } from '@/services/orderHistoryService';
import { paymentsService } from '@/services/paymentsService';
import { failNext, goOfflineAfter } from '@/services/signInForTests';
import { addItemToCart, removeItemFromCart } from '@/state/cart/cartOperations';
import { getCartItemsList, totalsArrived, updateCart } from '@/state/cart/cartReading';
import { selectCart } from '@/state/cart/cartSelectors';
import { cleanCartInfo } from '@/state/cart/cartSlice';
import { applyCouponToCart } from '@/state/cart/couponOperations';
import { readKeptCoupon } from '@/state/cart/linkedCoupon';
import { fetchCatalogs } from '@/state/catalogOnboarding/catalogOnboardingOperations';
import {
  setRenewCatalogPackageSelected,
  setSelectedCatalog,
} from '@/state/catalogOnboarding/catalogOnboardingSlice';
import { getPaymentInfo } from '@/state/checkout/checkoutPaymentOperations';
import { chooseBalance, chooseGateway } from '@/state/checkout/choosePayment';
import { dropLeftPurchase } from '@/state/checkout/lonePurchase';
import { returnGoods } from '@/state/checkout/returnGoods';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import { fetchOrderDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import { orderResetState } from '@/state/order/orderSlice';
import { lookAfterOrders } from '@/state/payment/followOrder';
import { getOrderCreationStatusInfo } from '@/state/payment/orderStatusOperations';
import { payOrder } from '@/state/payment/payOrder';
import { logout } from '@/state/session/sessionEnd';
import { loginThunk } from '@/state/session/signIn';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { readBagNote } from '@/state/waitingGoods/waitingGoods';
import { answers } from '@/utils/answersForTests';
import { endSession } from '@/utils/lateAnswers';
import { isOwed, readIfOwed } from '@/utils/owedReadings';
import { showToast, showToastError } from '@/utils/toast';
import { checkOutForTests, orderForTests, payOrderForTests } from './checkOutForTests';
import { leaveCheckout, openCheckout } from './checkoutVisit';
import {
  beginMembership,
  leaveMembership,
  makePayment,
  retryPayment,
  selectIsUndelivered,
  setOrderCatalog,
} from './membershipVisit';
import { bagAlone } from './purchaseBag';

jest.mock('@/utils/toast');
jest.mock('@/platform/dialog', () => jest.requireActual('@/utils/answersForTests'));

const { dispatch, getState } = stateStore;
/**
 * Both are functions because the state is replaced with each change: a value kept from before a
 * dispatch would be out of date. The bag is given by its lines, so two pieces of one shoe count as
 * one sku.
 */
const order = () => getState().order;
const bag = () => getState().cart.cart.items.map(({ sku }) => sku);

const CUSTOMER = '100002';
const shoe = '41230645';
/**
 * This is the path of the customer who renews, not of CUSTOMER, who joins. Failing it keeps the
 * end of her membership from being read.
 */
const MEMBERSHIP_END = '/v1/api-composer/customers/100006/affiliation';

/**
 * Choosing again replaces the package selected before, which the tests use to let her change her
 * mind. A type that the shop doesn't offer throws here, rather than letting a test go on with the
 * package of an earlier one.
 */
const choose = async (type: OnboardingPackage['type']) => {
  await dispatch(fetchCatalogs());
  const chosen = getState().catalogOnboarding.catalogs.find((one) => one.type === type);
  if (!chosen) throw new Error(`No package is ${type}`);
  dispatch(setSelectedCatalog(chosen));
  return chosen;
};

const until = async (isSo: () => boolean) => {
  // There is no limit of its own: a state that never comes ends in Jest's timeout for the test.
  while (!isSo()) await new Promise((resolve) => setTimeout(resolve, 20));
};

/**
 * The payment is started here and handed over while it runs, so that payOrderForTests can act on
 * the page that it opens. `way` is what she does there, and `isClosed` lets her close the page
 * early. After a success the status is asked for without waiting, which is why the tests wait for
 * isSocia themselves.
 */
const convert = async (way?: Parameters<typeof payOrderForTests>[1], isClosed?: boolean) => {
  await payOrderForTests(dispatch(makePayment('membership')), way, isClosed);
  // Its confirmation does so.
  if (order().creationStatus === 'success') void dispatch(getOrderCreationStatusInfo());
};

/** What another phone doesn't know. */
const forgetOrders = () => {
  // With both records gone, this phone can learn of her orders just from the shop, as a phone that
  // didn't make them would.
  for (const records of ['sentOrder', 'leftOrders']) localStorage.removeItem(records);
};

const loseOrders = () => failNext('/v1/api-composer/orders/historic', { status: 503 });
const countOrders = async () => (await getMyHistoricOrders(CUSTOMER, 1, 'delivery')).total_count;

// Nobody goes on asking for the orders of a test that is over.
afterEach(endSession);

describe('a customer', () => {
  beforeEach(() => signInForTests('cliente@corvessa.example', 'cliente123'));

  test.each([
    { type: 'DIGITAL' as const, shipping: 0 },
    { type: 'IMPRESO' as const, shipping: 79 },
  ])('becomes a member with a package that is $type', async ({ type, shipping }) => {
    const { price, catalogs } = await choose(type);
    expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
    // A way of paying that she taps is told to the cart once more.
    await dispatch(chooseGateway());
    await convert('card');
    expect(order().creationStatus).toBe('success');
    expect(order().orderCreated.paymentStatus).toBe('approved');
    const details = await getOrderDetails(CUSTOMER, order().orderCreated.magentoOrderId ?? '');
    // Read from the shop and not from the state, so this checks what was really registered. The
    // digital package costs its price, the printed one 79 more for its delivery.
    expect(details).toMatchObject({ total_price: price + shipping });
    // The products must be the catalogs of the package, in the same order, and not one line for
    // the package as a whole.
    expect(details.products.map(({ id_art }) => id_art)).toEqual(catalogs.map(({ id }) => id));
    await until(() => getState().user.isSocia);
    await dispatch(leaveMembership('membership'));
    expect(bag()).toEqual([]);
  });

  test('becomes a member also by paying from her orders what another phone has ordered', async () => {
    await choose('DIGITAL');
    await dispatch(setOrderCatalog('membership'));
    await convert('cash');
    const orderId = order().orderCreated.magentoOrderId ?? '';
    // Signing in again and dropping the records turns this phone into one that has never seen the
    // order. What it needs for paying, the preference id, then comes from the order's details.
    await signInForTests('cliente@corvessa.example', 'cliente123');
    forgetOrders();
    await dispatch(fetchOrderDetails(orderId));
    const { selectedOrder } = getState().myOrdersData.myOrderDetails;
    const preferenceId = selectedOrder?.mercado_pago_preference_id;
    const payment = dispatch(payOrder({ orderId, preferenceId, isWanted: () => true }));
    expect((await payOrderForTests(payment, 'card')).how).toBe('paid');
    await until(() => getState().user.isSocia);
  });

  test('becomes a member also while her confirmation has given up asking for the order', async () => {
    await choose('DIGITAL');
    await dispatch(setOrderCatalog('membership'));
    const asked = jest.spyOn(paymentsService, 'getOrderCreationStatus');
    // Just the first question about the order fails. Exactly one call in the end shows that the
    // confirmation didn't ask again, so that she became a member by another way than this one.
    asked.mockRejectedValueOnce(new Error('No network'));
    await convert('card');
    await until(() => getState().user.isSocia);
    expect(asked).toHaveBeenCalledTimes(1);
    asked.mockRestore();
  });

  test('printed catalogs go where nobody can tell the days, but not where nobody delivers', async () => {
    await choose('IMPRESO');
    // Each estimate is put in place for the next opening. Besides the answer, the state must agree
    // with it: selectIsUndelivered is true exactly when the package could not be made ready.
    const sendWhere = async (estimate: object) => {
      await failNext('/v1/estimates/', estimate);
      const isReady = await dispatch(setOrderCatalog('membership'));
      expect(selectIsUndelivered(getState(), 'membership')).toBe(!isReady);
      return isReady;
    };
    // An estimate without days, or none because the service fails, still lets her go on, and
    // maximumDays stays undefined. A 404 or an answer of 0 to 0 days means that nobody delivers
    // there, and keeps the package from being ready.
    expect(await sendWhere({ body: { id: 44100 } })).toBe(true);
    expect(await sendWhere({ status: 503 })).toBe(true);
    const { delivery, deliverySelected, magentoDestination } = getState().checkoutStores;
    expect(deliverySelected?.maximumDays).toBeUndefined();
    const { state_id, state_internal_id } = delivery?.shipping_address ?? {};
    // The shop's own id of the state differs from the one in state_id, so mixing them up would
    // show here. The shipping address, the billing address and the destination must all hold the
    // same one.
    expect(state_internal_id).not.toBe(state_id);
    expect(delivery?.billing_address.state_internal_id).toBe(state_internal_id);
    expect(magentoDestination?.region_id).toBe(state_internal_id);

    expect(await sendWhere({ status: 404 })).toBe(false);
    expect(await sendWhere({ body: { minimumDays: 0, maximumDays: 0 } })).toBe(false);
    expect(showToastError).not.toHaveBeenCalled();
  });

  test('her vale pays what it can, and nothing is left for a provider', async () => {
    await choose('DIGITAL');
    await dispatch(setOrderCatalog('membership'));
    await dispatch(getPaymentInfo());
    await dispatch(chooseBalance(true));
    // No way of paying is passed, since her balance covers the whole price and no provider has
    // anything to take.
    await convert();
    // An array in toMatchObject must also match in length, so the one part of 99 shows that there
    // is no second one.
    expect(order().payment_details).toMatchObject([{ payment_method: 'balance', amount: 99 }]);
    await until(() => getState().user.isSocia);
  });

  test('a payment that she gives up is taken up again, whatever was tapped meanwhile', async () => {
    await choose('DIGITAL');
    await dispatch(setOrderCatalog('membership'));
    const before = await countOrders();
    await convert('cancel');
    expect(order().loading).toBe('failed');
    const { magentoOrderId } = order().orderCreated;
    // Two payments start at the same time, as from a double tap. Both have to take up the order
    // that she cancelled: its id stays the same, and the shop counts one order more than before,
    // not two or three.
    await Promise.all([convert('card'), dispatch(makePayment('membership'))]);
    expect(order().orderCreated.magentoOrderId).toBe(magentoOrderId);
    expect((await countOrders()) - before).toBe(1);
  });

  test('whoever has paid and closed the page too early doesn’t pay again', async () => {
    await call('POST /sandbox/payment-delay', { body: { milliseconds: 1500 } });
    await choose('DIGITAL');
    await dispatch(setOrderCatalog('membership'));
    // She closes the page while the payment still needs 1500 ms to arrive. Waiting that long after
    // she has left lets the shop know of it, so opening the package again has to find it paid,
    // without a second convert.
    await convert('card', true);
    await dispatch(leaveMembership('membership'));
    await new Promise((resolve) => setTimeout(resolve, 1500));
    await dispatch(setOrderCatalog('membership'));
    expect(order().creationStatus).toBe('success');
    await until(() => getState().user.isSocia);
  });

  test('nor does who has read so, while the shop has yet to make her a member', async () => {
    await choose('DIGITAL');
    await dispatch(setOrderCatalog('membership'));
    // While /identity fails she can't be seen to be a member, so the paid order is what must keep
    // her from buying again. That is why setOrderCatalog answers false although the order reads as
    // approved.
    await failNext('/identity', { status: 503, times: 99 });
    await convert('card');
    await dispatch(getOrderCreationStatusInfo());
    await dispatch(leaveMembership('membership'));
    expect(await dispatch(setOrderCatalog('membership'))).toBe(false);
    expect(order().creationStatus).toBe('success');
    expect(order().orderCreated.paymentStatus).toBe('approved');
  });

  test('and is asked while nobody can tell what became of it', async () => {
    await choose('DIGITAL');
    await dispatch(setOrderCatalog('membership'));
    const before = await countOrders();
    // Kept before the spy takes its place, for the requests that are let through: calling
    // globalThis.fetch from inside the spy would call the spy again.
    const network = globalThis.fetch;
    const orders = jest.spyOn(globalThis, 'fetch').mockImplementation((url, options) => {
      // Digits must follow /orders/, so the list of her orders is still answered and just the
      // questions about a single one fail, along with those about who she is.
      const isAsked = /\/orders\/\d+|\/identity/.test(String(url));
      return isAsked ? Promise.reject(new TypeError('No network')) : network(url, options);
    });
    await convert('card', true);
    await dispatch(leaveMembership('membership'));
    await new Promise((resolve) => setTimeout(resolve, 1500));
    expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
    // Nobody can tell whether the first payment arrived, so she is asked, and her answer ends the
    // second attempt as failed without a new order. Once the network is back the first order turns
    // out to be paid, and the shop counts one.
    answers.push('Sí, ya pagué');
    await convert('card');
    orders.mockRestore();
    expect(order().loading).toBe('failed');
    await until(() => order().creationStatus === 'success');
    expect((await countOrders()) - before).toBe(1);
    await dispatch(leaveMembership('membership'));
    expect(bag()).toEqual([]);
  });

  test.each(['before the payment opens', 'while it is open'])(
    'whose voucher a till takes %s isn’t sold a second membership',
    async (moment) => {
      await choose('DIGITAL');
      // The list of her orders can't be read at first, which must not keep her from joining.
      await loseOrders();
      expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
      await convert('cash');
      const { magentoOrderId } = order().orderCreated;
      await dispatch(getOrderCreationStatusInfo());
      await dispatch(leaveMembership('membership'));
      const before = await countOrders();
      const payAtTill = () => call(`POST /sandbox/orders/${magentoOrderId}/payment`);
      if (moment === 'while it is open') {
        // This phone knows of hers, whether or not the shop can tell.
        await loseOrders();
        // Her voucher is known from the records on this phone, so she is held back even while the
        // shop's list fails, and without an answer being queued.
        expect(await dispatch(setOrderCatalog('membership'))).toBe(false);
        forgetOrders();
        // From here on the shop is the one to tell of the voucher. Looking at that order doesn't
        // open the package, whereas going on does.
        answers.push('Ver mi pedido');
        expect(await dispatch(setOrderCatalog('membership'))).toBe(false);
        answers.push('Continuar');
        expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
        await payAtTill();
        // The till takes the money after the package was opened, so what was read then no longer
        // holds. The payment must look again and stop with 'changed' before it makes an order.
        expect(await dispatch(makePayment('membership'))).toEqual(['changed']);
      } else await payAtTill();
      expect(await dispatch(setOrderCatalog('membership'))).toBe(false);
      expect(getState().user.isSocia).toBe(true);
      // Counted after she had the voucher, so an equal number means that no second membership was
      // ordered in either case.
      expect(await countOrders()).toBe(before);
    },
  );

  test.each([
    { coupon: 'BIENVENIDA10', qty: 1 },
    // It has a minimum, which the package doesn't reach.
    { coupon: 'AHORRA150', qty: 3 },
  ])('the package never stays in her bag, and $coupon waits for her shoes', async (given) => {
    await dispatch(addItemToCart({ item: { sku: shoe, qty: given.qty } }));
    await dispatch(getCartItemsList());
    await dispatch(applyCouponToCart(given.coupon));
    await totalsArrived();
    const { catalogs, price } = await choose('DIGITAL');
    expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
    expect(bag()).toHaveLength(catalogs.length);
    // The subtotal is the full price of the package: the coupon of her shoes has been taken off
    // the cart and noted for later, not spent on the membership.
    expect(Number(selectCart(getState()).subtotalWithDiscount)).toBe(price);
    expect(await readKeptCoupon(CUSTOMER)).toMatchObject({ coupon: given.coupon });
    // Removing the package fails once as she leaves. Her shoes have to stay out as long as it is
    // there, or both would lie in one bag; dropLeftPurchase then clears it, and the shoes follow.
    await failNext('/v1/carts/*', { method: 'DELETE', status: 500 });
    await dispatch(leaveMembership('membership'));
    expect(bag()).not.toContain(shoe);
    await dispatch(dropLeftPurchase());
    await until(() => bag().join() === shoe);
  });

  test.each([
    { cartCloses: 'standing', way: 'declined' as const },
    { cartCloses: 'created', way: 'declined' as const },
    { cartCloses: 'standing', way: 'cash' as const },
    { cartCloses: 'created', way: 'cash' as const },
    { cartCloses: 'standing', way: 'card' as const },
    { cartCloses: 'created', way: 'card' as const },
  ])(
    'her shoes are back once, and stay, whatever became of the package: $way, carts close once $cartCloses',
    async ({ cartCloses, way }) => {
      // Decides at which point the sandbox closes the cart of an order. The three ways of paying
      // are each tried with both habits, six cases in all, since the shoes may come back to the
      // old cart or to a new one.
      await call('PUT /sandbox/habits', { body: { cartCloses } });
      await dispatch(addItemToCart({ item: { sku: shoe, qty: 2 } }));
      const choices = { type: DELIVERY_TYPE.STORE_ADDRESS, storeId: '12' };
      dispatch(choseInCheckout(choices));
      await choose('DIGITAL');
      await dispatch(setOrderCatalog('membership'));
      // She goes back a step, and chooses another one.
      const { catalogs } = await choose('IMPRESO');
      expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
      expect(bag()).toHaveLength(catalogs.length);
      await convert(way);
      const { magentoOrderId } = order().orderCreated;
      // The shop may have registered it while she still reads that it is paid.
      await dispatch(lookAfterOrders());
      await dispatch(leaveMembership('membership'));
      await until(() => bag().join() === shoe);
      // The declined order is paid after all, when the shoes are already back. Following it up
      // must not take them away again.
      if (way === 'declined') await call(`POST /sandbox/orders/${magentoOrderId}/payment`);
      await dispatch(lookAfterOrders());
      await dispatch(returnGoods());
      await dispatch(updateCart());
      // One line with both pieces: neither lost nor added twice, although lookAfterOrders and
      // returnGoods have each run again. The delivery that she chose for the shoes has to outlast
      // the package, too.
      expect(selectCart(getState()).items).toMatchObject([{ sku: shoe, qty: 2 }]);
      expect(getState().checkoutChoices).toMatchObject(choices);
    },
  );

  test('they don’t go with the package when the shop puts its cart away only now', async () => {
    // A minute is longer than the test needs, so the shop hears of the payment when hearOfPayment
    // tells it and not by itself.
    await call('POST /sandbox/payment-delay', { body: { milliseconds: 60_000 } });
    await dispatch(addItemToCart({ item: { sku: shoe, qty: 1 } }));
    await choose('DIGITAL');
    await dispatch(setOrderCatalog('membership'));
    await convert('card');
    const { magentoOrderId } = order().orderCreated;
    const hearOfPayment = () => call(`POST /sandbox/orders/${magentoOrderId}/payment`);
    const network = globalThis.fetch;
    // The payment is made known right after lines have been added to the cart, and before the app
    // gets the answer. So the shop closes the cart at the worst moment, with the shoes just put
    // into it, and they must still end up in her bag.
    const shop = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
      const answer = await network(url, options);
      const isAdded = options?.method === 'POST' && String(url).endsWith('/items');
      if (isAdded) await hearOfPayment();
      return answer;
    });
    await dispatch(leaveMembership('membership'));
    await dispatch(returnGoods());
    shop.mockRestore();
    await hearOfPayment();
    await dispatch(lookAfterOrders());
    await until(() => bag().join() === shoe);
  });

  test('when the shop puts an earlier bag away, she goes on paying for her package, but one that she has left isn’t in the next', async () => {
    await call('POST /sandbox/payment-delay', { body: { milliseconds: 60_000 } });
    // Her shoes are paid by card but the shop doesn't know yet; then she opens a package. The
    // payment of the shoes arrives last, while the package is in the bag, and with it the shop
    // puts that bag away.
    const tryAfterShoes = async () => {
      await checkOutForTests();
      await orderForTests('card');
      const { magentoOrderId } = order().orderCreated;
      dispatch(leaveCheckout());
      const { catalogs } = await choose('DIGITAL');
      expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
      await call(`POST /sandbox/orders/${magentoOrderId}/payment`);
      return catalogs;
    };
    const catalogs = await tryAfterShoes();
    await dispatch(lookAfterOrders());
    await dispatch(updateCart());
    // She is still paying, so the package has to be there again in full.
    expect(bag()).toHaveLength(catalogs.length);
    await dispatch(leaveMembership('membership'));

    // The same events, but now she leaves before the orders are looked after. Then the package
    // must not be brought back.
    await tryAfterShoes();
    await dispatch(leaveMembership('membership'));
    await dispatch(lookAfterOrders());
    await dispatch(updateCart());
    expect(bag()).toEqual([]);
  });

  test.each(['before they are back', 'only then', 'after the package, left unpaid as well'])(
    'nor are they in it once an earlier order of them is paid, %s',
    async (moment) => {
      // In this case she still has the package open when her earlier order is paid, and leaves
      // after that. In the other two the package is ordered and left first, and the shoes are back
      // in her bag by then.
      const isFirst = moment === 'before they are back';
      await checkOutForTests({ pay: () => dispatch(applyCouponToCart('BIENVENIDA10')) });
      await orderForTests('cancel');
      const { magentoOrderId } = order().orderCreated;
      dispatch(leaveCheckout());
      await choose('DIGITAL');
      expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
      if (!isFirst) {
        await convert(moment === 'only then' ? 'card' : 'declined');
        const paid = order().orderCreated.magentoOrderId;
        await dispatch(leaveMembership('membership'));
        await until(() => bag().join() === shoe);
        // The declined package is paid as well, so that both orders end up paid, this one first.
        if (moment !== 'only then') await call(`POST /sandbox/orders/${paid}/payment`);
        await dispatch(lookAfterOrders());
      }
      await call(`POST /sandbox/orders/${magentoOrderId}/payment`);
      await dispatch(lookAfterOrders());
      if (isFirst) await dispatch(leaveMembership('membership'));
      await dispatch(returnGoods());
      await dispatch(updateCart());
      // The shoes that came back are the ones of the earlier order. Now that it is paid they are
      // hers, so they must leave the bag, and the coupon spent on them must not be kept for
      // another time.
      expect(bag()).toEqual([]);
      expect(await readKeptCoupon(CUSTOMER)).not.toHaveProperty('coupon', 'BIENVENIDA10');
      // Shoes and a membership are two things to have.
      const told = jest.mocked(showToast).mock.calls.map(([{ text1 }]) => text1);
      expect(told).not.toContainEqual(expect.stringMatching(/dos pedidos/));
    },
  );

  test.each([
    { fault: 'once they are there', broken: { lost: true } },
    { fault: 'on their way', broken: { drop: true } },
  ])(
    'nor twice, or into what she is about to pay, when the line breaks $fault',
    async ({ broken }) => {
      await dispatch(addItemToCart({ item: { sku: shoe, qty: 1 } }));
      await choose('DIGITAL');
      await dispatch(setOrderCatalog('membership'));
      // Putting the shoes back fails in two ways: with `lost` they reach the cart but the answer
      // doesn't come, with `drop` the request itself gets nowhere. The app can't tell these apart,
      // so it must look before it adds them again.
      await failNext('/v1/carts/*', { method: 'POST', ...broken });
      await dispatch(leaveMembership('membership'));
      await until(() => isOwed('purchase'));
      await dispatch(addItemToCart({ item: { sku: '41230650', qty: 1 } }));
      await dispatch(openCheckout());
      const paid = bag();
      // A checkout is open, so the goods still owed have to wait: adding them now would change
      // what she is about to pay. They come once she has left it and the owed reading is taken up.
      await dispatch(returnGoods());
      await dispatch(getCartItemsList());
      expect(bag()).toEqual(paid);
      dispatch(leaveCheckout());
      readIfOwed('purchase');
      await until(() => !isOwed('purchase') && bag().includes(shoe));
      // Two lines with one piece each. A shoe added twice would show as 2.
      expect(selectCart(getState()).items.map(({ qty }) => qty)).toEqual([1, 1]);
    },
  );

  test.each([
    { broken: 'a moment', times: 1, isLeft: false },
    { broken: 'longer', times: 2, isLeft: true },
  ])(
    'nor is the coupon of a bag that she has emptied herself, though the line breaks for $broken',
    async ({ times, isLeft }) => {
      await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
      await dispatch(getCartItemsList());
      await dispatch(applyCouponToCart('BIENVENIDA10'));
      await totalsArrived();
      await dispatch(removeItemFromCart(selectCart(getState()).items[0]?.itemId));
      const { price } = await choose('DIGITAL');
      // With one failure the opening is given up but the bag is cleared; with two that clearing
      // fails as well, and something stays in it. Either way the first opening answers false, as
      // the package might otherwise be paid with a coupon that isn't meant for it.
      await failNext('/v1/carts/*', { method: 'DELETE', status: 500, times });
      expect(await dispatch(setOrderCatalog('membership'))).toBe(false);
      expect(bag().length > 0).toBe(isLeft);
      // The second try has to start from whatever the first has left, and come to the full price
      // of the package.
      expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
      expect(Number(selectCart(getState()).subtotalWithDiscount)).toBe(price);
    },
  );

  test.each([
    { status: 404, mayJoin: true },
    { status: 429, mayJoin: false },
  ])(
    'a coupon that the shop refuses to take back keeps nobody from joining, unless it is only busy ($status)',
    async ({ status, mayJoin }) => {
      await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
      await dispatch(applyCouponToCart('BIENVENIDA10'));
      await choose('DIGITAL');
      const path = `/v1/carts/${selectCart(getState()).id}/coupons`;
      // Nine failures outlast a repeated request. A 404 means that there is no coupon to take off,
      // so she may go on; a 429 says nothing about it, and the coupon could still be on the cart.
      await failNext(path, { method: 'DELETE', status, times: 9 });
      expect(await dispatch(setOrderCatalog('membership'))).toBe(mayJoin);
    },
  );

  test('nor is it there after her session has ended and somebody else has used her phone: her shoes are', async () => {
    const signIn = (emailOrId: string, password: string) =>
      dispatch(loginThunk({ emailOrId, password }));
    await dispatch(addItemToCart({ item: { sku: shoe, qty: 1 } }));
    await choose('DIGITAL');
    expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
    expect(bag()).not.toEqual([]);
    await dispatch(logout());
    await signIn('100001', 'socia123');
    dispatch(leaveCheckout());
    // Whoever signs in next must not get the shoes, although the same phone keeps the note of
    // them: it belongs to the customer who left them. They come back when she signs in again
    // herself.
    await dispatch(returnGoods());
    expect(bag()).toEqual([]);
    await dispatch(logout());
    await signIn(CUSTOMER, 'cliente123');
    await until(() => bag().join() === shoe);
  });

  test('a package that comes into her bag after she has left doesn’t stay there', async () => {
    await choose('IMPRESO');
    // Each of the next three cart requests takes 300 ms, so the second one runs from about 300 to
    // 600. Leaving after 450 falls into the middle of it.
    await failNext('/v1/carts/*', { delay: 300, times: 3 });
    const opening = dispatch(setOrderCatalog('membership'));
    // Her bag is being read for the second time, before the package goes into it.
    await new Promise((resolve) => setTimeout(resolve, 450));
    await dispatch(leaveMembership('membership'));
    // The opening has to run to its end before the bag is read, or a package that it adds late
    // would go unnoticed.
    await opening;
    await dispatch(getCartItemsList());
    expect(bag()).toEqual([]);
  });

  test('nor one that reached her bag as the line broke off', async () => {
    await choose('DIGITAL');
    // The package is added at the shop, but from then on nothing gets through. The opening fails
    // and leaving can't clear the bag either, so the package is really there when she is online
    // again.
    const goOnline = goOfflineAfter('/items');
    expect(await dispatch(setOrderCatalog('membership'))).toBe(false);
    await dispatch(leaveMembership('membership'));
    goOnline();
    await dispatch(getCartItemsList());
    expect(bag()).not.toEqual([]);
    // As her bag opens, or the app once more.
    readIfOwed('purchase');
    await until(() => bag().length === 0);
  });

  test('nor is one looked for that she has paid, though the line is gone as she leaves', async () => {
    await choose('DIGITAL');
    await dispatch(setOrderCatalog('membership'));
    await convert('card');
    await until(() => getState().user.isSocia);
    // No request succeeds while she leaves. The package is paid, so it must not be noted as
    // something still to be removed: such a note could later take away the same article when she
    // buys it for herself.
    const network = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('No network'));
    await dispatch(leaveMembership('membership'));
    network.mockRestore();
    expect((await readBagNote(CUSTOMER)).alone).toEqual([]);
  });

  test('nor is one whose order took the bag along looked for among what she buys later', async () => {
    const { catalogs } = await choose('IMPRESO');
    expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
    // Stands in for an order that closes the cart and takes the package along, without the app
    // hearing of it.
    await call(`DELETE /sandbox/carts/${selectCart(getState()).id}`);
    await dispatch(leaveMembership('membership'));
    // The same article as in the package, now bought on its own. It must survive dropLeftPurchase,
    // which would remove it if it still looked for the old package by its sku.
    const sku = `${catalogs[0]?.id}96`;
    await dispatch(addItemToCart({ item: { sku, qty: 1 } }));
    await dispatch(getCartItemsList());
    await dispatch(dropLeftPurchase());
    expect(bag()).toEqual([sku]);
  });

  test('nothing stays of a package that another one could not replace', async () => {
    await choose('DIGITAL');
    expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
    await choose('IMPRESO');
    // Taking the digital package out fails, so the printed one can't replace it. The next opening
    // must clear what is left and still tell it from the shoes, which are hers and have to come
    // back.
    await failNext('/v1/carts/*', { method: 'DELETE', status: 500 });
    expect(await dispatch(setOrderCatalog('membership'))).toBe(false);
    await dispatch(addItemToCart({ item: { sku: shoe, qty: 1 } }));
    expect(await dispatch(setOrderCatalog('membership'))).toBe(true);
    await dispatch(leaveMembership('membership'));
    await until(() => bag().join() === shoe);
  });
});

test('a bag that can’t be read isn’t paid along', async () => {
  await signInForTests();
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  // The state now shows an empty bag while the shop still has the shoes in it, and reading it
  // fails. An empty bag on this phone must not pass for an empty one at the shop, or she would pay
  // for the shoes as well.
  dispatch(cleanCartInfo());
  await failNext('/v1/carts*', { method: 'GET', status: 500, times: 2 });
  expect(await dispatch(bagAlone({ skus: ['88010196'] }))).toBe(false);
});

test('a renewal needn’t be a product of the shop: it is paid, or leaves her bag', async () => {
  // The last check is that no error was shown, so the calls made before this test must not count.
  jest.mocked(showToastError).mockClear();
  await signInForTests('renovar@corvessa.example', 'renovar123');
  const [renewal] = await getRenewOnboardingPackages();
  if (renewal) dispatch(setRenewCatalogPackageSelected(renewal));
  // No product can be read throughout the test. The renewal has to be put into the bag, taken out
  // and paid without that.
  await failNext('/v1/products-full/*', { status: 500, times: 99 });
  await dispatch(beginMembership('renewal'));
  expect(await dispatch(setOrderCatalog('renewal'))).toBe(true);
  await dispatch(leaveMembership('renewal'));
  expect(selectCart(getState()).items).toEqual([]);
  await dispatch(beginMembership('renewal'));
  expect(await dispatch(setOrderCatalog('renewal'))).toBe(true);
  await payOrderForTests(dispatch(makePayment('renewal')), 'card');
  expect(order().creationStatus).toBe('success');
  expect(showToastError).not.toHaveBeenCalled();
});

test('whoever has renewed on another phone is told so before she pays again', async () => {
  await signInForTests('renovar@corvessa.example', 'renovar123');
  const [renewal] = await getRenewOnboardingPackages();
  if (!renewal) throw new Error('There is nothing to renew');
  dispatch(setRenewCatalogPackageSelected(renewal));
  await dispatch(beginMembership('renewal'));
  expect(await dispatch(setOrderCatalog('renewal'))).toBe(true);
  // The other phone pays the bag that both have open.
  await payOrderForTests(dispatch(makePayment('renewal')), 'card');
  forgetOrders();
  // The records and the order in the state are both gone, so this phone knows nothing of the
  // payment. What remains is the end of her membership, noted by beginMembership, and the shop now
  // tells a later one.
  dispatch(orderResetState());
  expect(await dispatch(makePayment('renewal'))).toEqual(['changed']);
  answers.push('Renovar otra vez');
  expect(await dispatch(setOrderCatalog('renewal'))).toBe(true);
  // An empty list shows that the question was really asked and took the answer. Without this, a
  // renewal that opens unasked would pass as well.
  expect(answers).toEqual([]);

  // Nobody knows whether she has done so again.
  await failNext(MEMBERSHIP_END, { status: 503, times: 2 });
  expect(await dispatch(makePayment('renewal'))).toEqual(['unread']);
  expect(showToastError).toHaveBeenCalledWith(expect.stringMatching(/No se pudo completar/));
  expect(await dispatch(setOrderCatalog('renewal'))).toBe(false);
  await dispatch(leaveMembership('renewal'));

  await failNext(MEMBERSHIP_END, { status: 503 });
  await dispatch(beginMembership('renewal'));
  // The end can't be read as she begins, so findNewEnd has nothing to compare with and answers
  // with hasMoved false. She is then asked with another label than the 'Renovar otra vez' from
  // above.
  answers.push('Renovar');
  expect(await dispatch(setOrderCatalog('renewal'))).toBe(true);
  expect(answers).toEqual([]);
  await dispatch(leaveMembership('renewal'));
});

test('while the shop still counts a renewal, she isn’t reminded, and is asked once before she pays another', async () => {
  await signInForTests('renovar@corvessa.example', 'renovar123');
  const [renewal] = await getRenewOnboardingPackages();
  if (renewal) dispatch(setRenewCatalogPackageSelected(renewal));
  const before = await getUserAffiliationInformation('100006');
  // The shop keeps answering with the end from before the payment, so comparing ends can't show
  // that she has renewed. hasRenewed covers this case by the end stored on this phone.
  await failNext(MEMBERSHIP_END, { body: before, times: 99 });
  const open = async () => {
    await dispatch(beginMembership('renewal'));
    return dispatch(setOrderCatalog('renewal'));
  };
  expect(await open()).toBe(true);
  await payOrderForTests(dispatch(makePayment('renewal')), 'card');
  void dispatch(getOrderCreationStatusInfo());
  const { affiliation_end_date } = before.affiliation_status;
  // Both are written without anybody waiting for them: the end that she has paid to follow, and
  // the removal of the order's record. Leaving earlier could let the record answer in place of the
  // stored end.
  await until(() => localStorage.getItem('hide_cintillo') === affiliation_end_date);
  await until(() => localStorage.getItem('sentOrder') === null);
  await dispatch(leaveMembership('renewal'));

  // One answer for each of the next two openings: the first turns back, the second agrees to pay
  // again.
  answers.push('Ir al inicio', 'Renovar otra vez');
  expect(await open()).toBe(false);
  expect(await open()).toBe(true);
  // Opened again without beginMembership, so it is still the same flow, in which agreeToRenewAnew
  // has marked her consent. No answer is left, and none may be needed.
  expect(await dispatch(setOrderCatalog('renewal'))).toBe(true);
  expect(answers).toEqual([]);
});

test('what another phone has put into her next bag isn’t ordered as a renewal', async () => {
  await signInForTests('renovar@corvessa.example', 'renovar123');
  const [renewal] = await getRenewOnboardingPackages();
  if (renewal) dispatch(setRenewCatalogPackageSelected(renewal));
  await dispatch(beginMembership('renewal'));
  expect(await dispatch(setOrderCatalog('renewal'))).toBe(true);
  await payOrderForTests(dispatch(makePayment('renewal')), 'cash');
  // The voucher runs out unpaid and the bag then gets a shoe. Trying again would order whatever
  // lies in it as a renewal, so it has to stop with 'changed'.
  await call(`POST /sandbox/orders/${order().orderCreated.magentoOrderId}/expiry`);
  await dispatch(updateCart());
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  expect(await dispatch(retryPayment('renewal'))).toEqual(['changed']);
});

test('a renewal costs what it says, and comes after the time that she has left', async () => {
  await signInForTests('renovar@corvessa.example', 'renovar123');
  const endOf = async () =>
    (await getUserAffiliationInformation('100006')).affiliation_status.affiliation_end_date;
  const before = await endOf();
  const renewal = (await getRenewOnboardingPackages()).find(({ period }) => period === 2);
  if (!renewal) throw new Error('Nobody offers two years');
  dispatch(setRenewCatalogPackageSelected(renewal));
  await dispatch(beginMembership('renewal'));
  expect(await dispatch(setOrderCatalog('renewal'))).toBe(true);
  await payOrderForTests(dispatch(makePayment('renewal')), 'card');
  expect(order().order).toMatchObject({ order_type: 'ecommerce', total_amount: renewal.price });
  // The dates begin with the year, so the first four characters are compared: an end in 2030 has
  // to become one in 2032. Counting from the day of payment instead would lose the time that she
  // still had.
  expect(Number((await endOf()).slice(0, 4)) - Number(before.slice(0, 4))).toBe(2);

  // She wants two more, before the shop has dealt with the first ones.
  const first = order().orderCreated.magentoOrderId;
  await dispatch(leaveMembership('renewal'));
  await dispatch(beginMembership('renewal'));
  expect(await dispatch(setOrderCatalog('renewal'))).toBe(true);
  await payOrderForTests(dispatch(makePayment('renewal')), 'card');
  expect(order().orderCreated.magentoOrderId).not.toBe(first);
  // Counted from the end before both renewals, so two years and two more make 4. The new order id
  // shows that the second payment didn't take up the first order again.
  expect(Number((await endOf()).slice(0, 4)) - Number(before.slice(0, 4))).toBe(4);
});
