import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { CustomCatalogWelcome } from '@/domain/catalogs';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { selectCustomCatalogStatus } from '@/state/catalogs/catalogsSelectors';
import { customCatalogAwaited } from '@/state/catalogs/catalogsSlice';
import { createCustomCatalogThunk } from '@/state/catalogs/customCatalogOperations';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';
import { useReadyCatalog } from './useReadyCatalog';

type Result = NonNullable<CatalogsRoutes['ShareCatalogFinal']>;

/** The catalog whose choices the store holds: it has room for those of one. */
let begunLast: object | undefined;

/** Has the catalog made, under a notice, and goes on to its result, however that is. */
export const useCatalogCreation = (
  catalogId: number | string,
  /**
   * Called when she comes back from the result: another catalog begins with the first step. So does this
   * one when she has begun another above it.
   */
  startOver: () => void,
) => {
  const dispatch = useDispatch<AppDispatch>();
  const status = useSelector(selectCustomCatalogStatus);
  const [isNoticeOpen, setNoticeOpen] = useState(false);
  const wasSeen = useRef(false);
  const [own] = useState(() => ({}));
  const navigation = useNavigation();

  useReadyCatalog(() => {
    wasSeen.current = true;
  });
  const comeBack = useEffectEvent(() => {
    if (wasSeen.current || begunLast !== own) startOver();
    wasSeen.current = false;
    begunLast = own;
  });
  useEffect(() => {
    begunLast = own;
    return navigation.addListener('focus', () => comeBack());
  }, [navigation, own]);

  const create = (welcome: CustomCatalogWelcome, result: Omit<Result, 'catalogId'>): void => {
    setNoticeOpen(true);
    void dispatch(createCustomCatalogThunk(welcome, catalogId));
    dispatch(customCatalogAwaited({ ...result, catalogId: catalogId || 'catalogo' }));
  };

  return {
    create,
    isNoticeShown: isNoticeOpen && status === Status.LOADING,
    hideNotice: () => setNoticeOpen(false),
  };
};
