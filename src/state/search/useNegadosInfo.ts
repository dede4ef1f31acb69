import { useState } from 'react';
import { useStore } from 'react-redux';
import { remoteConfigs } from '@/config/remoteConfig';
import { getMissingSizes, type MissingSizes } from '@/domain/missingSizes';
import type { ProductSummary } from '@/domain/search';
import type { RootState } from '@/state/store';
import { selectShowNegadosInfo } from './searchSelectors';

/** What a store lacks of a product, where the listing is about just that: it is so from its start. */
export const useNegadosInfo = (
  product: ProductSummary,
  storeId?: number,
): MissingSizes | undefined => {
  const { getState } = useStore<RootState>();
  const [isShown] = useState(
    () => selectShowNegadosInfo(getState()) && remoteConfigs.negadosFlag(),
  );
  return isShown ? getMissingSizes(product, storeId) : undefined;
};
