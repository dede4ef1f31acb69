import { createCustomers } from './accounts';
import type { Customer } from './customerRecord';
import { Refusal } from './refusals';
import { recordsOf, type World } from './world';

export const MEMBER_GROUP = 1;
export const CUSTOMER_GROUP = 4;

export const customersOf = recordsOf(
  () => new Map(createCustomers().map((customer) => [customer.number, customer])),
);

export const isMember = (customer: Customer) => customer.group === MEMBER_GROUP;

/** By e-mail, however it is written, or by customer number. */
export const findCustomer = (world: World, identifier: string): Customer | undefined => {
  const wanted = identifier.trim().toLowerCase();
  const customers = customersOf(world);
  return customers.get(wanted) ?? [...customers.values()].find(({ email }) => email === wanted);
};

/** For routes that can't do without the customer: where there is none, they answer 404. */
export const existingCustomer = (world: World, identifier: string): Customer => {
  const customer = findCustomer(world, identifier);
  if (!customer || customer.state === 'deleted') throw new Refusal(404, 'Customer not found');
  return customer;
};

/** Whoever may choose a password has proved who she is, so her account opens again. */
export const setPassword = (customer: Customer, password: string) => {
  Object.assign(customer, { password, state: 'active', wrongAnswers: 0 });
};

/** The record as the backend hands it out. */
export const profileOf = (customer: Customer) => ({
  id: customer.recordId,
  email: customer.email,
  firstname: customer.firstName,
  lastname: customer.fatherLastName,
  dob: customer.dob,
  group_id: customer.group,
  store_id: customer.storeId,
  segments: customer.segments,
  custom_attributes: Object.entries({
    customer_id: customer.number,
    favorite_store_id: customer.favoriteStoreId,
    device_token: customer.deviceToken,
    mother_last_name: customer.motherLastName,
    mobile_telephone: customer.phone,
    custom_store_id: customer.webStoreId,
  })
    .filter(([, value]) => value)
    .map(([attribute_code, value]) => ({ attribute_code, value })),
  addresses: customer.addresses,
});
