import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { GridOptionItem } from '@/components/GridOptionItem/GridOptionItem';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Screen } from '@/components/kit/Screen/Screen';
import { SearchHeader } from '@/components/SearchHeader/SearchHeader';
import { screenWidth } from '@/config/constants';
import { remoteConfigs } from '@/config/remoteConfig';
import { StaticPages } from '@/config/staticPages';
import { openInShop } from '@/routes/places';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { fetchContestDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import { selectContestDetailsStatus } from '@/state/myOrdersData/myOrdersDataSelectors';
import { searchByLink } from '@/state/search/searchOperations';
import { fetchHasOrdersPendingItems } from '@/state/sociaStore/clientOrderOperations';
import { fetchCustomStoreData } from '@/state/sociaStore/sociaStoreOperations';
import {
  selectSociaOrderDetailsStatus,
  selectSociaStoreData,
  selectSociaStoreDataFailed,
} from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { logInfo } from '@/utils/logger';
import { CORVESSA_EVENT } from '@/utils/logSteps';
import { useRemoteValue } from '@/utils/remoteValue';
import { Status } from '@/utils/status';
import { EarningsCard } from './EarningsCard';
import { SalesEventBanner } from './SalesEventBanner';
import { SalesHeader } from './SalesHeader';
import { type SalesOptionKey, salesOptions } from './salesOptions';

const COLUMNS = 3;
const tileWidth = (screenWidth - 48) / COLUMNS;

/** All that helps a member to sell. */
export const SalesScreen = ({ navigation }: TabScreenProps<SalesRoutes, 'Sales'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const isRejectedOn = useRemoteValue(remoteConfigs.negadosFlag);
  const customerId = useSelector(selectUserCustomerId);
  const store = useSelector(selectSociaStoreData);
  const isStoreUnknown = useSelector(selectSociaStoreDataFailed) && !store;
  const contestStatus = useSelector(selectContestDetailsStatus);
  const openOrderStatus = useSelector(selectSociaOrderDetailsStatus);

  // What she does with her clients' orders changes both.
  // biome-ignore lint/correctness/useExhaustiveDependencies: read again whenever that order moves on
  useEffect(() => {
    void dispatch(fetchHasOrdersPendingItems());
    void dispatch(fetchContestDetails());
  }, [dispatch, openOrderStatus]);
  useEffect(() => void dispatch(fetchCustomStoreData()), [dispatch]);

  const openStore = () => {
    if (isStoreUnknown) void dispatch(fetchCustomStoreData());
    else navigation.navigate(store ? Routes.SociaStore : Routes.SociaStoreTutorial);
  };

  const open: Record<SalesOptionKey, () => void> = {
    customStore: openStore,
    earningsPercentage: () => {
      logAnalyticsEvent('custom_shop_revenue');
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
      <CustomFlatList
        data={salesOptions.filter(({ value }) => isRejectedOn || value !== 'customStore')}
        keyExtractor={({ label }) => label}
        numColumns={COLUMNS}
        style={styles.page}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <>
            <SalesHeader
              isStoreUnknown={isStoreUnknown}
              onOpenStore={openStore}
              onOpenRejected={() => {
                dispatch(searchByLink('/buscar?negados=true'));
                openInShop('Home', 'Products');
              }}
            />
            <View style={styles.sheet}>
              <EarningsCard onPress={open.earningsPercentage} />
              {contestStatus !== Status.FAILED && <SalesEventBanner onOpenContent={openEvent} />}
            </View>
          </>
        }
        renderItem={({ item: { label, value, icon: Icon, tone, isAvailable }, index }) => (
          <GridOptionItem
            text={label}
            icon={
              <View style={[styles.icon, { backgroundColor: tone }]}>
                <Icon width={30} height={30} color={Colors.BRAND_BLUE_400} />
              </View>
            }
            isAvailable={isAvailable}
            width={tileWidth}
            applyMarginLeft={index % COLUMNS !== 0}
            testID={`${value}ID`}
            onPress={open[value]}
          />
        )}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.GRAY_100 },
  icon: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
  },
  row: { paddingHorizontal: 16 },
  list: { paddingBottom: FLOATING_HEIGHT },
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
