import { useDispatch, useSelector } from 'react-redux';
import { getExampleMargin } from '@/domain/marginExample';
import {
  chooseMarginType,
  type EarningsMargin,
  getMarginByPrice,
  getMarginField,
  getMarginsToSave,
  type MarginOption,
  type MarginType,
  marginBands,
  marginsToApply,
} from '@/domain/margins';
import { sendNewMargins } from '@/state/product/marginOperations';
import type { AppDispatch, RootState } from '@/state/store';
import { selectLocalEarningsMargin, selectMarginsType } from './myMarginsSelectors';
import { updateLocalEarningMargins } from './myMarginsSlice';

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
    marginsRange: generalChoices,
    selectUserMarginsType,
    localEarningsMargin,
    handleChangeMarginType: (type: MarginType) => {
      dispatch(updateLocalEarningMargins(chooseMarginType(type, localEarningsMargin)));
    },
    /** `myMargins.status` tells how it went. */
    applyMargins: (extra: Partial<EarningsMargin> = {}): void => {
      const margins = getMarginsToSave(selectUserMarginsType, localEarningsMargin);
      void dispatch(sendNewMargins({ ...extra, ...margins }));
    },
    getCurrentMarginForExampleProduct: () => getExampleMargin(localEarningsMargin),
  };
};

const generalChoices: MarginOption[] = marginsToApply().filter(
  ({ value }) => value >= 40 && value <= 90,
);
