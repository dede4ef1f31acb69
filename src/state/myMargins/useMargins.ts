import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  type EarningsMargin,
  getMarginByPrice,
  getMarginField,
  getMarginsToSave,
  marginBands,
} from '@/domain/margins';
import type { AppDispatch } from '@/state/store';
import { selectAreMarginsKnown } from '@/state/user/userSelectors';
import { Status } from '@/utils/status';
import { getEarningsMargin, sendNewMargins } from './myMarginsOperations';
import {
  selectLocalEarningsMargin,
  selectMarginsType,
  selectStoredMargins,
} from './myMarginsSelectors';
import { resetLocalEarningsMargin, updateLocalEarningMargins } from './myMarginsSlice';

/** The member's saved margin for what costs her this much. */
export const useSociaMarginByPrice = (memberPrice: number): number =>
  getMarginByPrice(memberPrice, useSelector(selectStoredMargins));

/** Which of her margins counts for what costs her this much, and what can be chosen for it. */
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
    applyMargins: () =>
      dispatch(sendNewMargins(getMarginsToSave(selectUserMarginsType, localEarningsMargin))),
  };
};

export interface MarginsReading {
  status: Status;
  retry: () => void;
}

/** Reads her margins anew: what another device has saved since counts, too. */
export const useMarginsReading = (): MarginsReading => {
  const dispatch = useDispatch<AppDispatch>();
  const areKnown = useSelector(selectAreMarginsKnown);
  const margins = useSelector(selectStoredMargins);
  const [isReading, setReading] = useState(true);
  const [outdated, setOutdated] = useState<typeof margins>();
  const read = async () => {
    setReading(true);
    const { how } = await dispatch(getEarningsMargin());
    setOutdated(how === 'failed' ? margins : undefined);
    setReading(false);
  };
  const begin = useEffectEvent(() => void read());
  useEffect(begin, []);
  // Another reading may have brought them.
  const known = areKnown && margins !== outdated ? Status.SUCCESS : Status.FAILED;
  return { status: isReading ? Status.LOADING : known, retry: () => void read() };
};

/**
 * Begins an edit with what is saved, for the screens on which she edits her margins. Until that is known
 * she can't: saving what stands in for her margins would take the place of her own. What she had edited
 * already, before an edit was cut short, is taken up again.
 */
export const useSavedMargins = (edited?: Partial<EarningsMargin>): MarginsReading => {
  const dispatch = useDispatch<AppDispatch>();
  useLayoutEffect(() => {
    dispatch(resetLocalEarningsMargin());
    if (edited) dispatch(updateLocalEarningMargins(edited));
  }, [edited, dispatch]);
  return useMarginsReading();
};
