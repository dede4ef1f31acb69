import { type EarningsMargins, replaceMargins, savedMarginsOf } from '../earningsMargins';
import { requireMember } from '../guard';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { record } from '../schemas';

interface OneMember {
  Params: { id: string };
}

const path = '/v1/customers/:id/earnings-margin';
const percentage = { type: ['number', 'string'], minimum: 0, pattern: '^\\d+(\\.\\d+)?$' };
const flag = { type: 'boolean' };

export const earningsMarginFields = {
  earnings_margin: percentage,
  earnings_margin_1: percentage,
  earnings_margin_2: percentage,
  earnings_margin_3: percentage,
  earnings_margin_4: percentage,
  custom_range_margin: flag,
  cv_suggested_margin: flag,
  cv_suggested_default_margin: percentage,
  weekly_installments: flag,
  installment_weeks: { type: 'integer', minimum: 0 },
  installment_percentage: percentage,
  downpayment: flag,
  downpayment_percentage: percentage,
};

export const earningsMarginRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.get<OneMember>(path, (request) => {
    const saved = savedMarginsOf(sandbox.world, requireMember(request, request.params.id));
    if (!saved) throw new Refusal(404, 'This member has saved no margins');
    return saved;
  });

  server.put<OneMember & { Body: Partial<EarningsMargins> }>(
    path,
    { schema: { body: { ...record({}, earningsMarginFields), minProperties: 1 } } },
    (request) =>
      replaceMargins(sandbox.world, requireMember(request, request.params.id), request.body),
  );
};
