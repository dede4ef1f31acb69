import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { GridItemsList } from '@/components/GridItemsList/GridItemsList';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Screen } from '@/components/kit/Screen/Screen';
import { SearchHeader } from '@/components/SearchHeader/SearchHeader';
import { remoteConfigs } from '@/config/remoteConfig';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { StaticPages } from '@/routes/staticPages';
import { fetchContestDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import { openListing } from '@/state/search/openListing';
import { fetchCustomStoreData } from '@/state/sociaStore/sociaStoreOperations';
import {
  selectIsSociaStoreUnknown,
  selectSociaOrderDetailsStatus,
  selectSociaStoreData,
} from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { logInfo } from '@/utils/logger';
import { CORVESSA_EVENT } from '@/utils/logSteps';
import { useRemoteValue } from '@/utils/remoteValue';
import { EarningsCard } from './EarningsCard';
import { SalesEventBanner } from './SalesEventBanner';
import { SalesHeader } from './SalesHeader';
import { type SalesOptionKey, salesOptions } from './salesOptions';

/** All that helps a member to sell. */
export const SalesScreen = ({ navigation }: TabScreenProps<SalesRoutes, 'Sales'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const isRejectedOn = useRemoteValue(remoteConfigs.negadosFlag);
  const customerId = useSelector(selectUserCustomerId);
  const store = useSelector(selectSociaStoreData);
  const isStoreUnknown = useSelector(selectIsSociaStoreUnknown);
  const openOrderStatus = useSelector(selectSociaOrderDetailsStatus);

  // What she does with her clients' orders changes it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: read again whenever that order moves on
  useEffect(() => {
    void dispatch(fetchContestDetails());
  }, [dispatch, openOrderStatus]);
  useEffect(() => void dispatch(fetchCustomStoreData()), [dispatch]);

  // The store's own page reads one that isn't known yet, and leads on if there is none.
  const openStore = () =>
    navigation.navigate(store || isStoreUnknown ? Routes.SociaStore : Routes.SociaStoreTutorial);

  const open: Record<SalesOptionKey, () => void> = {
    customStore: openStore,
    earningsPercentage: () => {
      void logAnalyticsEvent('custom_shop_revenue');
      navigation.navigate(Routes.MyMargins);
    },
    pricesList: () => navigation.navigate(Routes.PriceList),
    salesTips: () =>
      navigation.navigate(Routes.StaticInfoPage, { page: StaticPages.WomenUniversity }),
    myClients: () => navigation.navigate(Routes.MyClients),
    importantInfo: () => navigation.navigate(Routes.NewFeatures),
  };

  const openEvent = (title?: string) => {
    navigation.navigate(Routes.CorvessaEvent, { title, tabIndex: 0 });
    logInfo({
      message: 'User pressed on Event Banner',
      step: CORVESSA_EVENT.OPENNING_CV_EVENT_BANNER,
      customerId,
    });
  };

  return (
    <Screen scrolls={false} header={<SearchHeader navigation={navigation} height={48} />}>
      <CustomScrollView style={styles.page} contentContainerStyle={styles.content}>
        <SalesHeader
          isStoreUnknown={isStoreUnknown}
          onOpenStore={openStore}
          onOpenRejected={() => openListing({ link: '/buscar?negados=true' })}
        />
        <View style={styles.sheet}>
          <EarningsCard onPress={open.earningsPercentage} />
          <SalesEventBanner onOpenContent={openEvent} />
        </View>
        <GridItemsList
          options={salesOptions.filter(({ value }) => isRejectedOn || value !== 'customStore')}
          actions={open}
        />
      </CustomScrollView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.GRAY_100 },
  content: { paddingBottom: FLOATING_HEIGHT },
  // Begins over the band.
  sheet: {
    marginTop: -20,
    paddingTop: 20,
    paddingHorizontal: 16,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: Colors.GRAY_100,
  },
});
