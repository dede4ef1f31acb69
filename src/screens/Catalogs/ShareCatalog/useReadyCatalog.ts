import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import type { AwaitedCatalog } from '@/state/catalogs/catalogsInitialState';
import { selectAwaitedCatalogs } from '@/state/catalogs/catalogsSelectors';
import { customCatalogShown } from '@/state/catalogs/catalogsSlice';

/**
 * Shows what was made for her as soon as this screen is in front, one catalog after the other. Nobody is
 * called away from what she does elsewhere meanwhile, and the steps of a catalog show theirs alone: `id`.
 */
export const useReadyCatalog = (id?: string) => {
  const dispatch = useDispatch();
  const navigation = useNavigation<NavigationProp<CatalogsRoutes>>();
  const isFocused = useIsFocused();
  const ready = useSelector(selectAwaitedCatalogs).find(
    (catalog) => catalog.isFinished && !catalog.isShown && (!id || catalog.id === id),
  );

  const show = useEffectEvent((catalog: AwaitedCatalog) => {
    // The one before may just have been shown.
    if (!navigation.isFocused()) return;
    navigation.navigate(Routes.ShareCatalogFinal, { ...catalog.result, id: catalog.id });
    dispatch(customCatalogShown(catalog.id));
  });
  useEffect(() => {
    if (ready && isFocused) show(ready);
  }, [ready, isFocused]);
};
