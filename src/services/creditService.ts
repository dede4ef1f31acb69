import { services } from '@/config/buildSettings';
import { OTP_ORDER_VALIDATION_HEADER } from '@/config/constants';
import type {
  CreditPaymentLine,
  CreditStateValue,
  FinavelAccountSummary,
  FinavelAvailability,
  FinavelCreditList,
  FinavelPaymentReference,
} from '@/domain/credit';
import type { FinavelCredit } from '@/domain/creditRows';
import type { CustomerNumber } from '@/domain/customer';
import type { OrderTokenConfig } from '@/domain/payment';
import { logInfo, logWarning } from '@/utils/logger';
import { FINAVEL } from '@/utils/logSteps';
import { isTurnedDown, readJson, receive, request, type ServiceRequest, send } from './request';

interface CreditRequest extends Omit<ServiceRequest, 'failure' | 'log'> {
  customerId: CustomerNumber;
  /** How the failure that callers get begins, up to the status. */
  refusal: string;
  log: { step: string; success: string; failure: string; [context: string]: unknown };
}

const ask = async <Answer>({
  customerId,
  refusal,
  log: { success, failure, ...context },
  ...details
}: CreditRequest): Promise<Answer> => {
  const { body, path, token } = details;
  const about = { ...context, customerId, url: path };
  try {
    const asked: ServiceRequest = {
      ...details,
      failure: ({ status, answer }) => `${refusal}${status}\nresponse: ${JSON.stringify(answer)}`,
    };
    return await receive(asked, async (response) => {
      const answer = await readJson<Answer>(response);
      // Without a token the answer is one.
      logInfo({
        ...about,
        message: success,
        status: response.status,
        ...(token && { response: answer }),
      });
      return answer;
    });
  } catch (error) {
    const reason = error instanceof Error ? error.message : error;
    logWarning({
      ...about,
      message: failure,
      error: reason,
      ...(body && { body: JSON.stringify(body) }),
    });
    throw error;
  }
};

const clientUrl = (call: string, customerId: CustomerNumber, query = '') =>
  `${services.urlFinavel}/api/cliente/${call}?id_socio=${encodeURIComponent(customerId)}${query}`;

/** A call of the credit service, which has tokens of its own and must never see the session's. */
const callCredit = async <Answer>(call: CreditRequest & { token: string }): Promise<Answer> => {
  requireToken(call.token);
  return ask(call);
};

const requireToken = (token: string) => {
  if (!token) throw new Error('The credit service needs a token');
};

/** The token with which the credit service knows this member. */
export const authenticateFinavel = async (
  customerId: CustomerNumber,
): Promise<string | undefined> => {
  const answer = await ask<{ token?: string }>({
    path: `${services.url}/v1/credit/auth`,
    headers: { 'x-customer-id': customerId },
    customerId,
    answers: [200],
    refusal: 'Error on socia finavel authentication:\nstatus: ',
    log: {
      step: FINAVEL.AUTH,
      success: `Socia ${customerId} authenticated on finavel successfully`,
      failure: `Socia ${customerId} authenticated on finavel failure`,
    },
  });
  return answer.token;
};

export const getFinavelAvailability = async (
  customerId: CustomerNumber,
  token: string,
): Promise<FinavelAvailability | undefined> => {
  const answer = await callCredit<{ response?: FinavelAvailability }>({
    path: clientUrl('disponibilidad', customerId),
    method: 'POST',
    maySendTwice: true,
    token,
    customerId,
    answers: [200, 202],
    refusal: 'There was an error getting socia credits availability.\nStatus: ',
    log: {
      step: FINAVEL.GET_AVAILABILITY,
      success: `get Socia ${customerId} availability on finavel successfully`,
      failure: 'Error getting socia finavel availability',
    },
  });
  return answer.response;
};

export const getFinavelSummary = async (
  customerId: CustomerNumber,
  token: string,
): Promise<FinavelAccountSummary> => {
  const answer = await callCredit<{ resumen?: FinavelAccountSummary }>({
    path: clientUrl('resumen', customerId),
    token,
    customerId,
    answers: [200],
    refusal: 'There was an error getting socia credit summary.\nStatus: ',
    log: {
      step: FINAVEL.GET_SUMMARY,
      success: `Get Socia ${customerId} finavel summary successfully`,
      failure: 'Error getting socia finavel summary',
    },
  });
  return answer.resumen ?? {};
};

export const getCreditInformationByState = async (
  customerId: CustomerNumber,
  state: CreditStateValue,
  token: string,
): Promise<FinavelCredit[]> => {
  const answer = await callCredit<FinavelCreditList>({
    path: clientUrl('creditos', customerId, `&disponible=true&estado=${encodeURIComponent(state)}`),
    token,
    customerId,
    answers: [200],
    refusal: `There was an error trying to get the credits information by state: ${state}.\nStatus: `,
    log: {
      step: FINAVEL.GET_CREDITS_BY_STATE,
      success: `Get Socia ${customerId} finavel credits by state ${state} successfully`,
      failure: 'Error getting socia credits by state',
      state,
    },
  });
  return answer.creditos?.data ?? [];
};

export const getUserCredits = (
  customerId: CustomerNumber,
  token: string,
): Promise<FinavelCreditList> =>
  callCredit({
    path: clientUrl('creditos', customerId, '&estado=activos&disponible=true'),
    token,
    customerId,
    refusal: 'There was an error trying to get socia credits.\nstatus: ',
    log: {
      step: FINAVEL.GET_CREDITS,
      success: `Get Socia ${customerId} finavel credits successfully`,
      failure: 'Error getting socia credits',
    },
  });

/** Tells the credit service what the member is going to pay. */
export const createCreditPaymentReference = (
  id_socio: CustomerNumber,
  creditos: CreditPaymentLine[],
  token: string,
): Promise<unknown> =>
  callCredit({
    path: `${services.urlFinavel}/api/cliente/credito`,
    method: 'POST',
    body: { accion: 'promesa', creditos, id_socio },
    token,
    customerId: id_socio,
    refusal: 'There was an error trying to create payment reference.\nstatus ',
    log: {
      step: FINAVEL.CREATE_PAYMENT_REFERENCE,
      success: `Creating Socia ${id_socio} finavel credit payment reference successfully`,
      failure: 'Error creating finavel credit payment reference',
    },
  });

/** With what the last promise is paid. */
export const getPaymentReference = (
  customerId: CustomerNumber,
  token: string,
): Promise<FinavelPaymentReference> =>
  callCredit({
    path: clientUrl('referencias', customerId),
    token,
    customerId,
    refusal: 'There was an error trying to get last payment reference.\nstatus: ',
    log: {
      step: FINAVEL.GET_PAYMENT_REFERENCE,
      success: `Getting Socia ${customerId} finavel credit payment reference successfully`,
      failure: 'Error getting finavel credit payment reference',
    },
  });

/** Asks for a higher credit line. */
export const requestIncrease = async (
  customerId: CustomerNumber,
  token: string,
): Promise<{ incremento?: boolean }> => {
  requireToken(token);
  return request({
    method: 'POST',
    path: clientUrl('incremento', customerId, '&accion=solicitar'),
    token,
    answers: [202],
    failure: 'Hubo un error al solicitar el incremento',
  });
};

interface OtpValidationResult {
  valid: boolean;
  /** Lets the order be paid with credit. */
  orderPaymentToken: string | null;
}

export const getOTPVerificationConfig = async (): Promise<OrderTokenConfig | null> => {
  try {
    return await request({ path: '/v1/orders/token/config' });
  } catch (error) {
    // Without settings no code is asked for. A server in trouble says nothing of that.
    if (isTurnedDown(error)) return null;
    throw error;
  }
};

export interface CodeSending {
  /** The credit service doesn't know yet that the phone is hers: nothing was sent. */
  shouldEnableNumber: boolean;
  /** Where the code went, with hidden digits. */
  masked_phone?: string;
}

/** Sends the code that lets her credit line pay. */
export const generateOTPVerification = async (customerId: CustomerNumber): Promise<CodeSending> => {
  const response = await send({
    method: 'POST',
    path: `/v1/api-composer/customers/${encodeURIComponent(customerId)}/otp`,
    answers: [200, 202, 404],
    failure: 'Hubo un error al generar el OTP',
  });
  if (response.status === 404) return { shouldEnableNumber: true };
  // It is on its way, also when the answer doesn't say where.
  const answer = await readJson<Partial<CodeSending> | null>(response).catch(() => null);
  return { shouldEnableNumber: false, masked_phone: answer?.masked_phone };
};

export const isOTPValid = async (
  customer_id: CustomerNumber,
  otp: string,
): Promise<OtpValidationResult> => {
  const { headers, status } = await send({
    method: 'POST',
    path: '/v1/otps/validation/order',
    body: { otp, customer_id },
    answers: [204, 416],
    failure: 'Hubo un error en el servicio para validar el OTP',
  });
  if (status === 416) return { valid: false, orderPaymentToken: null };
  return { valid: true, orderPaymentToken: headers.get(OTP_ORDER_VALIDATION_HEADER) };
};
