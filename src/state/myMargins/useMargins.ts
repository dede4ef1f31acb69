import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  type EarningsMargin,
  getMarginByPrice,
  getMarginField,
  getMarginsToSave,
  marginBands,
} from '@/domain/margins';
import type { AppDispatch, RootState } from '@/state/store';
import { selectAreMarginsKnown } from '@/state/user/userSelectors';
import { Status } from '@/utils/status';
import { getEarningsMargin, resetLocalEarningsMargin, sendNewMargins } from './myMarginsOperations';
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
    applyMargins: (extra: Partial<EarningsMargin> = {}) => {
      const margins = getMarginsToSave(selectUserMarginsType, localEarningsMargin);
      return dispatch(sendNewMargins({ ...extra, ...margins }));
    },
  };
};

export interface MarginsReading {
  status: Status;
  retry: () => void;
}

/**
 * Begins an edit with what is saved, and leaves nothing of an earlier one. Until that is known she
 * can't edit: saving what stands in for her margins would take the place of her own, and a late answer
 * would undo what she has chosen by then. `isFresh`: what another device has saved counts, too.
 */
export const useSavedMargins = ({ isFresh = false } = {}): MarginsReading => {
  const dispatch = useDispatch<AppDispatch>();
  const areKnown = useSelector(selectAreMarginsKnown);
  const [isReading, setReading] = useState(isFresh || !areKnown);
  const read = async () => {
    setReading(true);
    const { how } = await dispatch(getEarningsMargin());
    if (how !== 'done' && areKnown) dispatch(resetLocalEarningsMargin());
    setReading(false);
  };
  const begin = useEffectEvent(() => {
    if (isReading) void read();
    else dispatch(resetLocalEarningsMargin());
  });
  useEffect(begin, []);
  // Another reading may have brought them.
  const known = areKnown ? Status.SUCCESS : Status.FAILED;
  return { status: isReading ? Status.LOADING : known, retry: () => void read() };
};
