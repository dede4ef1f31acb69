import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Failure } from '@/components/kit/Message/Failure';
import { Message } from '@/components/kit/Message/Message';
import type { OrderHistoryEntry, OrderHistoryPage } from '@/domain/orderHistory';
import { column } from '@/theme/surfaces';
import { FLOATING_HEIGHT_WITHOUT_TABS } from '@/utils/floatingRoom';
import { Status } from '@/utils/status';
import { MyOrderItem } from './MyOrderItem';
import { Pagination } from './Pagination';

const PAGE_SIZE = 10;

interface OrderListProps {
  status: Status;
  data: OrderHistoryPage;
  type?: 'delivery';
  /** Without it there is only this page. */
  page?: number;
  onPressPaginationItem?: (page: number) => void;
  onRetry?: () => void;
  onOrderItemPress: (order: OrderHistoryEntry) => void;
  testID?: string;
}

/** One page of orders: at most ten, so all of them are drawn. */
export const OrderList = ({
  status,
  data,
  type,
  page,
  onPressPaginationItem,
  onRetry,
  onOrderItemPress,
  testID,
}: OrderListProps) => {
  if (status === Status.LOADING || status === Status.IDLE) {
    return (
      <View style={styles.waiting}>
        <ActivityIndicator />
      </View>
    );
  }
  if (status === Status.FAILED && data.orders.length === 0) {
    return <Failure title="No pudimos cargar tus pedidos" onRetry={onRetry} />;
  }
  return (
    <CustomScrollView testID={testID} contentContainerStyle={styles.content}>
      {data.orders.length === 0 && <Message title="No tienes pedidos" />}
      {data.orders.map((order) => (
        <MyOrderItem
          key={order.magento_order_id}
          item={order}
          type={type}
          onOrderItemPress={onOrderItemPress}
        />
      ))}
      {page !== undefined && onPressPaginationItem && data.total_count > 0 && (
        <Pagination
          pageQty={Math.ceil(data.total_count / PAGE_SIZE)}
          selPage={page}
          onPressPage={onPressPaginationItem}
        />
      )}
    </CustomScrollView>
  );
};

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 200 },
  content: {
    ...column,
    gap: 12,
    padding: 16,
    paddingBottom: FLOATING_HEIGHT_WITHOUT_TABS,
  },
});
