import { useDispatch, useStore } from 'react-redux';
import { findCustomAttribute } from '@/domain/attributes';
import type { SizeAvailability } from '@/domain/product';
import type { ProductAnalytics } from '@/domain/productAnalytics';
import { showAlert } from '@/platform/dialog';
import { openFlow } from '@/routes/places';
import { Routes } from '@/routes/routes';
import { getCartNewItemLoadingStateSelector } from '@/state/cart/cartSelectors';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { chooseSize, refreshProduct } from '@/state/product/productPageOperations';
import {
  selectChosenStoreStock,
  selectIsInReach,
  selectSelectedProduct,
} from '@/state/product/productSelectors';
import { addChosenSize, buyChosenSize } from '@/state/product/purchaseOperations';
import type { AppDispatch, RootState } from '@/state/store';
import type { useSheets } from '@/utils/useSheets';

export type PurchaseSheet = 'added' | 'unavailable' | 'list' | 'notInStore' | 'stores';

type PurchaseSheets = Pick<ReturnType<typeof useSheets<PurchaseSheet>>, 'showSheet' | 'closeSheet'>;

/** The ways into the bag and into a shopping list, and what stands in them. */
export const usePurchase = (
  { showSheet, closeSheet }: PurchaseSheets,
  analytics?: ProductAnalytics,
) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  // Asked at each tap: the second of two may come before the page is drawn anew.
  const isAdding = () => getCartNewItemLoadingStateSelector(getState());

  /** The sheet of the bag waits for the answer, and goes when it is no. The page may have promised too much. */
  const add = async (adding: Promise<boolean>) => {
    showSheet('added');
    if (await adding) return;
    closeSheet('added');
    void dispatch(refreshProduct());
  };

  const allowUserAddProduct = (): boolean => {
    const isCatalog =
      findCustomAttribute('subcategoria', selectSelectedProduct(getState())) === 'CATALOGO';
    if (!isCatalog || getState().user.isSocia) return true;
    const screen = selectIsLoggedUser(getState()) ? Routes.ConvertIntoSocia : Routes.Onboarding;
    showAlert({
      title: 'Compra de catálogos',
      message: 'Si quieres adquirir este catálogo primero debes afiliarte.',
      buttons: [
        { text: 'Cancelar', style: 'cancel' },
        { text: 'Ir a afiliación', onPress: () => openFlow('Login', { screen }) },
      ],
    });
    return false;
  };

  return {
    addToBag: () => {
      if (isAdding() || !allowUserAddProduct()) return;
      if (!selectIsInReach(getState())) showSheet('unavailable');
      else void add(dispatch(buyChosenSize(analytics)));
    },
    /** She picks it up wherever it is. */
    addFromOtherStore: () => {
      closeSheet('unavailable');
      if (!isAdding() && allowUserAddProduct()) void add(dispatch(addChosenSize()));
    },
    /** The size that she has found in the list of stores. */
    addFromStores: (size: SizeAvailability) => {
      closeSheet('stores');
      dispatch(chooseSize(size));
      if (!isAdding() && allowUserAddProduct()) void add(dispatch(addChosenSize()));
    },
    addToList: () => showSheet(selectChosenStoreStock(getState()).isThere ? 'list' : 'notInStore'),
  };
};
