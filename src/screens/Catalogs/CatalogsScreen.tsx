import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { TabsComponent } from '@/components/TabsComponent/TabsComponent';
import { remoteConfigs } from '@/config/remoteConfig';
import { getCatalogPages, getCatalogSlug } from '@/domain/catalogPages';
import type { CatalogRecord } from '@/domain/catalogs';
import { getComposedCatalogsList } from '@/domain/composedCatalogs';
import type { CatalogsRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { fetchCatalogs, fetchUserSubscription } from '@/state/catalogs/catalogsOperations';
import {
  selectCatalogs,
  selectCatalogsStatus,
  selectSubscription,
  selectSubscriptionStatus,
} from '@/state/catalogs/catalogsSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserCustomerId, selectUserIsSocia } from '@/state/user/userSelectors';
import { useRemoteValue } from '@/utils/remoteValue';
import { Status } from '@/utils/status';
import { useAppReturn } from '@/utils/useAppReturn';
import { useFreshData } from '@/utils/useFreshData';
import { CatalogsList } from './CatalogsList';
import { CatalogsSkeleton } from './CatalogsSkeleton';
import { CustomCatalogsTab } from './CustomCatalogsTab';
import { useReadyCatalog } from './ShareCatalog/useReadyCatalog';

/** The shop's catalogs. Members take them out, buy them printed, or put their own prices into them. */
export const CatalogsScreen = ({
  navigation,
  route,
}: TabScreenProps<CatalogsRoutes, 'Catalogs'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const isMember = useSelector(selectUserIsSocia);
  const customerId = useSelector(selectUserCustomerId);
  const catalogs = useSelector(selectCatalogs);
  const status = useSelector(selectCatalogsStatus);
  const subscription = useSelector(selectSubscription);
  const subscriptionStatus = useSelector(selectSubscriptionStatus);
  const isWithoutPrices = useRemoteValue(remoteConfigs.disableCustomCatalogs);
  const isFocused = useIsFocused();

  const load = () => void dispatch(fetchCatalogs());
  const loadAll = () => {
    load();
    void dispatch(fetchUserSubscription());
  };
  const loadMissing = useEffectEvent(() => {
    // Signing out empties the list, too.
    if (status !== Status.SUCCESS || catalogs.length === 0) load();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another customer has another subscription
  useEffect(() => {
    if (!isFocused) return;
    loadMissing();
    void dispatch(fetchUserSubscription());
  }, [dispatch, isFocused, customerId]);
  // A till may have taken her payment meanwhile.
  useAppReturn(() => isFocused && dispatch(fetchUserSubscription()));
  // New ones come out while the phone keeps the app.
  useFreshData(async () => (await dispatch(fetchCatalogs({ isTold: false }))).how === 'done');

  const open = (catalog: CatalogRecord, isCustom: boolean) =>
    navigation.navigate(Routes.CatalogDetail, {
      catalog,
      catalogPages: getCatalogPages(catalog),
      isCustom,
    });

  const { preselectedCatalog, catalogType } = route.params ?? {};
  const asksForPrices = catalogType === 'precios' && isMember;
  const soughtAgain = useRef('');
  const followLink = useEffectEvent((slug: string) => {
    const catalog = catalogs.find((each) => getCatalogSlug(each) === slug);
    // It may have come out since the others were read.
    if (!catalog && soughtAgain.current !== slug) {
      soughtAgain.current = slug;
      loadAll();
      return;
    }
    soughtAgain.current = '';
    // A link is followed once.
    navigation.setParams({ preselectedCatalog: undefined, catalogType: undefined });
    const hers = subscription?.catalogs?.find(({ id }) => id === catalog?.product_id);
    // The free ones take her prices even while the others don't.
    const isCustom = asksForPrices && Boolean(isWithoutPrices ? hers?.free : hers);
    // Without a subscription for it she begins with the offer, which is here.
    const isOffered = asksForPrices && !isCustom && !isWithoutPrices;
    if (catalog && !isOffered) open(catalog, isCustom);
  });
  const isKnown =
    subscriptionStatus === Status.SUCCESS ||
    (isWithoutPrices && subscriptionStatus === Status.FAILED);
  const isListed = status !== Status.LOADING && catalogs.length > 0;
  const isThere = isListed && (!asksForPrices || isKnown);
  useEffect(() => {
    if (preselectedCatalog && isThere) followLink(preselectedCatalog);
  }, [preselectedCatalog, isThere]);

  useReadyCatalog();

  return (
    <Screen scrolls={false}>
      <Loadable
        status={status}
        data={catalogs}
        failure="No pudimos cargar los catálogos"
        placeholder={<CatalogsSkeleton />}
        empty={<CatalogsList catalogs={[]} onOpen={open} />}
        onRetry={loadAll}
      >
        {(all) =>
          isMember ? (
            <MemberCatalogs catalogs={all} onOpen={open} />
          ) : (
            <CatalogsList catalogs={all} onOpen={open} />
          )
        }
      </Loadable>
    </Screen>
  );
};

interface MemberCatalogsProps {
  catalogs: CatalogRecord[];
  onOpen: (catalog: CatalogRecord, isCustom: boolean) => void;
}

const MemberCatalogs = ({ catalogs, onOpen }: MemberCatalogsProps) => {
  const subscription = useSelector(selectSubscription);
  const isWithoutPrices = useRemoteValue(remoteConfigs.disableCustomCatalogs);
  const { basic, custom, mini } = getComposedCatalogsList({
    subscriptionCatalogs: subscription?.catalogs,
    allCatalogs: catalogs,
  });
  return (
    <TabsComponent
      // Switched on or off, it begins with the tab that can be used.
      key={String(isWithoutPrices)}
      tabsContainerStyle={styles.tabs}
      useScrollView={false}
      defaultTab={isWithoutPrices ? 1 : 2}
      disabledSecondTab={isWithoutPrices}
      secondTabTitle="Con precios"
      SecondTabComponent={
        <CustomCatalogsTab
          catalogs={subscription?.subscription_details ? custom : (subscription?.catalogs ?? [])}
          onOpen={onOpen}
        />
      }
      firstTabTitle="Básicos"
      FirstTabComponent={<CatalogsList showInfoIcons catalogs={basic} onOpen={onOpen} />}
      thirdTabTitle={mini.length > 0 ? 'Mini catálogo' : undefined}
      ThirdTabComponent={<CatalogsList showInfoIcons catalogs={mini} onOpen={onOpen} />}
    />
  );
};

const styles = StyleSheet.create({ tabs: { flex: 1 } });
