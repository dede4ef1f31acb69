import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { selectCatalogLinks, selectReadyCatalog } from '@/state/catalogs/catalogsSelectors';
import { customCatalogShown } from '@/state/catalogs/catalogsSlice';
import type { RootState } from '@/state/store';

/**
 * Shows the catalog that was made for her as soon as this screen is in front. Nobody is called away
 * from what she does elsewhere meanwhile.
 */
export const useReadyCatalog = (onShown?: () => void) => {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const navigation = useNavigation<NavigationProp<CatalogsRoutes>>();
  const ready = useSelector(selectReadyCatalog);
  const isFocused = useIsFocused();

  const show = useEffectEvent((result: NonNullable<typeof ready>) => {
    dispatch(customCatalogShown());
    navigation.navigate(Routes.ShareCatalogFinal, {
      ...result,
      links: selectCatalogLinks(getState()),
    });
    onShown?.();
  });
  useEffect(() => {
    if (ready && isFocused) show(ready);
  }, [ready, isFocused]);
};
