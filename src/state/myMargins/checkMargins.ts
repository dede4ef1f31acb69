import {
  type EarningsMargin,
  findWrongMargin,
  LOWEST_MARGIN,
  type MarginField,
  marginBands,
} from '@/domain/margins';
import { showToastError } from '@/utils/toast';

/**
 * Whether these margins can be used. Else it says which can't, since its field may be out of sight.
 * `fields` are those that she could edit, where these aren't all that count.
 */
export const checkMargins = (
  margins: Partial<EarningsMargin>,
  fields?: readonly MarginField[],
): boolean => {
  const wrong = findWrongMargin(margins, fields);
  if (!wrong) return true;
  const { maximum, products } = marginBands[wrong];
  showToastError(`Elige un margen de ${LOWEST_MARGIN}% a ${maximum}% para ${products}`);
  return false;
};
