import type { PostalCodeRecord } from '@/domain/addresses';
import type { AffiliationInformation, CustomerNumber } from '@/domain/customer';
import type { SociaStoreChanges, SociaStoreCreation, SociaStoreData } from '@/domain/sociaStore';
import { logInfo } from '@/utils/logger';
import { DELETE } from '@/utils/logSteps';
import { lookUp, request, send } from './request';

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

const customerPath = (customerId: CustomerNumber) =>
  `/v1/customers/${encodeURIComponent(customerId)}`;
const storePath = (storeId: string) => `/v1/custom-store/${encodeURIComponent(storeId)}`;

export const updateUserPersonalData = async (
  customerId: CustomerNumber,
  changes: ProfileChanges,
): Promise<void> => {
  const path = customerPath(customerId);
  await send({ method: 'PATCH', path, body: changes, maySendTwice: true, failure: NOT_UPDATED });
};

export const updateUserPassword = async (
  customerId: CustomerNumber,
  change: PasswordChange,
): Promise<void> => {
  const path = `/v1/auth-extension/customers/${encodeURIComponent(customerId)}/password`;
  await send({ method: 'PUT', path, body: change }).catch((cause) => {
    throw new Error(NOT_UPDATED, { cause });
  });
};

export const updateUserDeviceToken = (
  customerId: CustomerNumber,
  device_token: string,
  push_notifications_provider: 'google' | 'huawei' = 'google',
): Promise<unknown> =>
  request({
    method: 'PATCH',
    path: customerPath(customerId),
    body: { device_token, push_notifications_provider },
    failure: 'Error updating user device token',
  });

/** The account is the one that is signed in, or that a token is of. */
export const deleteAccount = async (
  reason: string,
  customerId: CustomerNumber,
  token?: string,
): Promise<true> => {
  await send({
    method: 'DELETE',
    path: '/v1/customers',
    token,
    answers: [204],
    failure: 'Ha ocurrido al intentar borrar la cuenta',
  });
  logInfo({
    message: 'User submit reason step',
    reason,
    step: DELETE.DELETE_FLOW_COMPLETE,
    customerId,
  });
  return true;
};

const affiliationOf = (customerId: CustomerNumber) => ({
  path: `/v1/api-composer/customers/${encodeURIComponent(customerId)}/affiliation`,
  failure: 'Ha ocurrido al intentar obtener la información.',
});

export const getUserAffiliationInformation = (
  customerId: CustomerNumber,
): Promise<AffiliationInformation> => request(affiliationOf(customerId));

/** The same for a customer; null where she has never been a member. */
export const findAffiliation = (
  customerId: CustomerNumber,
): Promise<AffiliationInformation | null> => lookUp(affiliationOf(customerId));

/** A member's web store; null while she has none. */
export const getUserStoreById = (customerId: CustomerNumber): Promise<SociaStoreData | null> =>
  lookUp({
    path: `/v1/api-composer/custom-stores?customer_id=${encodeURIComponent(customerId)}`,
    failure: NO_STORE_DATA,
  });

/** The web store of this name; null while the name is free. */
export const getUserStore = (storeId: string): Promise<SociaStoreData | null> =>
  lookUp({ path: storePath(storeId), failure: NO_STORE_DATA });

/** A refusal names its status: "409 - …". */
export const createSociaStore = (store: SociaStoreCreation): Promise<SociaStoreData> =>
  request({
    method: 'POST',
    path: '/v1/custom-store',
    body: store,
    failure: ({ status }) => `${status} - ${NO_STORE_DATA}`,
  });

export const updateSociaStore = (
  changes: SociaStoreChanges,
  storeId: string,
): Promise<SociaStoreData> =>
  request({
    method: 'PATCH',
    path: storePath(storeId),
    body: changes,
    failure: NO_STORE_DATA,
  });

/** Null for a postal code that doesn't exist. */
export const validateUserAddress = ({
  postal_code,
}: {
  postal_code: string;
}): Promise<PostalCodeRecord | null> =>
  lookUp({
    path: `/v1/addresses/?postal_code=${encodeURIComponent(postal_code)}`,
    failure: 'Ha ocurrido un error al validar la dirección',
  });
