import { AFFILIATION_SITE_URL } from '@/config/buildSettings';
import type { PostalCodeRecord } from '@/domain/addresses';
import type {
  NewCustomer,
  OnboardingPackage,
  RenewalPackage,
  TaxpayerData,
} from '@/domain/onboarding';
import { type LogContext, logInfo } from '@/utils/logger';
import { AFFILIATION_STEPS } from '@/utils/logSteps';
import { toSafeJson } from '@/utils/secrets';
import { fetcher } from './fetcher';
import { request, send } from './request';

/** Callers tell the failures of the checks apart by these texts. */
export const ERROR_CASES = {
  EMAIL_EXIST: 'Este email ya existe',
  EMAIL_VERIFICATION: 'No se pudo verificar el Email',
  SOCIA_EXIST: 'Ya existente una soci@ con los datos ingresados',
  SOCIA_VERIFICATION: 'No se pudieron verificar los datos',
} as const;

/** Fails when an account uses the address. */
export const getCustomerEmail = (email: string): Promise<{ found?: boolean }> =>
  logFailure({ email, step: AFFILIATION_STEPS.VALIDATE_EMAIL }, async () => {
    const answer = await request<{ found?: boolean }>({
      path: `/v1/auth-extension/customers/search?email=${encodeURIComponent(email.toLowerCase())}`,
      failure: ERROR_CASES.EMAIL_VERIFICATION,
    });
    if (answer.found === true) throw new Error(ERROR_CASES.EMAIL_EXIST);
    return answer;
  });

/** Fails when a customer has the address; "not found" is the good answer. */
export const validateCustomerEmail = (email: string): Promise<void> =>
  logFailure({ email, step: AFFILIATION_STEPS.VALIDATE_EMAIL }, async () => {
    const isTaken = await isKnown(
      '/v1/customers/email',
      email.toLowerCase(),
      ERROR_CASES.EMAIL_VERIFICATION,
    );
    if (isTaken) throw new Error(ERROR_CASES.EMAIL_EXIST);
  });

/** Fails when somebody with these data is a member already. */
export const validateCustomerRfc = (requestBody: TaxpayerData): Promise<void> =>
  logFailure({ requestBody, step: AFFILIATION_STEPS.VALIDATE_RFC }, async () => {
    const isMember = await isKnown(
      '/v1/customers/rfc',
      requestBody,
      ERROR_CASES.SOCIA_VERIFICATION,
    );
    if (isMember) throw new Error(ERROR_CASES.SOCIA_EXIST);
  });

/** Whether anybody has these data: only a 404 says that nobody does. */
const isKnown = async (path: string, body: object | string, failure: string): Promise<boolean> => {
  const { status } = await send({
    method: 'POST',
    path,
    body,
    maySendTwice: true,
    answers: isAboutHer,
    failure,
  });
  return status !== 404;
};

/** Any other status is about the request, or the server's own trouble. */
const isAboutHer = (status: number) => status < 500 && ![401, 403, 408, 429].includes(status);

export const validateZipCode = (zipCode: string): Promise<PostalCodeRecord> =>
  request({
    path: `/v1/addresses/?postal_code=${encodeURIComponent(zipCode)}`,
    failure: ({ status }) => `Could not validate zip code, response status ${status}`,
  });

/** A refusal comes with the backend's own explanation, without the passwords that it may repeat. */
export const createCustomer = async (customer: NewCustomer): Promise<void> => {
  await send({
    method: 'POST',
    path: '/v1/customers',
    body: customer,
    failure: ({ status, answer }) =>
      (status === 400 ? answer && toSafeJson(answer) : answer?.message) ?? String(status),
  });
};

export const getOnboardingPackages = (): Promise<OnboardingPackage[]> =>
  readOffer('onboarding-packages');
export const getRenewOnboardingPackages = (): Promise<RenewalPackage[]> =>
  readOffer('affiliation-renewal/packages');
/** Each a heading and a description, joined by "=". */
export const getRenewOnboardingBenefits = (): Promise<string[]> =>
  readOffer('affiliation-renewal/benefits');

const readOffer = <Offer>(name: string): Promise<Offer> =>
  request({ path: `/v1/${name}`, failure: `Failure getting ${name}` });

/** Asks an adviser to call back through a chat app; whatever the site answers counts as sent. */
export const sendFormContact = async (contact: {
  firstName: string;
  lastName: string;
  phone: string;
  /** `FORM_CONTACT_AFFILIATION_WHATSAPP` or `FORM_CONTACT_AFFILIATION_FACEBOO_M`. */
  type: string;
}): Promise<void> => {
  const fields = {
    send_ajax: 'register_afiliacion',
    name: `${contact.firstName} ${contact.lastName}`,
    telephone: contact.phone,
    medio: contact.type,
  };
  const query = Object.entries(fields).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  await fetcher(`${AFFILIATION_SITE_URL}/public/afiliacion/send?${query.join('&')}`);
};

const logFailure = async <Result>(
  context: LogContext,
  check: () => Promise<Result>,
): Promise<Result> => {
  try {
    return await check();
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error);
    logInfo({ message, ...context });
    throw error;
  }
};
