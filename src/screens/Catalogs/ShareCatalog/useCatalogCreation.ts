import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { CustomCatalogWelcome } from '@/domain/catalogs';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { createCustomCatalogThunk } from '@/state/catalogs/customCatalogOperations';
import type { AppDispatch } from '@/state/store';
import { useLatest } from '@/utils/useLatest';

type Result = NonNullable<CatalogsRoutes['ShareCatalogFinal']>;

/** Has the catalog made, under a notice, and goes on to its result, however that is. */
export const useCatalogCreation = (
  catalogId: number | string,
  openResult: (result: Result) => void,
  /** Called when she comes back from the result: another catalog begins with the first step. */
  startOver: () => void,
) => {
  const dispatch = useDispatch<AppDispatch>();
  const creations = useLatest();
  const [isNoticeShown, setNoticeShown] = useState(false);
  const waiting = useRef<Result>(undefined);
  const wasSeen = useRef(false);
  const navigation = useNavigation();

  /** Nobody is called away from what she does elsewhere meanwhile. */
  const showResult = () => {
    if (!waiting.current || !navigation.isFocused()) return;
    openResult(waiting.current);
    waiting.current = undefined;
    wasSeen.current = true;
  };
  const returnTo = useEffectEvent(() => {
    if (wasSeen.current) startOver();
    wasSeen.current = false;
    showResult();
  });
  useEffect(() => navigation.addListener('focus', () => returnTo()), [navigation]);

  const create = async (
    welcome: CustomCatalogWelcome,
    result: Omit<Result, 'catalogId'>,
  ): Promise<void> => {
    const isAwaited = creations.begin();
    setNoticeShown(true);
    await dispatch(createCustomCatalogThunk(welcome, catalogId));
    if (!isAwaited()) return;
    setNoticeShown(false);
    waiting.current = { ...result, catalogId: catalogId || 'catalogo' };
    showResult();
  };

  return { create, isNoticeShown, hideNotice: () => setNoticeShown(false) };
};
