import { forgetData, STORAGE_IDENTIFIERS } from './storage';

/** The forms that ask a visitor who she is, before her account is open. */
const forms = ['Customer', 'Contact', 'Person', 'Address'] as const;

export type AccountForm = (typeof forms)[number];

/** Where it waits on the device after the system has ended the app. */
export const keyOfAccount = (form: AccountForm) => `${STORAGE_IDENTIFIERS.UNSENT_ACCOUNT}${form}`;

/** She has given it up, or somebody has signed in: herself with her new account, or another person. */
export const forgetAccount = (): void => {
  for (const form of forms) void forgetData(keyOfAccount(form));
};
