import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Check2 } from '@/assets/icons/Check2';
import { Close2 } from '@/assets/icons/Close2';
import { CartItem } from '@/components/CartItem/CartItem';
import type { ShoppingListItem } from '@/domain/shoppingList';
import { useLatest } from '@/utils/useLatest';
import { DeliveryLine } from './DeliveryLine';
import { MarkButton } from './MarkButton';

interface ShoppingListItemRowProps {
  item: ShoppingListItem;
  storeSelected: number | null;
  /** Each of them ends when the change has been answered. */
  handleItemUpdate: (item: ShoppingListItem, qty: number) => Promise<unknown>;
  handleOnPress: (item: ShoppingListItem, found: boolean | null) => Promise<unknown>;
  handleOnDelete: (item: ShoppingListItem) => Promise<unknown>;
}

/**
 * One product to look for. What she changes shows at once, however slow the network is in the store;
 * a failure takes it back.
 */
export const ShoppingListItemRow = ({
  item,
  storeSelected,
  handleItemUpdate,
  handleOnPress,
  handleOnDelete,
}: ShoppingListItemRowProps) => {
  const [wished, setWished] = useState<Partial<ShoppingListItem>>({});
  const [isLeaving, setLeaving] = useState(false);
  const wishes = useLatest();
  const shown = { ...item, ...wished };
  const isInStore = storeSelected !== null;

  const wish = async (changes: Partial<ShoppingListItem>, answered: Promise<unknown>) => {
    const isLatest = wishes.begin();
    setWished((others) => ({ ...others, ...changes }));
    await answered;
    if (isLatest()) setWished({});
  };
  const mark = (value: boolean) => {
    const found = shown.found === value ? null : value;
    void wish({ found }, handleOnPress(item, found));
  };
  const remove = async () => {
    if (isLeaving) return;
    setLeaving(true);
    await handleOnDelete(item);
    setLeaving(false);
  };

  const lookOf = (value: boolean) => {
    if (!isInStore) return 'off';
    if (shown.found !== value) return 'plain';
    return value ? 'found' : 'missing';
  };

  return (
    <View style={[styles.row, isLeaving && styles.leaving]}>
      <CartItem
        displayType="custom"
        isEditing
        image={item.image}
        name={item.name}
        productId={item.product_id}
        color={item.color}
        size={item.size_label}
        price={item.price}
        qty={shown.qty}
        itemId={String(item.sku)}
        quantitySelectorDisabled={!isInStore}
        onEditItem={(_, qty) => void wish({ qty }, handleItemUpdate(item, qty))}
        onDelete={() => void remove()}
      />
      <View style={styles.marks}>
        <MarkButton
          label="Lo encontré"
          icon={Check2}
          look={lookOf(true)}
          disabled={!isInStore}
          onPress={() => mark(true)}
        />
        <MarkButton
          label="No lo encontré"
          icon={Close2}
          look={lookOf(false)}
          disabled={!isInStore}
          onPress={() => mark(false)}
        />
      </View>
      {isInStore && <DeliveryLine item={item} storeId={storeSelected} />}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { gap: 16, paddingVertical: 16 },
  leaving: { opacity: 0.4 },
  marks: { flexDirection: 'row', justifyContent: 'space-between' },
});
