import {
  DELIVERY_STORE_ID,
  MAGENTO_SHIPPING_COUNTRY,
  PICKIT_DELIVERY_PRICE,
  RETURN_GUIDE_ID,
  STANDARD_DELIVERY_PRICE,
} from '@/config/constants';
import { Delivery } from '@/config/delivery';
import { getFormattedAddress } from '@/utils/formatting';
import { type MagentoShippingAddress, NO_SURNAME, type OrderAddress } from './addresses';
import { findCustomAttribute } from './attributes';
import type { Cart } from './cart';
import type { CustomerAddress, CustomerData } from './customer';
import { formatDeliveryEstimates } from './delivery';
import {
  type AddressEstimate,
  type AddressPlace,
  canBeCalled,
  getAddressValuesFromCustomAttributes,
  getBillingAddress,
} from './deliveryAddresses';
import {
  DELIVERY_METHOD,
  DELIVERY_TYPE,
  FLATRATE,
  type SelectedDelivery,
  type SelectedPickupStore,
} from './deliveryMethods';
import type { OrderDeliveryInfo } from './orderDocument';
import type { PickitPoint } from './pickupPoint';
import type { CartPickupStore } from './pickupStores';
import type { MembershipKind } from './purchaseKinds';

type Customer = Partial<Pick<CustomerData, 'email' | 'firstname' | 'lastname'>>;

/** What a way to get the order costs, as long as the backend hasn't been asked. */
export const getDeliveryTypePrice = (type: DELIVERY_TYPE, { items, totals }: Cart): number => {
  if (type === DELIVERY_TYPE.STORE_ADDRESS) return 0;
  if (type === DELIVERY_TYPE.PICKIT_ADDRESS) return PICKIT_DELIVERY_PRICE;
  // Guides for sending goods back arrive by e-mail.
  if (holdsGuides(items)) return 0;
  return STANDARD_DELIVERY_PRICE + (totals?.additionalShippingAmount ?? 0);
};

/** The guide sends back what doesn't fit, so there has to be something that can be sent back. */
export const canHaveReturnGuide = (type: DELIVERY_TYPE, { items }: Pick<Cart, 'items'>): boolean =>
  [DELIVERY_TYPE.SOCIA_ADDRESS, DELIVERY_TYPE.PICKIT_ADDRESS].includes(type) && !holdsGuides(items);

/** Nothing but guides. Of a bag that is still loading nobody knows it. */
const holdsGuides = (items: Cart['items']): boolean =>
  items.length > 0 && items.every(({ productId }) => productId === RETURN_GUIDE_ID);

export interface HomeDelivery {
  type: Exclude<DELIVERY_TYPE, DELIVERY_TYPE.STORE_ADDRESS>;
  /** Hers or her client's. Of a pickup point: hers, for the name on the parcel. */
  address: CustomerAddress;
  ownAddresses: CustomerAddress[];
  places: AddressPlace[];
  point?: Partial<PickitPoint>;
  estimate: AddressEstimate | null;
  hasReturnGuide: boolean;
  /** For somebody who becomes a member, or stays one. */
  membership?: MembershipKind;
  /** Nothing is brought to her: the order only names where she lives. */
  isDigital?: boolean;
  customer: Customer;
}

/** All that the cart, the order and the following steps need to know of where the order goes. */
export interface DeliveryPlan {
  carrier: string;
  delivery: OrderDeliveryInfo;
  billing: MagentoShippingAddress;
  shipping: MagentoShippingAddress;
}

/** An address with all lines of its street. */
type FullAddress = Omit<OrderAddress, 'street'> & { street: string[] };

/** Nothing while nobody knows where the buyer lives, or her client to whom the order goes. */
export const planHomeDelivery = (
  choice: HomeDelivery,
): (DeliveryPlan & { selected: SelectedDelivery }) | undefined => {
  const { type, address, ownAddresses, places, customer, estimate } = choice;
  const isForClient = type === DELIVERY_TYPE.CONTACT_ADDRESS;
  const payer = isForClient ? getBillingAddress(ownAddresses) : findPayer(choice);
  const place = payer && findPlace(payer, places);
  if (!place) return undefined;
  if (isForClient && !findPlace(address, places)) return undefined;

  const billingAddress: FullAddress = {
    ...describe(payer),
    email: customer.email ?? '',
    firstname: customer.firstname ?? '',
    lastname: customer.lastname || NO_SURNAME,
    municipality_id: String(place.municipality?.id ?? payer.region.region),
    state_id: place.state?.id ?? payer.region.region_id,
    state: place.state?.name ?? payer.region.region,
    ...(choice.membership && { state_internal_id: place.state?.internal_id }),
    telephone: payer.telephone || '-',
  };
  const shippingAddress = { ...describeDestination(choice) };
  const { deliveryMethod, carrier } = chooseMethod(choice);
  const municipality =
    type === DELIVERY_TYPE.PICKIT_ADDRESS ? null : findCustomAttribute('municipality', address);

  return {
    carrier,
    delivery: {
      delivery_estimate: formatDeliveryEstimates({ estimate }),
      delivery_method: deliveryMethod,
      store_id: DELIVERY_STORE_ID,
      // Known when the totals have come.
      shipping_fee: 0,
      billing_address: toOrderAddress(billingAddress),
      shipping_address: toOrderAddress(shippingAddress),
    },
    billing: toMagentoAddress(billingAddress, place.state?.name),
    shipping: toMagentoAddress(shippingAddress),
    selected: {
      deliveryMethod,
      isPickupPoint: type === DELIVERY_TYPE.PICKIT_ADDRESS,
      address: getFormattedAddress({
        street: shippingAddress.street[0] ?? '',
        externalNumber: shippingAddress.external_number,
        internalNumber: shippingAddress.internal_number,
        colony: shippingAddress.colony,
        municipality,
        state: shippingAddress.state,
      }),
      city: shippingAddress.city,
      minimumDays: estimate?.minimumDays,
      maximumDays: estimate?.maximumDays,
    },
  };
};

/**
 * Who becomes a member is billed where she has marked it, unless the order can't say so: it names one state for
 * both addresses, and the shop takes none that is incomplete. She couldn't mend it here.
 */
const findPayer = ({ membership, address, ownAddresses, places }: HomeDelivery) => {
  const marked = getBillingAddress(ownAddresses);
  if (membership !== 'membership' || !marked) return address;
  if (!marked.city || !marked.street?.[0] || !canBeCalled(marked)) return address;
  const state = findPlace(marked, places)?.state?.id;
  return state !== undefined && state === findPlace(address, places)?.state?.id ? marked : address;
};

const findPlace = ({ postcode }: CustomerAddress, places: AddressPlace[]) =>
  places.find((place) => place?.postcode === postcode);

const chooseMethod = ({ type, hasReturnGuide, isDigital }: HomeDelivery) => {
  if (isDigital) {
    return { deliveryMethod: DELIVERY_METHOD.STANDARD_DELIVERY, carrier: FLATRATE.DIGITAL_PRODUCT };
  }
  if (hasReturnGuide && type !== DELIVERY_TYPE.CONTACT_ADDRESS) {
    return { deliveryMethod: DELIVERY_METHOD.RETURN_DELIVERY, carrier: FLATRATE.RETURN_DELIVERY };
  }
  return type === DELIVERY_TYPE.PICKIT_ADDRESS
    ? { deliveryMethod: DELIVERY_METHOD.PICKIT, carrier: FLATRATE.PICKIT_DELIVERY }
    : { deliveryMethod: DELIVERY_METHOD.STANDARD_DELIVERY, carrier: FLATRATE.STANDARD_DELIVERY };
};

const describe = (address: CustomerAddress) => {
  const { colony, reference, external_number, internal_number } =
    getAddressValuesFromCustomAttributes(address);
  const { city, firstname, postcode, street } = address;
  return {
    ...{ city, firstname, postcode, street },
    lastname: address.lastname || NO_SURNAME,
    ...{ colony, reference, external_number, internal_number },
  };
};

const describeDestination = (choice: HomeDelivery): FullAddress => {
  const { type, address, places, customer, membership } = choice;
  if (type === DELIVERY_TYPE.PICKIT_ADDRESS) return describePoint(choice);
  const place = findPlace(address, places);
  const isForClient = type === DELIVERY_TYPE.CONTACT_ADDRESS;
  return {
    ...describe(address),
    email: (isForClient ? address : customer).email ?? '',
    municipality_id: String(place?.municipality?.id ?? ''),
    state_id: Number(place?.state?.id ?? 0),
    state: place?.state?.name ?? address.region.region,
    ...(membership && { state_internal_id: place?.state?.internal_id }),
    telephone: (isForClient ? address.mobile_telephone : address.telephone) ?? '',
  };
};

const describePoint = ({ point = {}, address, customer }: HomeDelivery): FullAddress => {
  const { street = '', province = '' } = point;
  return {
    city: province,
    colony: point.direccion?.split(',')[1] || point.city || '',
    email: customer.email ?? '',
    firstname: address.firstname,
    lastname: address.lastname || NO_SURNAME,
    municipality_id: '',
    postcode: String(point.postalCode ?? ''),
    reference: point.name ?? '',
    state_id: address.region.region_id,
    state: province,
    street: [street],
    telephone: address.telephone ?? '',
    // "Avenida 12, Centro": the service doesn't always tell the number apart.
    external_number: String(point.streetNumber || (/ (.*?), /.exec(street)?.[1] ?? '')),
    internal_number: '',
  };
};

const toOrderAddress = (address: FullAddress): OrderAddress => ({
  ...address,
  street: address.street[0] ?? '',
});

const toMagentoAddress = (
  address: FullAddress,
  region_code = address.state,
): MagentoShippingAddress => ({
  region: address.state,
  region_id: Number(address.state_internal_id ?? address.state_id),
  region_code,
  country_id: MAGENTO_SHIPPING_COUNTRY,
  street: address.street,
  postcode: address.postcode,
  city: address.city,
  firstname: address.firstname,
  lastname: address.lastname,
  email: address.email,
  telephone: address.telephone || '-',
});

/** For an order that she collects. `regionId` says where the store's postal code lies. */
export const planStorePickup = (
  store: CartPickupStore,
  customer: Customer,
  regionId: number,
): DeliveryPlan & { selected: SelectedPickupStore } => {
  const { city = '', state = '', street = '', postal_code: postcode = '', telephone } = store;
  const place = { city, state, postcode, telephone };
  const person = {
    email: customer.email ?? '',
    firstname: customer.firstname ?? '',
    lastname: customer.lastname || NO_SURNAME,
  };
  const address: OrderAddress = {
    ...place,
    ...person,
    street,
    colony: store.colony ?? '',
    municipality_id: String(store.municipality_id ?? ''),
    state_id: store.state_id ?? '',
    external_number: store.external_number ?? '',
    reference: '',
  };
  const { state: region, ...site } = place;
  const magentoAddress: MagentoShippingAddress = {
    ...site,
    ...person,
    region,
    region_code: region,
    region_id: regionId,
    country_id: MAGENTO_SHIPPING_COUNTRY,
    street: [street],
  };
  return {
    carrier: FLATRATE.PICKUP,
    delivery: {
      delivery_estimate: Delivery.DEFAULT_DELIVERY_ESTIMATE,
      delivery_method: DELIVERY_METHOD.PICKUP,
      store_id: Number(store.store_id),
      shipping_fee: 0,
      store_name: store.store_name,
      billing_address: address,
      shipping_address: address,
    },
    billing: magentoAddress,
    shipping: magentoAddress,
    selected: { store_name: store.store_name, id: store.store_id, city },
  };
};
