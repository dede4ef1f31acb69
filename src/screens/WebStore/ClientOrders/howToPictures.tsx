/*
 * Draws the small pictures between the paragraphs of the help on client orders. The Example
 * components feed made-up values to pieces of the real screens inside Picture, which hides them
 * from screen readers, lets touches pass and in a browser takes them out of the keyboard's reach.
 * Where a piece asks for a handler, it gets one that does nothing.
 */
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { CartItem } from '@/components/CartItem/CartItem';
import { Checkbox } from '@/components/kit/Checkbox/Checkbox';
import { Divider } from '@/components/kit/Divider/Divider';
import { Tabs } from '@/components/kit/Tabs/Tabs';
import type { CustomCart } from '@/domain/clientOrders';
import { TicketProducts } from '@/screens/WebStore/ClientOrder/Bought/TicketProducts';
import { OrderProductPrice } from '@/screens/WebStore/ClientOrder/Items/OrderProductPrice';
import { SelectionActions } from '@/screens/WebStore/ClientOrder/Items/SelectionActions';
import { Colors } from '@/theme/colors';
import { OrderListItem } from './OrderListItem';

// Drawn with the pieces of the real screens, so that they always look like them.

const nothing = () => {};

/** In a browser, the keyboard would still stop at its buttons. */
const keepOut = (picture: View | null) => {
  // The platform is checked first because HTMLElement doesn't exist on native, where naming it
  // would throw. React also calls this ref with null on unmount, which instanceof turns away.
  if (Platform.OS === 'web' && picture instanceof HTMLElement) picture.inert = true;
};

/** Only to look at. */
const Picture = ({ children }: { children: ReactNode }) => (
  <View aria-hidden pointerEvents="none" ref={keepOut} style={styles.picture}>
    {children}
  </View>
);

/**
 * Builds just enough of an order to be drawn: with no selected_payment_option, OrderListItem takes
 * what is owed as 0 and leaves out "Por recibir".
 */
const orderOf = (
  first_name: string,
  order: Pick<CustomCart, 'order_id' | 'status' | 'grand_total'>,
): CustomCart => ({
  ...order,
  cart_id: '',
  contact: { contact_id: '', first_name, last_name: '', phone: '' },
  order_created_at: '2024-05-10',
  cart_items: [],
});

/**
 * One order in each of the two states that the answer explains, so both status lines are seen:
 * 1024 still has products to buy, 1023 has none.
 */
export const ExampleOrders = () => (
  <Picture>
    <OrderListItem
      order={orderOf('Mariana', { order_id: 1024, status: 'created', grand_total: 1299 })}
    />
    <Divider />
    <OrderListItem
      order={orderOf('Rosa', { order_id: 1023, status: 'purchased', grand_total: 849 })}
    />
  </Picture>
);

export const ExampleTabs = () => (
  <Picture>
    <Tabs
      tabs={[
        { key: 'pending', title: 'Por comprar', count: 2 },
        { key: 'purchased', title: 'Comprados', count: 1 },
      ]}
      selected={0}
      onSelect={nothing}
    />
  </Picture>
);

/**
 * One piece at a price of 649 makes the order's grand_total of 649. Nothing here adds them up, so
 * they have to be changed together.
 */
export const ExampleTicket = () => (
  <Picture>
    <TicketProducts
      itemsList={[
        {
          ...{ sku: '', product_id: '412306', name: 'Vestido floreado', color: 'Rosa' },
          ...{ size: null, size_label: 'CH', image_urls: [], status: 'purchased' },
          ...{ qty: 1, price: 649, base_price: 499 },
        },
      ]}
      order={orderOf('Mariana', { order_id: 1024, status: 'purchased', grand_total: 649 })}
      onEdit={nothing}
    />
  </Picture>
);

/**
 * The same dress as in ExampleTicket, with its values written out again, so a change there has to
 * be made here too. Actions is declared further down, which works because it is read only at
 * render.
 */
export const ExampleItem = () => (
  <Picture>
    <View style={styles.row}>
      <Checkbox checked />
      <CartItem
        displayType="custom"
        displayImageBorders={false}
        displayDelete={false}
        image=""
        name="Vestido floreado"
        productId="412306"
        color="Rosa"
        size="CH"
        price={649}
        RenderCustomPrice={() => <OrderProductPrice price={649} basePrice={499} />}
        style={styles.item}
      />
    </View>
    <Actions />
  </Picture>
);

export const ExampleActions = () => (
  <Picture>
    <Actions />
  </Picture>
);

const Actions = () => (
  <SelectionActions
    hasSelection
    isBagBusy={false}
    action="Marcar como comprado"
    onAction={nothing}
    onDelete={nothing}
    onAddToList={nothing}
    onAddToBag={nothing}
  />
);

const styles = StyleSheet.create({
  picture: {
    gap: 16,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.GRAY_400,
  },
  row: { flexDirection: 'row', gap: 12 },
  item: { flex: 1 },
});
