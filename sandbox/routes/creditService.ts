import { parseISO } from 'date-fns';
import type { FastifyRequest } from 'fastify';
import {
  applyForCredit,
  availableOn,
  type Credit,
  type CreditLine,
  creditLineOf,
  creditOf,
  FORTNIGHTS,
  owed,
} from '../creditLines';
import { creditRegistrationPage } from '../creditPages';
import { isoDay, writtenDay } from '../data/days';
import { requireCustomer } from '../guard';
import { checkCode, sendCode } from '../oneTimeCodes';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { anyText, record, text } from '../schemas';
import { readToken, signToken } from '../signedTokens';
import { issuePaymentToken, PAYMENT_TOKEN_FROM } from '../wallet';

interface OfMember {
  Querystring: { id_socio: string; estado?: string; accion?: string; disponible?: string };
}

const TOKEN_USE = 'credit';
const TOKEN_LIFETIME = 3600;
const CLIENT = '/credit-service/api/cliente';

const written = (isoDay = '') => isoDay.split('-').reverse().join('/');
const cents = (pesos: number) => Math.round(pesos * 100);

/** What settles a credit before its time costs a little less. */
const toSettle = ({ balance }: Credit) => Math.round(cents(balance) * 0.97) / 100;
const nextPayment = ({ initial, balance, periodsLate }: Credit) =>
  Math.min(balance, Math.ceil(initial / FORTNIGHTS) * (periodsLate + 1));
const paidOn = ({ payments }: Credit) => payments.reduce((sum, { amount }) => sum + amount, 0);

const toRow = (credit: Credit) => ({
  id_credito: credit.id,
  fecha: { inicio: credit.startedOn, liquida: isoDay(FORTNIGHTS * 14, parseISO(credit.startedOn)) },
  periodos: { atraso: credit.periodsLate },
  proximo: { pago: nextPayment(credit) },
  saldo: { inicial: credit.initial, final: credit.balance, liquida: toSettle(credit) },
  // What the next payment is made of.
  pagado: {
    extemporaneo: credit.lateCharges,
    moratorio: (cents(nextPayment(credit)) - cents(credit.lateCharges)) / 100,
  },
});

const isActive = ({ balance }: Credit) => balance > 0;

const lists: Record<string, (credits: Credit[]) => object[]> = {
  activos: (credits) => credits.filter(isActive).map(toRow),
  proximos: (credits) => credits.filter(isActive).map(toRow),
  futuros: (credits) =>
    credits.filter((credit) => isActive(credit) && credit.periodsLate === 0).map(toRow),
  pagos: (credits) =>
    credits
      .flatMap(({ id, payments }) => payments.map((payment) => ({ id, ...payment })))
      .sort((a, b) => b.date.localeCompare(a.date))
      .map(({ id, amount, date, before, after }) => ({
        id_credito: id,
        pago: amount,
        fecha: { pago: date },
        saldo: { inicial: before, final: after },
      })),
  liquidados: (credits) =>
    credits
      .filter((credit) => !isActive(credit))
      .map((credit) => ({
        id_credito: credit.id,
        fecha: { inicio: credit.startedOn, finalizacion: credit.settledOn },
        saldo: { inicial: credit.initial },
        pagado: {
          moratorio: credit.moratorium,
          extemporaneo: credit.lateCharges,
          credito: paidOn(credit),
          bonificado: credit.bonus,
        },
      })),
};

const summaryOf = (line: CreditLine) => {
  const active = line.credits.filter(isActive);
  const sum = (amounts: number[]) => amounts.reduce((all, each) => all + cents(each), 0) / 100;
  return {
    linea: { credito: line.limit, disponible: availableOn(line) },
    sobrante: line.inFavor,
    estado: active.some(({ periodsLate }) => periodsLate > 0) ? 'CON ATRASO' : 'ACTIVA',
    proximo: { pago: sum(active.map(nextPayment)) },
    saldo: { liquida: sum(active.map(toSettle)), final: owed(active) },
    activacion: { fecha: written(line.feePaidUntil) || writtenDay(0) },
  };
};

const referencesFor = (customerNumber: string, promise: { id: number; total: number }) => {
  const reference = (way: number) => `${way}${customerNumber}${promise.id}`;
  const [bbva, datalogic, tienda] = [reference(2), reference(5), reference(8)];
  const convenio = '1482093';
  return {
    bbva: {
      texto: [
        `Paga en ventanilla, practicaja o por transferencia con la referencia ${bbva} y el convenio ${convenio}`,
      ],
      referencia: bbva,
      convenio,
    },
    datalogic: {
      texto: [`Paga en farmacias y tiendas de conveniencia con la referencia ${datalogic}`],
      referencia: datalogic,
    },
    tienda: {
      texto: [`Paga en la caja de cualquier tienda Corvessa con la referencia ${tienda}`],
      referencia: tienda,
    },
  };
};

/** The credit service knows its own tokens only. */
const requireMember = (request: FastifyRequest<OfMember>, id = request.query.id_socio): string => {
  const token = request.headers.authorization?.replace(/^Bearer /, '') ?? '';
  const claims = readToken(token, TOKEN_USE);
  if (!claims) throw new Refusal(401, 'Token inválido');
  if (claims.username !== id) throw new Refusal(403, 'El crédito es de otra socia');
  return id;
};

const ofMember = { querystring: record({ id_socio: text }) };

export const creditServiceRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  const lineOf = (customerNumber: string) => {
    const line = creditLineOf(sandbox.world, customerNumber);
    if (!line) throw new Refusal(404, 'La socia no tiene línea de crédito');
    return line;
  };

  server.get('/v1/credit/auth', (request) => {
    const { number } = requireCustomer(request, String(request.headers['x-customer-id'] ?? ''));
    return { token: signToken({ token_use: TOKEN_USE, username: number }, TOKEN_LIFETIME) };
  });

  server.post<OfMember>(`${CLIENT}/disponibilidad`, { schema: ofMember }, (request) => {
    const credit = creditOf(sandbox.world, requireMember(request));
    if ('credits' in credit) {
      return { response: { disponibilidad: true, codigo: 3, importe: credit.limit, texto: [] } };
    }
    const { code, amount, text } = credit;
    return { response: { disponibilidad: false, codigo: code, importe: amount, texto: text } };
  });

  server.get<OfMember>(`${CLIENT}/resumen`, { schema: ofMember }, (request) => ({
    resumen: summaryOf(lineOf(requireMember(request))),
  }));

  server.get<OfMember>(
    `${CLIENT}/creditos`,
    {
      schema: {
        querystring: record({
          id_socio: text,
          estado: { enum: Object.keys(lists) },
          disponible: { const: 'true' },
        }),
      },
    },
    (request) => {
      const { estado = '' } = request.query;
      const data = lists[estado]?.(lineOf(requireMember(request)).credits) ?? [];
      return { creditos: { estado, totalRegistros: data.length, data } };
    },
  );

  /** One request at a time. */
  server.post<OfMember>(
    `${CLIENT}/incremento`,
    { schema: { querystring: record({ id_socio: text, accion: { const: 'solicitar' } }) } },
    (request, reply) => {
      const line = lineOf(requireMember(request));
      const incremento = !line.hasAskedForMore;
      line.hasAskedForMore = true;
      return reply.code(202).send({ incremento });
    },
  );

  server.post<
    OfMember & { Body: { id_socio: string; creditos: { id_credito: number; importe: number }[] } }
  >(
    `${CLIENT}/credito`,
    {
      schema: {
        body: record({
          accion: { const: 'promesa' },
          creditos: {
            type: 'array',
            minItems: 1,
            items: record({
              id_credito: { type: 'integer' },
              importe: { type: 'number', exclusiveMinimum: 0 },
            }),
          },
          id_socio: text,
        }),
      },
    },
    (request) => {
      const { creditos, id_socio } = request.body;
      const line = lineOf(requireMember(request, id_socio));
      for (const { id_credito, importe } of creditos) {
        const credit = line.credits.find(({ id }) => id === id_credito);
        if (!credit || cents(importe) > cents(credit.balance)) {
          throw new Refusal(400, `El crédito ${id_credito} no admite ese pago`);
        }
      }
      const total = creditos.reduce((sum, { importe }) => sum + cents(importe), 0) / 100;
      line.promise = { id: (line.promise?.id ?? 1000) + 1, total };
      return { promesa: line.promise.id, importe: total };
    },
  );

  server.get<OfMember>(`${CLIENT}/referencias`, { schema: ofMember }, (request) => {
    const member = requireMember(request);
    const { promise } = lineOf(member);
    if (!promise) throw new Refusal(404, 'No hay una promesa de pago');
    return { referencias: referencesFor(member, promise) };
  });

  server.get('/pages/credit-registration', (_request, reply) =>
    reply.type('text/html').send(creditRegistrationPage()),
  );

  server.post<{ Body: { id_socio: string; ingreso: string } }>(
    '/pages/credit-registration',
    { schema: { body: record({ id_socio: text, ingreso: text }) } },
    ({ body }, reply) => {
      if (!applyForCredit(sandbox.world, body.id_socio)) {
        throw new Refusal(409, 'No podemos recibir una solicitud de este número de socia.');
      }
      return reply.code(204).send();
    },
  );

  server.get('/v1/orders/token/config', () => ({
    enabled: true,
    token_required_amount: PAYMENT_TOKEN_FROM,
  }));

  /** Only members with a credit line have a phone that the credit service knows. */
  server.post<{ Params: { id: string } }>(
    '/v1/api-composer/customers/:id/otp',
    (request, reply) => {
      const { number, phone } = requireCustomer(request, request.params.id);
      lineOf(number);
      const message = {
        channel: 'phone' as const,
        recipient: phone,
        purpose: `order of ${number}`,
      };
      sendCode(sandbox.world, message);
      return reply.code(202).send({ masked_phone: `******${phone.slice(-4)}` });
    },
  );

  server.post<{ Body: { otp: string; customer_id: string } }>(
    '/v1/otps/validation/order',
    { schema: { body: record({ otp: anyText, customer_id: text }) } },
    (request, reply) => {
      const { number } = requireCustomer(request, request.body.customer_id);
      if (checkCode(sandbox.world, `order of ${number}`, request.body.otp) !== 'right') {
        throw new Refusal(416, 'The code is not valid');
      }
      return reply
        .code(204)
        .header('x-manage-order-payment-token', issuePaymentToken(number))
        .send();
    },
  );
};
