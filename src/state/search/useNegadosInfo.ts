import { useSelector } from 'react-redux';
import { remoteConfigs } from '@/config/remoteConfig';
import { getMissingSizes, type MissingSizes } from '@/domain/missingSizes';
import type { ProductSummary } from '@/domain/search';
import { selectShowNegadosInfo } from './searchSelectors';

/** What a store lacks of a product, while the listing is about just that. */
export const useNegadosInfo = (
  product: ProductSummary,
  storeId?: number,
): MissingSizes | undefined => {
  const isShown = useSelector(selectShowNegadosInfo) && remoteConfigs.negadosFlag();
  return isShown ? getMissingSizes(product, storeId) : undefined;
};
