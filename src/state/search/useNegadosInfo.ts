import { useSelector } from 'react-redux';
import { remoteConfigs } from '@/config/remoteConfig';
import { getMissingSizes, type MissingSizes } from '@/domain/missingSizes';
import type { ProductSummary } from '@/domain/search';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { selectShowNegadosInfo } from './searchSelectors';

/** What the chosen store lacks of a product, while the listing is about just that. */
export const useNegadosInfo = (product: ProductSummary): MissingSizes | undefined => {
  const storeId = useSelector(selectUserSelStore);
  const isShown = useSelector(selectShowNegadosInfo) && remoteConfigs.negadosFlag();
  return isShown ? getMissingSizes(product, storeId) : undefined;
};
