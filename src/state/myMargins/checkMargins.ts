import { type EarningsMargin, findWrongMargin, LOWEST_MARGIN, marginBands } from '@/domain/margins';
import { showToastError } from '@/utils/toast';

/** Whether these margins can be used. Else it says which can't, since its field may be out of sight. */
export const checkMargins = (margins: Partial<EarningsMargin>): boolean => {
  const wrong = findWrongMargin(margins);
  if (!wrong) return true;
  const { maximum, products } = marginBands[wrong];
  showToastError(`Elige un margen de ${LOWEST_MARGIN}% a ${maximum}% para ${products}`);
  return false;
};
