import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { TabView } from '@/components/kit/TabView/TabView';
import { Text } from '@/components/kit/Text/Text';
import { isReceived } from '@/domain/clientPayments';
import { countPieces } from '@/domain/pieces';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { getOrderDetails } from '@/state/sociaStore/clientOrderOperations';
import {
  selectOrderDetails,
  selectSociaStoreOrderDetailItems,
} from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { getFormatedDate } from '@/utils/dates';
import { Status } from '@/utils/status';
import { EditProductsModal } from './Bought/EditProductsModal';
import { PurchasedProductsTab } from './Bought/PurchasedProductsTab';
import { ClientContactCard } from './Contact/ClientContactCard';
import { ProductsToBuyTab } from './Items/ProductsToBuyTab';
import { PaymentsSummary } from './Payments/PaymentsSummary';
import { PaymentsTab } from './Payments/PaymentsTab';

/** One client's order: what is left to buy, what is bought, and what she has paid. */
export const StoreOrderDetails = ({
  navigation,
  route,
}: TabScreenProps<SalesRoutes, 'SociaStoreOrderDetails'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const opened = route.params?.item;
  const cartId = opened?.cart_id ?? '';
  const details = useSelector(selectOrderDetails);
  const { pendingItems, purchasedItems, payments } = useSelector(selectSociaStoreOrderDetailItems);
  const [status, setStatus] = useState(Status.LOADING);
  const [tab, setTab] = useState(0);
  const [isEditing, setEditing] = useState(false);
  const isFocused = useIsFocused();
  const [heights, setHeights] = useState<Record<string, number>>({});

  const load = async () => {
    setStatus(Status.LOADING);
    const { how } = await dispatch(getOrderDetails(cartId));
    setStatus(how === 'failed' ? Status.FAILED : Status.SUCCESS);
  };

  const loadOpened = useEffectEvent(() => void load());
  useEffect(() => {
    if (cartId) loadOpened();
  }, [cartId]);

  // The record that opened the screen stands in until the order itself has come.
  const loaded = details?.cart_id === cartId ? details : undefined;
  const order = loaded ?? opened;
  // The header, and a page that is loaded again, read it there.
  useEffect(() => {
    if (loaded) navigation.setParams({ item: loaded });
  }, [navigation, loaded]);
  if (!order) return <Screen>{null}</Screen>;

  const { contact } = order;
  const list = {
    isCashPayment: order.selected_payment_option?.type === 'cash',
    clientNotes: order.customer_notes ?? '',
    cartId,
  };
  const hasNothingToEdit = purchasedItems.length === 0;
  if (isEditing && hasNothingToEdit) setEditing(false);

  const whenLoaded = (content: ReactNode) => (
    <Loadable
      status={status}
      data={loaded}
      failure="No pudimos cargar la orden"
      onRetry={() => void load()}
    >
      {() => content}
    </Loadable>
  );
  /** The page scrolls, so the tabs are as high as what they show. */
  const panel = (key: string, content: ReactNode) => (
    <View
      style={styles.panel}
      onLayout={({ nativeEvent: { layout } }) =>
        setHeights((known) => ({ ...known, [key]: layout.height }))
      }
    >
      {content}
    </View>
  );
  const tabs = [
    {
      key: 'pending',
      title: 'Por comprar',
      count: countPieces(pendingItems),
      content: whenLoaded(<ProductsToBuyTab {...list} itemsList={pendingItems} />),
    },
    {
      key: 'purchased',
      title: 'Comprados',
      count: countPieces(purchasedItems),
      content: whenLoaded(
        <PurchasedProductsTab
          itemsList={purchasedItems}
          order={order}
          onEdit={() => setEditing(true)}
        />,
      ),
    },
    {
      key: 'payments',
      title: 'Pagos',
      count: payments?.filter(isReceived).length,
      content: (
        <>
          <PaymentsSummary order={order} />
          {whenLoaded(<PaymentsTab order={order} payments={payments} />)}
        </>
      ),
    },
  ].map((each) => ({ ...each, content: panel(each.key, each.content) }));
  const height = TOUCH_TARGET + (heights[tabs[tab]?.key ?? ''] ?? 0);

  return (
    <Screen contentStyle={styles.page}>
      <View style={styles.header}>
        <Text category="t2" role="heading">
          Orden {order.order_id}
        </Text>
        <View style={styles.row}>
          <Text category="b2" style={styles.quiet}>
            Fecha de orden
          </Text>
          <Text category="b2" style={styles.quiet}>
            {getFormatedDate(order.order_created_at, 'dd-month-yyyy')}
          </Text>
        </View>
        {contact && <ClientContactCard contact={contact} />}
      </View>
      <TabView
        tabs={tabs}
        selected={tab}
        onSelect={setTab}
        style={{ height: Math.max(LEAST_HEIGHT, height) }}
      />
      <EditProductsModal
        {...list}
        itemsList={purchasedItems}
        // A product that is opened in it would lie below; back from there, it is open again.
        isVisible={isEditing && isFocused}
        handleClose={() => setEditing(false)}
      />
    </Screen>
  );
};

const LEAST_HEIGHT = 400;

const styles = StyleSheet.create({
  page: { paddingHorizontal: 0 },
  header: { gap: 8, paddingHorizontal: 16, paddingBottom: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  quiet: { color: Colors.GRAY_800 },
  panel: { gap: 16, padding: 16 },
});
