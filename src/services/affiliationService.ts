import { AFFILIATION_SITE_URL, services } from '@/config/buildSettings';
import type { PostalCodeRecord } from '@/domain/addresses';
import type {
  NewCustomer,
  OnboardingPackage,
  RenewalPackage,
  TaxpayerData,
} from '@/domain/onboarding';
import { type LogRecord, logInfo } from '@/utils/logger';
import { AFFILIATION_STEPS } from '@/utils/logSteps';
import { readAnswer, readOk } from './answers';
import { fetcher } from './fetcher';

/** Callers tell the failures of the checks apart by these texts. */
export const ERROR_CASES = {
  EMAIL_EXIST: 'Este email ya existe',
  EMAIL_VERIFICATION: 'No se pudo verificar el Email',
  SOCIA_EXIST: 'Ya existente una soci@ con los datos ingresados',
} as const;

/** Fails when an account uses the address. */
export const getCustomerEmail = (email: string): Promise<{ found?: boolean }> =>
  logFailure({ email, step: AFFILIATION_STEPS.VALIDATE_EMAIL }, async () => {
    const response = await fetcher(
      `${services.url}/v1/auth-extension/customers/search?email=${encodeURIComponent(email.toLowerCase())}`,
    );
    if (response.status !== 200) throw new Error(ERROR_CASES.EMAIL_VERIFICATION);
    const answer: { found?: boolean } = await response.json();
    if (answer.found === true) throw new Error(ERROR_CASES.EMAIL_EXIST);
    return answer;
  });

/** Fails when a customer has the address; "not found" is the good answer. */
export const validateCustomerEmail = (email: string): Promise<void> =>
  logFailure({ email, step: AFFILIATION_STEPS.VALIDATE_EMAIL }, async () => {
    const { ok, status } = await fetcher(
      `${services.url}/v1/customers/email`,
      'POST',
      email.toLowerCase(),
    );
    if (ok) throw new Error(ERROR_CASES.EMAIL_EXIST);
    if (status !== 404) throw new Error(ERROR_CASES.EMAIL_VERIFICATION);
  });

/** Fails when somebody with these data is a member already. */
export const validateCustomerRfc = (requestBody: TaxpayerData): Promise<void> =>
  logFailure({ requestBody, step: AFFILIATION_STEPS.VALIDATE_RFC }, async () => {
    const { status } = await fetcher(
      `${services.url}/v1/customers/rfc`,
      'POST',
      JSON.stringify(requestBody),
    );
    if (status !== 404) throw new Error(ERROR_CASES.SOCIA_EXIST);
  });

export const validateZipCode = async (zipCode: string): Promise<PostalCodeRecord> => {
  const response = await fetcher(
    `${services.url}/v1/addresses/?postal_code=${encodeURIComponent(zipCode)}`,
  );
  return readOk(response, `Could not validate zip code, response status ${response.status}`);
};

/** A refusal comes with the backend's own explanation. */
export const createCustomer = async (customer: NewCustomer): Promise<void> => {
  const response = await fetcher(`${services.url}/v1/customers`, 'POST', JSON.stringify(customer));
  if (response.ok) return;
  const refusal: { message?: string } = await response.json();
  throw new Error(response.status === 400 ? JSON.stringify(refusal) : refusal.message);
};

export const getOnboardingPackages = (): Promise<OnboardingPackage[]> =>
  readOffer('onboarding-packages');
export const getRenewOnboardingPackages = (): Promise<RenewalPackage[]> =>
  readOffer('affiliation-renewal/packages');
/** Each a heading and a description, joined by "=". */
export const getRenewOnboardingBenefits = (): Promise<string[]> =>
  readOffer('affiliation-renewal/benefits');

const readOffer = async <Offer>(path: string): Promise<Offer> =>
  readAnswer(await fetcher(`${services.url}/v1/${path}`), `Failure getting ${path}`);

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
  context: LogRecord,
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
