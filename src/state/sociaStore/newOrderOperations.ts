import { findCustomAttribute } from '@/domain/attributes';
import type { CustomCart, CustomCartItemInput, CustomCartPaymentType } from '@/domain/clientOrders';
import { nameKeyOf, tellName } from '@/domain/clients';
import type { Contact } from '@/domain/customer';
import { getProductPricesBySize, getSpecialPriceByStore, toAmount, toCents } from '@/domain/prices';
import { findChosenSize, type ProductQuantityRow } from '@/domain/productRows';
import { findCurrentPromotion } from '@/domain/promotions';
import { getReduction } from '@/domain/viewerPrice';
import {
  createOrderCustomCart,
  deleteSociaStoreNewOrderCartItems,
  getSociaStoreOrderCustomCart,
  setCustomCartPaymentInfo,
  updateSociaStoreNewOrderCartItem,
} from '@/services/clientOrdersService';
import { createNewContact, getContactInfo, updateContact } from '@/services/contactsService';
import { getProduct } from '@/services/productService';
import { lookIfAllowed } from '@/services/request';
import type { MultiOrderRow } from '@/state/multiOrder/multiOrderInitialState';
import { change, type Outcome } from '@/state/operations';
import type { AppThunk, RootState } from '@/state/store';
import {
  selectContacts,
  selectUserCustomerId,
  selectUserSelStore,
} from '@/state/user/userSelectors';
import { getMexicanDay } from '@/utils/dates';
import { logWarning } from '@/utils/logger';
import { SOCIA_STORE } from '@/utils/logSteps';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import { getServerTime } from '@/utils/serverClock';
import { showToast, showToastError, showToastSuccess } from '@/utils/toast';
import { selectSellingTerms, selectSociaStoreId } from './sociaStoreSelectors';
import * as slice from './sociaStoreSlice';

/** A row of the order's form. Its index is needed where other rows were left out. */
type NewOrderRow = ProductQuantityRow & { index?: number };

interface NewOrderClient extends Pick<Contact, 'first_name' | 'last_name' | 'phone'> {
  /** The one whom she has chosen, if any. */
  contact_id?: string;
  /** Only when she wants to be reached there. */
  email?: string;
  paymentType?: CustomCartPaymentType;
}

/** A row with the SKU of its size. */
interface Wanted {
  sku: string;
  row: ProductQuantityRow;
  qty: number;
}

const NOT_LOADED =
  'Ocurrió un error al obtener los datos de la orden.\nPor favor, vuelva a intentarlo en unos instantes.';
const NOT_CREATED =
  'Ocurrió un error crear orden.\nPor favor, vuelva a intentarlo en unos instantes.';
const MAYBE_PLACED = 'No sabemos si el pedido se registró. Toca Registrar pedido otra vez.';
const PLACED_BEFORE = 'El pedido ya estaba registrado sin tus últimos cambios. Revísalo.';

/**
 * Each form that she opens writes an order of its own, from the first moment on: what it still sends
 * when she has left never reaches the next one.
 */
let drafts = 0;
const recordOf = (draft: number | null) => `new order ${draft}`;
const selectDraft = ({ sociaStore }: RootState) => sociaStore.newOrder.draft;

const openCart = (state: RootState): Promise<CustomCart> =>
  createOrderCustomCart(selectUserCustomerId(state), selectSociaStoreId(state) ?? '');

/** Begins an empty order, which the member fills for a client. */
export const createCustomCartForOrder =
  (): AppThunk<Promise<Outcome<CustomCart>>> => (dispatch, getState) => {
    drafts += 1;
    const draft = drafts;
    return dispatch(
      change({
        record: recordOf(draft),
        isShown: (state) => selectDraft(state) === draft,
        begin: () => slice.createStoreNewOrderCart(draft),
        send: openCart,
        done: slice.createStoreNewOrderCartSuccess,
        fail: () => {
          logWarning({
            message: 'Error creating socia store order',
            sociaStoreId: getState().user.sociaStoreId,
            customerId: selectUserCustomerId(getState()),
            step: SOCIA_STORE.ORDERS,
          });
          return slice.createStoreNewOrderCartFailed();
        },
        failure: NOT_LOADED,
      }),
    );
  };

/** The sizes that the rows ask for, each once. Throws for a product or size that wasn't found. */
const findWanted = (rows: NewOrderRow[], lookedUp: MultiOrderRow[]): Wanted[] => {
  const wanted = new Map<string, Wanted>();
  rows.forEach((row, position) => {
    const sku = findChosenSize(row, lookedUp[row.index ?? position])?.id;
    if (!sku) throw new Error(`Size ${row.size} of product ${row.productId} was not found`);
    const qty = Number(row.quantity) + (wanted.get(sku)?.qty ?? 0);
    wanted.set(sku, { sku, row, qty });
  });
  return [...wanted.values()];
};

/** With the prices of her store and of today's promotion, as the product's page has them. */
const describeItem = async (
  { sku, row, qty }: Wanted,
  storeId: number | undefined,
): Promise<CustomCartItemInput> => {
  const product = await getProduct(row.productId);
  const { priceCustomer, priceSocia } = getProductPricesBySize(product, sku);
  const promotion = findCurrentPromotion(product.promotions, true);
  const promoted = getReduction(promotion)?.discounted_price;
  // Her clients, too, can have it for that, unless it is for members alone.
  const promotedForAll = promotion?.client_type === 'ANY' ? promoted : undefined;
  // Sizes differ in price; the product's own is the cheapest one's.
  const customer_price =
    promotedForAll ?? priceCustomer ?? toAmount(findCustomAttribute('price_customer', product));
  const base_price =
    promoted ?? priceSocia ?? toAmount(findCustomAttribute('price_member', product));
  // Nothing is sold for nothing.
  if (!customer_price || !base_price) throw new Error(`Product ${row.productId} has no price`);
  const inStore = (price: number) => toCents(getSpecialPriceByStore(price, storeId)) / 100;
  return {
    customer_price: inStore(customer_price),
    base_price: inStore(base_price),
    color: findCustomAttribute('color', product) ?? '',
    image_urls: product.image_urls ?? [],
    name: product.name,
    product_id: row.productId,
    qty,
    size: Number.isNaN(Number(row.size)) ? null : Number(row.size),
    size_label: row.size,
    sku,
  };
};

const isPlaced = ({ status }: CustomCart) => status === 'created';

/** How the order's lines differ from what is wanted. */
const compare = ({ cart_items }: CustomCart, wanted: Wanted[]) => ({
  removed: cart_items.map(({ sku }) => sku).filter((sku) => !wanted.some((w) => w.sku === sku)),
  changed: wanted.filter(
    ({ sku, qty }) => !cart_items.some((item) => item.sku === sku && item.qty === qty),
  ),
});

/**
 * On which terms each order's lines were last priced: they keep their prices until they are written again. To an
 * order that isn't in here nothing was ever sent.
 */
const pricedOn = new Map<CustomCart['cart_id'], string>();

/**
 * Makes the order hold what is wanted, and nothing else. What it holds by now only the server knows: an
 * earlier attempt may have got halfway.
 */
const writeItems = async (
  known: CustomCart,
  wanted: Wanted[],
  state: RootState,
): Promise<CustomCart> => {
  // A promotion may have ended since yesterday.
  const terms = `${selectSellingTerms(state)} ${getMexicanDay(getServerTime())}`;
  const cartId = known.cart_id;
  const look = () => getSociaStoreOrderCustomCart(cartId);
  let cart = known;
  // Where nothing has reached it yet, the server may not tell of it.
  if (pricedOn.has(cartId)) {
    const isEmpty = known.cart_items.length === 0;
    cart = await (isEmpty ? lookIfAllowed('empty client order', look, known) : look());
  }
  const { removed, changed } = compare(cart, wanted);
  const isRight = removed.length === 0 && changed.length === 0;
  if (isPlaced(cart)) {
    if (!isRight) showToastError(PLACED_BEFORE);
    return cart;
  }
  const isPriced = pricedOn.get(cartId) === terms;
  if (isRight && isPriced) return cart;

  const items: CustomCartItemInput[] = [];
  for (const each of isPriced ? changed : wanted) {
    items.push(await describeItem(each, selectUserSelStore(state)));
  }
  // Broken off halfway, some would have the new prices and others the old ones.
  pricedOn.set(cartId, '');
  if (removed.length > 0) await deleteSociaStoreNewOrderCartItems(cartId, removed);
  for (const item of items) await updateSociaStoreNewOrderCartItem(cartId, item);
  pricedOn.set(cartId, terms);
  return getSociaStoreOrderCustomCart(cartId);
};

/** Brings the order in line with the form's rows. Answers it, or null if she has left it. */
export const updateNewSociaStoreOrderItems =
  (rows: NewOrderRow[]): AppThunk<Promise<Outcome<CustomCart | null>>> =>
  (dispatch, getState) => {
    const draft = selectDraft(getState());
    const isShown = (state: RootState) => selectDraft(state) === draft;
    // As they are now: rows may be taken out of the form while this waits.
    const lookedUp = getState().multiOrder.sociaStoreNewOrderItems;
    return dispatch(
      change({
        record: recordOf(draft),
        isShown,
        begin: slice.updateNewOrderItems,
        send: async (state) => {
          if (!isShown(state)) return null;
          const wanted = findWanted(rows, lookedUp);
          // It couldn't be begun when the form was opened.
          const cart = state.sociaStore.newOrder.cart ?? (await openCart(state));
          return writeItems(cart, wanted, state);
        },
        done: (cart) => {
          if (cart) return slice.updateNewOrderItemsSuccess(cart);
        },
        fail: (error) => {
          const { cart } = getState().sociaStore.newOrder;
          logWarning({
            message: `Error updating new socia store order items: ${error}`,
            error,
            cartId: cart?.cart_id,
            cartItems: cart?.cart_items,
            customerId: selectUserCustomerId(getState()),
            items: rows,
            step: SOCIA_STORE.ORDERS,
          });
          return slice.updateNewOrderItemsFailed();
        },
        failure: NOT_LOADED,
      }),
    );
  };

/**
 * The one whom she has chosen, with the number that she corrects; or else who has that number, which a family
 * may share; or a new client.
 */
const findOrCreateContact = async (
  state: RootState,
  client: NewOrderClient,
): Promise<Pick<Contact, 'contact_id'>> => {
  const member_id = selectUserCustomerId(state);
  const { contact_id, first_name, last_name, phone, email } = client;
  const clients = selectContacts(state);
  const hasNumber = (known: Contact) =>
    removeCountryNumber(known.phone) === removeCountryNumber(phone);
  const chosen = clients.find((known) => String(known.contact_id) === contact_id);
  const correct = ({ contact_id }: Contact) => updateContact({ contact_id, member_id, phone });
  if (chosen && (hasNumber(chosen) || (await correct(chosen)))) return chosen;
  const named = clients.find((known) => hasNumber(known) && nameKeyOf(known) === nameKeyOf(client));
  const known = named ?? (await getContactInfo(member_id, phone));
  if (known) return known;
  const person = { first_name, last_name, member_id, phone, email };
  const created = await createNewContact(person);
  if (!created) throw new Error('The client could not be saved');
  return created;
};

/** Her clients are known by their numbers: an order for a known one has that one's name, not what she typed. */
const findOtherName = (client: NewOrderClient, { contact }: CustomCart): string | undefined =>
  contact && nameKeyOf(contact) !== nameKeyOf(client) ? tellName(contact) : undefined;

/**
 * Places the order for a client, once, however often it is tried: one that was placed although nobody
 * heard of it is found again.
 */
export const updateNewOrderCheckout =
  (client: NewOrderClient, rows: NewOrderRow[]): AppThunk<Promise<Outcome<CustomCart>>> =>
  async (dispatch, getState) => {
    const { draft, cart } = getState().sociaStore.newOrder;
    const cartId = cart?.cart_id ?? '';
    const isShown = (state: RootState) => selectDraft(state) === draft;
    const lookedUp = getState().multiOrder.sociaStoreNewOrderItems;
    // What never left the phone needs no looking up: it has failed, and is kept for her next try.
    let mayBePlaced = getState().sociaStore.lastPlacedOrder === cartId;
    const outcome = await dispatch(
      change({
        record: recordOf(draft),
        isShown,
        begin: slice.updateNewOrderItems,
        send: async (state) => {
          if (!cart) throw new Error('There is no order to place');
          const wanted = findWanted(rows, lookedUp);
          const order = await writeItems(cart, wanted, state);
          if (isPlaced(order)) return order;
          const { removed, changed } = compare(order, wanted);
          if (removed.length + changed.length > 0) throw new Error('The order has other products');
          const { contact_id } = await findOrCreateContact(state, client);
          const type = client.paymentType ?? 'cash';
          mayBePlaced = true;
          return setCustomCartPaymentInfo(cartId, {
            checkout_type: type,
            delivery: { type: 'member_delivery' },
            payment: { type },
            contact_id,
            customer_notes: '',
          });
        },
        lookUp: async () => {
          if (!mayBePlaced) return undefined;
          const order = await getSociaStoreOrderCustomCart(cartId);
          return isPlaced(order) ? order : undefined;
        },
        isRepeatable: true,
        done: slice.updateNewOrderItemsSuccess,
        fail: (error) => {
          logWarning({
            message: `Error updating new order checkout info: ${error}`,
            sociaStoreId: getState().user.sociaStoreId,
            customerId: selectUserCustomerId(getState()),
            cartId,
            itemsToUpdate: rows,
            values: client,
            step: SOCIA_STORE.ORDERS,
          });
          return slice.updateNewOrderItemsFailed();
        },
        failure: (error) => (error ? NOT_CREATED : MAYBE_PLACED),
      }),
    );
    // Where nobody knows, the list of orders tells her.
    if (outcome.how === 'done' || outcome.how === 'unknown') dispatch(slice.newOrderPlaced(cartId));
    if (outcome.how !== 'done') return outcome;
    const otherName = findOtherName(client, outcome.answer);
    if (otherName) {
      showToast({
        type: 'info',
        text1: `El número es de ${otherName}: el pedido quedó a su nombre.`,
        isLong: true,
      });
    } else if (!isShown(getState())) showToastSuccess('Pedido registrado con éxito.');
    return outcome;
  };
