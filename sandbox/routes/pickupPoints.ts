import { randomUUID } from 'node:crypto';
import { addressOf, pickupPoints } from '../data/pickupPoints';
import { choicePage } from '../pickupPointPage';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { anyText, record } from '../schemas';
import { recordsOf } from '../world';

/** The point chosen for each estimate; undefined until then. */
const estimatesOf = recordsOf(() => new Map<string, number | undefined>());

interface OneEstimate {
  Params: { uuid: string };
}

export const pickupPointRoutes: Routes = (sandbox) => {
  const { server } = sandbox;
  const requireEstimate = (uuid: string) => {
    if (!estimatesOf(sandbox.world).has(uuid)) throw new Refusal(404, `No such estimate: ${uuid}`);
  };

  server.post(
    '/v1/estimates/shipping',
    {
      schema: {
        body: record({
          cart_id: anyText,
          delivery_method: { const: 'pickit' },
          cart_totals: {
            type: 'object',
            required: ['cart', 'customer'],
            properties: { cart: { type: 'object' }, customer: { type: 'object' } },
          },
        }),
      },
    },
    ({ protocol, host }) => {
      const uuid = randomUUID();
      estimatesOf(sandbox.world).set(uuid, undefined);
      return { uuid, urlMap: `${protocol}://${host}/pages/pickup-points/${uuid}` };
    },
  );

  server.get<OneEstimate>('/v1/estimates/shipping/pickit/budget/:uuid', ({ params }) => {
    requireEstimate(params.uuid);
    const chosen = estimatesOf(sandbox.world).get(params.uuid);
    const point = pickupPoints.find(({ id }) => id === chosen);
    if (!point) return {};
    return {
      point: {
        id: point.id,
        name: point.name,
        direccion: addressOf(point),
        streetNumber: point.number,
        floor: null,
        apartment: null,
        localNumber: null,
        addressOtherInfo: null,
        street: point.street,
        city: 'Ciudad de México',
        postalCode: point.postalCode,
        province: 'Ciudad de México',
        obvservations: null,
      },
    };
  });

  server.get<OneEstimate>('/pages/pickup-points/:uuid', ({ params }, reply) => {
    requireEstimate(params.uuid);
    return reply.type('text/html').send(choicePage());
  });

  server.post<OneEstimate & { Body: { point: string } }>(
    '/pages/pickup-points/:uuid',
    { schema: { body: record({ point: anyText }) } },
    ({ params, body }, reply) => {
      requireEstimate(params.uuid);
      const point = pickupPoints.find(({ id }) => String(id) === body.point);
      if (!point) throw new Refusal(400, 'No such pickup point');
      estimatesOf(sandbox.world).set(params.uuid, point.id);
      return reply.code(204).send();
    },
  );
};
