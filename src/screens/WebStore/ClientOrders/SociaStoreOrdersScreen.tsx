/*
 * Lists client orders with a search, a filter, help and a way to register a new one. The screen
 * holds filter and search and gives them to useClientOrders, which loads the matching orders and
 * returns the rows, their status and the calls for more; a change to either starts a new list.
 * Reaching the end calls followEnd, which doesn't repeat a page that has failed; the link in the
 * footer does, through loadMore.
 */
import { useRef, useState } from 'react';
import { type FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Button } from '@/components/kit/Button/Button';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { ScrollToTop } from '@/components/kit/ScrollToTop/ScrollToTop';
import type { CustomCart } from '@/domain/clientOrders';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import type { OrderListOptions } from '@/services/clientOrdersService';
import { selectSociaStoreMoreOrdersLoading } from '@/state/sociaStore/sociaStoreSelectors';
import { clearOrderDetails } from '@/state/sociaStore/sociaStoreSlice';
import { column } from '@/theme/surfaces';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { FiltersModal } from './FiltersModal';
import { OrderListItem } from './OrderListItem';
import { OrdersEmptyComponent } from './OrdersEmptyComponent';
import { OrdersHowToModal } from './OrdersHowToModal';
import { HowToLink, OrdersSearchBarContainer } from './OrdersSearchBarContainer';
import { useClientOrders } from './useClientOrders';

/** What a member's clients have ordered in her web store. */
export const SociaStoreOrdersScreen = ({
  navigation,
}: TabScreenProps<SalesRoutes, 'SociaStoreOrders'>) => {
  const dispatch = useDispatch();
  const [filter, setFilter] = useState<OrderListOptions['filter']>('');
  const [search, setSearch] = useState('');
  // One value for both sheets, so they can't be open together; undefined means neither is.
  const [sheet, setSheet] = useState<'filters' | 'howTo'>();
  // True beyond one window height: in a window 800 high, an offset of 801 shows the button and 800
  // doesn't.
  const [isFarDown, setFarDown] = useState(false);
  const { height } = useWindowDimensions();
  const list = useRef<FlatList<CustomCart>>(null);
  // Drawn in the footer only below rows; while there are none, the Loadable in the list's place is
  // given the status instead.
  const isLoadingMore = useSelector(selectSociaStoreMoreOrdersLoading);
  // The orders stay empty until the rows in the store belong to this filter and search, so an old
  // result is neither listed under a new search nor counted in the filter sheet.
  const { orders, status, hasMoreFailed, load, loadMore, followEnd } = useClientOrders(
    filter,
    search,
  );

  // The clearing is dispatched before navigating, so it has already gone through when the details
  // screen opens. That screen gets the tapped order as its item.
  const openOrder = (item: CustomCart) => {
    dispatch(clearOrderDetails());
    navigation.navigate(Routes.SociaStoreOrderDetails, { item });
  };

  // Screen's own scrolling is off because the list scrolls: inside another vertical scroll view it
  // couldn't tell which rows are visible, and would misjudge when its end is reached.
  return (
    <Screen scrolls={false}>
      <CustomFlatList
        ref={list}
        data={orders}
        keyExtractor={({ cart_id }) => cart_id}
        renderItem={({ item }) => <OrderListItem order={item} onPress={() => openOrder(item)} />}
        ItemSeparatorComponent={Divider}
        contentContainerStyle={styles.list}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setFarDown(nativeEvent.contentOffset.y > height)}
        onEndReachedThreshold={1}
        onEndReached={followEnd}
        ListHeaderComponent={
          <View style={styles.header}>
            <OrdersSearchBarContainer
              filter={filter}
              onSearch={setSearch}
              onOpenFilters={() => setSheet('filters')}
            />
            <Button size="large" onPress={() => navigation.navigate(Routes.SociaStoreNewOrder)}>
              Registrar nuevo pedido
            </Button>
            <HowToLink onPress={() => setSheet('howTo')} />
          </View>
        }
        ListEmptyComponent={
          <Loadable
            status={status}
            data={orders}
            failure="No pudimos cargar las órdenes"
            onRetry={() => void load()}
            empty={<OrdersEmptyComponent isSearching={Boolean(filter || search)} />}
          >
            {() => null}
          </Loadable>
        }
        ListFooterComponent={
          <View style={styles.footer}>
            {isLoadingMore && orders.length > 0 && <ActivityIndicator />}
            {hasMoreFailed && (
              <LinkButton label="Cargar más órdenes" onPress={() => void loadMore()} />
            )}
          </View>
        }
      />
      {isFarDown && (
        <ScrollToTop onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })} />
      )}
      <FiltersModal
        isVisible={sheet === 'filters'}
        handleClose={() => setSheet(undefined)}
        filter={filter}
        onChoose={setFilter}
        count={orders.length}
      />
      <OrdersHowToModal isVisible={sheet === 'howTo'} handleClose={() => setSheet(undefined)} />
    </Screen>
  );
};

/**
 * flexGrow lets the content fill the height when there are few rows or none. The paddings come
 * after column, so they win over any that it sets.
 */
const styles = StyleSheet.create({
  list: {
    flexGrow: 1,
    ...column,
    paddingHorizontal: 16,
    paddingBottom: FLOATING_HEIGHT,
  },
  header: { gap: 12, paddingVertical: 16 },
  footer: { alignItems: 'center', paddingVertical: 16 },
});
