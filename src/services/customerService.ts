import { services } from '@/config/buildSettings';
import type { PostalCodeRecord } from '@/domain/addresses';
import type { AffiliationInformation, CustomerNumber } from '@/domain/customer';
import type { SociaStoreCreation, SociaStoreData } from '@/domain/sociaStore';
import { logInfo } from '@/utils/logger';
import { DELETE } from '@/utils/logSteps';
import { readAnswer, readIfFound } from './answers';
import { fetcher } from './fetcher';

/** Fields of the profile by the names under which they are saved. */
export interface ProfileChanges {
  first_name?: string;
  father_last_name?: string;
  mother_last_name?: string;
  /** 2024-06-30 */
  dob?: string;
  email?: string;
  /** 52 and the ten national digits. */
  mobile_telephone?: string;
  favorite_store_id?: number;
}

export interface PasswordChange {
  current_password: string;
  new_password: string;
  new_password_verification: string;
}

const NOT_UPDATED = 'Hubo un problema al actualizar la información';
const NO_STORE_DATA = 'Ha ocurrido un error al obtener los datos de la tienda personalizada';

const customerUrl = (customerId: CustomerNumber) =>
  `${services.url}/v1/customers/${encodeURIComponent(customerId)}`;
const storeUrl = (storeId: string) =>
  `${services.url}/v1/custom-store/${encodeURIComponent(storeId)}`;

export const updateUserPersonalData = async (
  customerId: CustomerNumber,
  changes: ProfileChanges,
): Promise<void> => {
  const response = await fetcher(customerUrl(customerId), 'PATCH', JSON.stringify(changes));
  if (!response.ok) throw new Error(NOT_UPDATED);
};

export const updateUserPassword = async (
  customerId: CustomerNumber,
  change: PasswordChange,
): Promise<void> => {
  const url = `${services.url}/v1/auth-extension/customers/${encodeURIComponent(customerId)}/password`;
  const response = await fetcher(url, 'PUT', JSON.stringify(change)).catch(() => null);
  if (!response?.ok) throw new Error(NOT_UPDATED);
};

export const updateUserDeviceToken = async (
  customerId: CustomerNumber,
  device_token: string,
  push_notifications_provider: 'google' | 'huawei' = 'google',
): Promise<unknown> => {
  const body = JSON.stringify({ device_token, push_notifications_provider });
  const response = await fetcher(customerUrl(customerId), 'PATCH', body);
  if (response.status !== 200) throw new Error('Error updating user device token');
  return response.json();
};

/** The account is the one that is signed in. */
export const deleteAccount = async (reason: string, customerId: CustomerNumber): Promise<true> => {
  const response = await fetcher(`${services.url}/v1/customers`, 'DELETE');
  if (response.status !== 204) throw new Error('Ha ocurrido al intentar borrar la cuenta');
  logInfo({
    message: 'User submit reason step',
    reason,
    step: DELETE.DELETE_FLOW_COMPLETE,
    customerId,
  });
  return true;
};

export const getUserAffiliationInformation = async (
  customerId: CustomerNumber,
): Promise<AffiliationInformation> => {
  const customer = encodeURIComponent(customerId);
  const response = await fetcher(
    `${services.url}/v1/api-composer/customers/${customer}/affiliation`,
  );
  return readAnswer(response, 'Ha ocurrido al intentar obtener la información.');
};

/** A member's web store; null while she has none. */
export const getUserStoreById = async (
  customerId: CustomerNumber,
): Promise<SociaStoreData | null> => {
  const response = await fetcher(
    `${services.url}/v1/api-composer/custom-stores?customer_id=${encodeURIComponent(customerId)}`,
  );
  return readIfFound(response, NO_STORE_DATA);
};

/** The web store of this name; null while the name is free. */
export const getUserStore = async (storeId: string): Promise<SociaStoreData | null> =>
  readIfFound(await fetcher(storeUrl(storeId)), NO_STORE_DATA);

/** Its failures name the status, or null when no answer came: "500 - …". */
export const createSociaStore = async (store: SociaStoreCreation): Promise<SociaStoreData> => {
  let status: number | null = null;
  try {
    const response = await fetcher(
      `${services.url}/v1/custom-store`,
      'POST',
      JSON.stringify(store),
    );
    status = response.status;
    return await readAnswer(response, NO_STORE_DATA);
  } catch (error) {
    throw new Error(`${status} - ${error instanceof Error ? error.message : error}`);
  }
};

export const updateSociaStore = async (
  changes: Partial<SociaStoreData>,
  storeId: string,
): Promise<SociaStoreData> =>
  readAnswer(await fetcher(storeUrl(storeId), 'PATCH', JSON.stringify(changes)), NO_STORE_DATA);

/** Null for a postal code that doesn't exist. */
export const validateUserAddress = async ({
  postal_code,
}: {
  postal_code: string;
}): Promise<PostalCodeRecord | null> => {
  const response = await fetcher(
    `${services.url}/v1/addresses/?postal_code=${encodeURIComponent(postal_code)}`,
  );
  return readIfFound(response, 'Ha ocurrido un error al validar la dirección');
};
