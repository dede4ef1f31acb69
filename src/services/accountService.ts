import type { AddressRequest } from '@/domain/addresses';
import type { CustomerAddress, CustomerNumber } from '@/domain/customer';
import { logWarning } from '@/utils/logger';
import { GIFT } from '@/utils/logSteps';
import { request, send } from './request';

/** What a customer holds with the shop. */
export interface BalanceAnswer {
  /** Missing at times, or a text. */
  total_balance?: number | string | null;
  partial_balances?:
    | {
        id: number | string;
        /** "SALDOS", "VALES" or "NOTAS CREDITO". */
        type: string;
        balance: number | string;
        expiration_date: string | null;
        store_name: string;
      }[]
    | null;
}

/** The customer has used the promotion before. */
export const CLAIMED = 'claimed';

/** Whoever holds nothing may get null. */
export const getBalance = async (customerId: CustomerNumber): Promise<BalanceAnswer> =>
  (await request<BalanceAnswer | null>({
    mayBeNone: true,
    path: `/v1/balance/${encodeURIComponent(customerId)}`,
    failure: 'Failure getting balance',
  })) ?? {};

const addressesPath = (customerId: CustomerNumber) =>
  `/v1/customers/${encodeURIComponent(customerId)}/addresses`;
const addressPath = (customerId: CustomerNumber, addressId: CustomerAddress['id']) =>
  `${addressesPath(customerId)}/${encodeURIComponent(addressId)}`;

const changeAddresses = (
  path: string,
  method: 'PUT' | 'DELETE',
  body?: AddressRequest,
): Promise<unknown> => request({ method, path, body, failure: 'Failure saving address' });

/** The phone number of a saved address begins with 52. */
export const addNewAddress = (address: AddressRequest, customerId: CustomerNumber) =>
  changeAddresses(addressesPath(customerId), 'PUT', address);

export const editAddress = (
  address: AddressRequest,
  customerId: CustomerNumber,
  addressId: CustomerAddress['id'],
) => changeAddresses(addressPath(customerId, addressId), 'PUT', address);

export const deleteAddress = (customerId: CustomerNumber, addressId: CustomerAddress['id']) =>
  changeAddresses(addressPath(customerId, addressId), 'DELETE');

/** Fails with `CLAIMED` when the customer has used the promotion before. */
export const redeemSubscription = async (
  customer_id: CustomerNumber,
  claim_code: string,
): Promise<void> => {
  try {
    await send({
      method: 'POST',
      path: '/v1/subscriptions/',
      body: { customer_id, claim_code },
      failure: ({ status }) =>
        status === 409 ? CLAIMED : `Failure redeeming subscription: ${status}`,
    });
  } catch (error) {
    logWarning({
      message: claim_code,
      key_name: claim_code,
      error,
      step: GIFT.REDEEMED,
      customerId: customer_id,
    });
    throw error;
  }
};
