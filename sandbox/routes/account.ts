import { type AddressForm, toCustomerAddress } from '../addresses';
import { balanceAnswer } from '../balances';
import type { Customer, CustomerAddress } from '../customerRecord';
import { requireCustomer } from '../guard';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { anyText, phoneNumber, record, text } from '../schemas';
import { recordsOf } from '../world';

interface OneCustomer {
  Params: { id: string };
}
interface OneAddress {
  Params: { id: string; address: string };
}

const id = { type: ['integer', 'string'] };
const flag = { type: 'boolean' };
const addressForm = record(
  {
    zip_code: { type: 'string', pattern: '^\\d{5}$' },
    street: text,
    external_number: text,
    mobile_telephone: phoneNumber,
    colony: record({ name: text }),
    default_shipping: flag,
    default_billing: flag,
  },
  {
    internal_number: anyText,
    city: anyText,
    reference: anyText,
    municipality: record({ name: text }, { id }),
    state: record({ name: text }, { id, internal_id: id }),
  },
);

/** Gifts by the customers who have had them. */
const claimsOf = recordsOf(() => new Set<string>());

const findAddress = (customer: Customer, addressId: string) => {
  const index = customer.addresses.findIndex((address) => String(address.id) === addressId);
  if (index < 0) throw new Refusal(404, 'Address not found');
  return index;
};

/** Only one address at a time is the default. */
const putAddress = (customer: Customer, index: number, address: CustomerAddress) => {
  for (const other of customer.addresses) {
    if (address.default_shipping) other.default_shipping = false;
    if (address.default_billing) other.default_billing = false;
  }
  customer.addresses[index] = address;
  return address;
};

export const accountRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.get<OneCustomer>('/v1/balance/:id', (request) => {
    const customer = requireCustomer(request, request.params.id);
    return balanceAnswer(sandbox.world, customer.number);
  });

  server.put<OneCustomer & { Body: AddressForm }>(
    '/v1/customers/:id/addresses',
    { schema: { body: addressForm } },
    (request) => {
      const customer = requireCustomer(request, request.params.id);
      const ids = customer.addresses.map((address) => address.id);
      const newId = Math.max(customer.recordId * 10 - 1, ...ids) + 1;
      const address = toCustomerAddress(newId, customer, request.body);
      return putAddress(customer, customer.addresses.length, address);
    },
  );

  server.put<OneAddress & { Body: AddressForm }>(
    '/v1/customers/:id/addresses/:address',
    { schema: { body: addressForm } },
    (request) => {
      const customer = requireCustomer(request, request.params.id);
      const index = findAddress(customer, request.params.address);
      const address = toCustomerAddress(Number(request.params.address), customer, request.body);
      return putAddress(customer, index, address);
    },
  );

  server.delete<OneAddress>('/v1/customers/:id/addresses/:address', (request) => {
    const customer = requireCustomer(request, request.params.id);
    const [deleted] = customer.addresses.splice(findAddress(customer, request.params.address), 1);
    return deleted;
  });

  server.post<{ Body: { customer_id: string; claim_code: string } }>(
    '/v1/subscriptions',
    { schema: { body: record({ customer_id: text, claim_code: text }) } },
    (request, reply) => {
      const { customer_id, claim_code } = request.body;
      const claim = `${requireCustomer(request, customer_id).number} ${claim_code}`;
      if (claimsOf(sandbox.world).has(claim)) throw new Refusal(409, 'The gift is used up');
      claimsOf(sandbox.world).add(claim);
      return reply.code(201).send({ customer_id, claim_code });
    },
  );
};
