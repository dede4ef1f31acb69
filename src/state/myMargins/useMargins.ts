import { useDispatch, useSelector } from 'react-redux';
import {
  type EarningsMargin,
  getMarginByPrice,
  getMarginField,
  getMarginsToSave,
  marginBands,
} from '@/domain/margins';
import { sendNewMargins } from '@/state/product/marginOperations';
import type { AppDispatch, RootState } from '@/state/store';
import { selectLocalEarningsMargin, selectMarginsType } from './myMarginsSelectors';

const selectStoredMargins = ({ user }: RootState) => user.earningsMargin;

/** The member's saved margin for what costs her this much. */
export const useSociaMarginByPrice = (memberPrice: number): number =>
  getMarginByPrice(memberPrice, useSelector(selectStoredMargins));

/** Which of her margins that is, and what can be chosen for it. */
export const useSociaMarginRangesByPrice = (memberPrice: number) => {
  const earningsMarginKey = getMarginField(memberPrice, useSelector(selectStoredMargins));
  return { earningsMarginKey, ...marginBands[earningsMarginKey] };
};

/** The margins as a member is editing them, and how she saves them. */
export const useMargins = () => {
  const dispatch = useDispatch<AppDispatch>();
  const selectUserMarginsType = useSelector(selectMarginsType);
  const localEarningsMargin = useSelector(selectLocalEarningsMargin);
  return {
    selectUserMarginsType,
    localEarningsMargin,
    /** `myMargins.status` tells how it went. */
    applyMargins: (extra: Partial<EarningsMargin> = {}): void => {
      const margins = getMarginsToSave(selectUserMarginsType, localEarningsMargin);
      void dispatch(sendNewMargins({ ...extra, ...margins }));
    },
  };
};
