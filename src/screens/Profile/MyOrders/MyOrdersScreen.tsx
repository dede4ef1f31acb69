import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ArrowDown } from '@/assets/icons/ArrowDown';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Message } from '@/components/kit/Message/Message';
import { SearchBar } from '@/components/kit/SearchBar/SearchBar';
import { TabView } from '@/components/kit/TabView/TabView';
import { Text } from '@/components/kit/Text/Text';
import { ORDER_PROBLEMS } from '@/config/constants';
import { remoteConfigs } from '@/config/remoteConfig';
import type { OrderHistoryEntry } from '@/domain/orderHistory';
import { isBrokenOff } from '@/domain/orderProgress';
import type { FlowScreenProps, ProfileRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { fetchMyOrderById } from '@/state/myOrdersData/myOrdersDataOperations';
import {
  selectMySearchedOrders,
  selectMySearchedOrdersStatus,
} from '@/state/myOrdersData/myOrdersDataSelectors';
import { myOrdersSearchIdle, myOrdersStateReset } from '@/state/myOrdersData/myOrdersDataSlice';
import type { AppDispatch } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { column } from '@/theme/surfaces';
import { whiteContainerStyles } from '@/theme/whiteContainerStyles';
import { Status } from '@/utils/status';
import { useAppReturn } from '@/utils/useAppReturn';
import { usePause } from '@/utils/usePause';
import { useSheet } from '@/utils/useSheet';
import { getRecentOrders, OrderFiltersModal } from './OrderFiltersModal';
import { OrderList } from './OrderList';
import { RetainedOrderBanner } from './RetainedOrderBanner';
import { useOrderTabs } from './useOrderTabs';

const SHORTEST_SEARCH = 5;

/** What has become of everything that she ordered. */
export const MyOrdersScreen = ({
  navigation,
  route,
}: FlowScreenProps<ProfileRoutes, 'MyOrders'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const customerId = useSelector(selectUserCustomerId);
  const [isRetained] = useState(() =>
    Boolean(remoteConfigs.testUsers()?.[customerId]?.includes(ORDER_PROBLEMS)),
  );
  const found = useSelector(selectMySearchedOrders);
  const searchStatus = useSelector(selectMySearchedOrdersStatus);
  const [filter, setFilter] = useState(getRecentOrders);
  const { tabs, pages, showPage, retry } = useOrderTabs(filter);
  const [chosen, setChosen] = useState(() => {
    const asked = tabs.findIndex(({ kind }) => kind === route.params?.list);
    return asked < 0 ? undefined : asked;
  });
  const isLooking = chosen === undefined;
  const first = isLooking ? findFirstFilled(tabs) : undefined;
  if (first !== undefined) setChosen(first);
  const selected = chosen ?? 0;
  const filtersSheet = useSheet();
  const searchPause = usePause(500);
  const [searched, setSearched] = useState('');

  useEffect(
    () => () => {
      dispatch(myOrdersStateReset());
    },
    [dispatch],
  );

  const search = (text: string) => {
    setSearched(text);
    if (text.length >= SHORTEST_SEARCH) void dispatch(fetchMyOrderById(text));
    else dispatch(myOrdersSearchIdle());
  };
  // What she has found changes as the lists do.
  useAppReturn(() => {
    if (searchStatus === Status.SUCCESS) void dispatch(fetchMyOrderById(searched, true));
  });

  const shown = tabs[selected];
  // Orders that couldn't be read aren't none.
  const isCounted =
    shown && !isLooking && (shown.status === Status.SUCCESS || shown.data.total_count > 0);

  const open = (order: OrderHistoryEntry, tabIndex?: number) =>
    navigation.navigate(Routes.MyOrderDetails, {
      orderNumber: order.magento_order_id,
      orderItem: order,
      tabIndex,
    });

  return (
    <View style={whiteContainerStyles.container}>
      {isRetained && <RetainedOrderBanner />}
      <View style={styles.search}>
        <SearchBar
          placeholder="Buscar pedido Nº"
          maxLength={10}
          isNumeric
          hideSearchButton
          showCleanButton
          testID="searchBarOrderID"
          handleOnChange={(text) => searchPause.wait(() => search(text))}
          onClean={() => {
            searchPause.cancel();
            search('');
            void showPage(selected, 1);
          }}
        />
      </View>
      {searched !== '' && searchStatus !== Status.FAILED ? (
        <SearchResults status={searchStatus}>
          <OrderList
            status={searchStatus}
            data={found}
            onOrderItemPress={(order) => open(order, findList(tabs, order))}
            testID="searchedResultSuccessID"
          />
        </SearchResults>
      ) : (
        <>
          <View style={styles.filter}>
            <Text category="b2" aria-live="polite" style={styles.count}>
              {isCounted ? `${shown.data.total_count} pedidos` : 'Pedidos'} en tienda en:
            </Text>
            <LinkButton label={filter.label} testID="filtersID" onPress={filtersSheet.open} />
            <ArrowDown width={10} height={10} color={Colors.BRAND_BLUE_500} />
          </View>
          <TabView
            selected={selected}
            onSelect={setChosen}
            isOverColumn
            tabs={tabs.map(({ key, title, testID, data, status }, index) => ({
              key,
              title,
              testID,
              content: (
                <OrderList
                  status={isLooking ? Status.LOADING : status}
                  data={data}
                  type={key === 'delivery' ? 'delivery' : undefined}
                  page={pages[index]}
                  onPressPaginationItem={(page) => void showPage(index, page)}
                  onRetry={retry}
                  onOrderItemPress={(order) => open(order, index)}
                />
              ),
            }))}
          />
        </>
      )}
      <OrderFiltersModal
        isVisible={filtersSheet.isOpen}
        handleClose={filtersSheet.close}
        onFilterChange={(next) => {
          setFilter(next);
          filtersSheet.close();
        }}
      />
    </View>
  );
};

/**
 * Whoever has nothing sent home, or whose card was refused for it, sees first what she has. Answers nothing
 * while a list that comes before may have it.
 */
const findFirstFilled = (tabs: ReturnType<typeof useOrderTabs>['tabs']): number | undefined => {
  const isRead = ({ status }: { status: Status }) =>
    status === Status.SUCCESS || status === Status.FAILED;
  const next = tabs.find(
    (tab) => !isRead(tab) || tab.data.orders.some((order) => !isBrokenOff(order)),
  );
  if (next) return isRead(next) ? tabs.indexOf(next) : undefined;
  return Math.max(
    0,
    tabs.findIndex(({ data }) => data.total_count > 0),
  );
};

/** By itself, an order for a pickup point can't be told from one that is sent home. */
const findList = (
  tabs: ReturnType<typeof useOrderTabs>['tabs'],
  { magento_order_id }: OrderHistoryEntry,
) => {
  const index = tabs.findIndex(({ data }) =>
    data.orders.some((order) => order.magento_order_id === magento_order_id),
  );
  return index < 0 ? undefined : index;
};

const SearchResults = ({ status, children }: { status: Status; children: ReactNode }) => {
  if (status === Status.IDLE) {
    return (
      <View testID="searchedResultIncompleteID">
        <Message title="Ingresa al menos 5 dígitos de tu pedido para buscar resultados" />
      </View>
    );
  }
  if (status === Status.LOADING) {
    return (
      <View testID="searchedResultLoadingID" style={styles.waiting}>
        <ActivityIndicator />
      </View>
    );
  }
  return children;
};

const styles = StyleSheet.create({
  search: { ...column, padding: 16, paddingBottom: 8 },
  filter: {
    ...column,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 16,
    paddingTop: 8,
  },
  count: { flexShrink: 1 },
  waiting: { alignItems: 'center', padding: 48 },
});
