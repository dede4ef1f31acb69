import { services } from '@/config/buildSettings';
import type { AddressRequest } from '@/domain/addresses';
import type { CustomerAddress, CustomerNumber } from '@/domain/customer';
import { logWarning } from '@/utils/logger';
import { GIFT } from '@/utils/logSteps';
import { readAnswer, readOk } from './answers';
import { fetcher } from './fetcher';

/** What a customer holds with the shop. */
export interface BalanceAnswer {
  total_balance: number;
  partial_balances: {
    id: number | string;
    /** "SALDOS", "VALES" or "NOTAS CREDITO". */
    type: string;
    balance: number;
    expiration_date: string | null;
    store_name: string;
  }[];
}

/** The customer has used the promotion before. */
export const CLAIMED = 'claimed';

export const getBalance = async (customerId: CustomerNumber): Promise<BalanceAnswer | null> => {
  const response = await fetcher(`${services.url}/v1/balance/${encodeURIComponent(customerId)}`);
  return readOk(response, 'Failure getting balance');
};

const addressesUrl = (customerId: CustomerNumber) =>
  `${services.url}/v1/customers/${encodeURIComponent(customerId)}/addresses`;
const addressUrl = (customerId: CustomerNumber, addressId: CustomerAddress['id']) =>
  `${addressesUrl(customerId)}/${encodeURIComponent(addressId)}`;

const changeAddresses = async (
  url: string,
  method: 'PUT' | 'DELETE',
  address?: AddressRequest,
): Promise<unknown> =>
  readAnswer(
    await fetcher(url, method, address && JSON.stringify(address)),
    'Failure saving address',
  );

/** The phone number of a saved address begins with 52. */
export const addNewAddress = (address: AddressRequest, customerId: CustomerNumber) =>
  changeAddresses(addressesUrl(customerId), 'PUT', address);

export const editAddress = (
  address: AddressRequest,
  customerId: CustomerNumber,
  addressId: CustomerAddress['id'],
) => changeAddresses(addressUrl(customerId, addressId), 'PUT', address);

export const deleteAddress = (customerId: CustomerNumber, addressId: CustomerAddress['id']) =>
  changeAddresses(addressUrl(customerId, addressId), 'DELETE');

/** Fails with `CLAIMED` when the customer has used the promotion before. */
export const redeemSubscription = async (
  customer_id: CustomerNumber,
  claim_code: string,
): Promise<void> => {
  try {
    const { ok, status } = await fetcher(
      `${services.url}/v1/subscriptions/`,
      'POST',
      JSON.stringify({ customer_id, claim_code }),
    );
    if (status === 409) throw new Error(CLAIMED);
    if (!ok) throw new Error(`Failure redeeming subscription: ${status}`);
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
