import { useDispatch, useSelector } from 'react-redux';
import {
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
import { setMarginsType, updateLocalEarningMargins } from './myMarginsSlice';

/** On what costs a member this much, margins are shown by example. */
export const BASE_EXAMPLE_PRICE_REFERENCE = 1000;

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
      dispatch(setMarginsType(type));
      dispatch(
        updateLocalEarningMargins({
          cv_suggested_margin: type === 'cv-suggested',
          custom_range_margin: type === 'custom',
        }),
      );
    },
    /** `myMargins.status` tells how it went. */
    applyMargins: (extra: Partial<EarningsMargin> = {}): void => {
      const margins = getMarginsToSave(selectUserMarginsType, localEarningsMargin);
      void dispatch(sendNewMargins({ ...extra, ...margins }));
    },
    getCurrentMarginForExampleProduct: (): number =>
      selectUserMarginsType === 'cv-suggested'
        ? Number(localEarningsMargin.cv_suggested_default_margin) || 0
        : getMarginByPrice(BASE_EXAMPLE_PRICE_REFERENCE, {
            ...localEarningsMargin,
            custom_range_margin: selectUserMarginsType === 'custom',
          }),
  };
};

const generalChoices: MarginOption[] = marginsToApply().filter(
  ({ value }) => value >= 40 && value <= 90,
);
