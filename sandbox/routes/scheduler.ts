import type { FastifyRequest } from 'fastify';
import { slotsFor, writtenAppointment } from '../appointments';
import { hashOf } from '../data/random';
import type { Order } from '../orderRecord';
import { isCollected, statusOf } from '../orders';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { record, text } from '../schemas';
import { findOwnOrder } from './orders';

interface OfOrder {
  Querystring: { storeId: string; orderId: string };
}
interface Booking {
  store_id: string;
  order_id: number | string;
  customer_id: string;
  scheduled_date: string;
}

const ofOrder = { querystring: record({ storeId: text, orderId: text }) };
const booking = record({
  store_id: text,
  order_id: { type: ['integer', 'string'] },
  customer_id: text,
  scheduled_date: { type: 'string', pattern: '^\\d{4}-\\d\\d-\\d\\d \\d\\d:\\d\\d$' },
});

/** Appointments at which stores hand orders over. */
export const schedulerRoutes: Routes = (sandbox) => {
  const { server } = sandbox;
  const findOrder = (request: FastifyRequest, orderId: string | number, storeId: string): Order => {
    const order = findOwnOrder(sandbox, request, orderId);
    if (!isCollected(order) || String(order.storeId) !== storeId) {
      throw new Refusal(404, `Order ${orderId} is not in store ${storeId}`);
    }
    return order;
  };
  const requireReady = (order: Order) => {
    if (!['READY', 'SCHEDULED'].includes(statusOf(order))) {
      throw new Refusal(409, 'The order is not ready to be collected');
    }
  };

  server.get<OfOrder>('/v1/scheduler/availabilities', { schema: ofOrder }, (request) => {
    const order = findOrder(request, request.query.orderId, request.query.storeId);
    requireReady(order);
    return slotsFor(order);
  });

  server.post<{ Body: Booking }>(
    '/v1/scheduler/schedules',
    { schema: { body: booking } },
    (request) => {
      const { order_id, store_id, scheduled_date: at } = request.body;
      const order = findOrder(request, order_id, store_id);
      requireReady(order);
      if (!slotsFor(order).some(({ start_date }) => start_date === at)) {
        throw new Refusal(409, `${at} is not free`);
      }
      const code = String(hashOf(`${order.id}/${at}`))
        .padStart(6, '7')
        .slice(0, 6);
      order.appointment = { at, code };
      order.status = 'SCHEDULED';
      return { success: true };
    },
  );

  server.get<OfOrder>('/v1/scheduler/schedules', { schema: ofOrder }, (request) => {
    const order = findOrder(request, request.query.orderId, request.query.storeId);
    if (!order.appointment) throw new Refusal(404, 'There is no appointment');
    const { at, code } = order.appointment;
    return { collect_code: code, scheduled_formatted_date: writtenAppointment(at) };
  });
};
