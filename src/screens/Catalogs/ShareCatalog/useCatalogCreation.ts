import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { nanoid } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { CustomCatalogWelcome, SearchResultsFilters } from '@/domain/catalogs';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { selectAwaitedCatalogs } from '@/state/catalogs/catalogsSelectors';
import { createCustomCatalogThunk } from '@/state/catalogs/customCatalogOperations';
import { resetCatalogMargins } from '@/state/myMargins/myMarginsOperations';
import { selectAreCatalogMarginsChanged } from '@/state/myMargins/myMarginsSelectors';
import type { AppDispatch } from '@/state/store';
import { useHeldPage } from '@/utils/useHeldPage';
import type { WelcomeChanges } from './steps/CatalogWelcomeStep';
import { useReadyCatalog } from './useReadyCatalog';

type Result = NonNullable<CatalogsRoutes['ShareCatalogFinal']>;

/** The catalog whose choices the store holds: it has room for those of one. */
let begunLast: string | undefined;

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
  const [isNoticeOpen, setNoticeOpen] = useState(false);
  const wasMade = useRef(false);
  const [own, setOwn] = useState(() => nanoid());
  const awaited = useSelector(selectAwaitedCatalogs).find(({ id }) => id === own);
  const navigation = useNavigation();
  const { params: wanted } = useRoute();
  const [made, setMade] = useState(wanted);
  // Here, it outlasts a look at the steps before.
  const [changes, setChanges] = useState<WelcomeChanges>({});
  // What it is made of by now isn't lost.
  const areMarginsChanged = useSelector(selectAreCatalogMarginsChanged) && !awaited;
  useHeldPage(areMarginsChanged || Object.keys(changes).length > 0);
  // She has come to make another one meanwhile. The list of catalogs shows her this one.
  if (awaited && !awaited.isShown && wanted !== made) setOwn(nanoid());
  // Tried again, it is waited for in the list: a window would open behind the result.
  if (isNoticeOpen && awaited?.isShown) setNoticeOpen(false);

  useReadyCatalog(own);
  const comeBack = useEffectEvent(() => {
    if (awaited && !awaited.isShown) return;
    if (wasMade.current || begunLast !== own) {
      dispatch(resetCatalogMargins());
      startOver();
    }
    wasMade.current = false;
    begunLast = own;
  });
  useEffect(() => {
    if (wasMade.current) comeBack();
    begunLast = own;
    return navigation.addListener('focus', () => comeBack());
  }, [navigation, own]);

  const create = (
    welcome: CustomCatalogWelcome,
    result: Omit<Result, 'catalogId'>,
    search?: SearchResultsFilters,
  ): void => {
    setNoticeOpen(true);
    setMade(wanted);
    setChanges({});
    wasMade.current = true;
    const shown = { ...result, catalogId: catalogId || 'catalogo' };
    void dispatch(createCustomCatalogThunk(welcome, catalogId, { id: own, search, result: shown }));
  };

  return {
    create,
    welcome: { changes, onChange: setChanges },
    isNoticeShown: isNoticeOpen && awaited?.isFinished === false,
    /** It will be shown over the list, not over the pages of a catalog that lie open there. */
    hideNotice: () => {
      setNoticeOpen(false);
      navigation.dispatch(StackActions.popToTop());
    },
  };
};
