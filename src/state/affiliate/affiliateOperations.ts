import type { UnknownAction } from '@reduxjs/toolkit';
import {
  ERROR_CASES,
  getCustomerEmail,
  sendFormContact,
  validateCustomerEmail,
} from '@/services/affiliationService';
import { change, load } from '@/state/operations';
import { CrashReporter } from '@/utils/crashReporter';
import { latestOfCustomer } from '@/utils/lateAnswers';
import {
  affiliateFailed,
  affiliateFormContactFailed,
  affiliateFormContactInProgress,
  affiliateFormContactSuccess,
  affiliateInProgress,
  affiliateStandby,
  affiliateSuccess,
  validationFailed,
  validationInProgress,
  validationStandby,
  validationSuccess,
} from './affiliateSlice';

/** Somebody has the address; every other failure says that nobody knows. */
export const isEmailTaken = (error: unknown): boolean =>
  error instanceof Error && error.message === ERROR_CASES.EMAIL_EXIST;

interface Progress {
  begin: () => UnknownAction;
  done: () => UnknownAction;
  taken: () => UnknownAction;
  failed: () => UnknownAction;
}

const emailCheck = (operation: string, { begin, done, taken, failed }: Progress) => {
  const requests = latestOfCustomer();
  return (email: string) =>
    load(requests, {
      begin,
      read: async () => {
        await getCustomerEmail(email);
        await validateCustomerEmail(email);
      },
      done,
      fail: (error) => {
        CrashReporter.recordError(operation, error);
        return isEmailTaken(error) ? taken() : failed();
      },
      failure: (error) =>
        isEmailTaken(error)
          ? 'El email que intenta utilizar ya se encuentra registrado.'
          : undefined,
    });
};

/** Whether the address of somebody who wants to become a member is free. */
export const validateSociaEmail = emailCheck('validateSociaEmail', {
  begin: validationInProgress,
  done: validationSuccess,
  taken: validationStandby,
  failed: validationFailed,
});

const checkRegularUserEmail = emailCheck('validateRegularUserData', {
  begin: affiliateInProgress,
  done: affiliateSuccess,
  taken: affiliateStandby,
  failed: affiliateFailed,
});

/** Whether the address of somebody who wants to become a customer is free. */
export const validateRegularUserData = ({ email }: { email: string }) =>
  checkRegularUserEmail(email);

/** Asks an adviser to call. */
export const sendFormContactThunk = (contact: Parameters<typeof sendFormContact>[0]) =>
  change({
    record: 'adviser',
    begin: affiliateFormContactInProgress,
    send: () => sendFormContact(contact),
    done: affiliateFormContactSuccess,
    fail: (error) => {
      CrashReporter.recordError('sendFormContat', error);
      return affiliateFormContactFailed();
    },
  });
