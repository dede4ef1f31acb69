import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CartItem } from '@/components/CartItem/CartItem';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Button } from '@/components/kit/Button/Button';
import { Checkbox } from '@/components/kit/Checkbox/Checkbox';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { formatDeliveryEstimates } from '@/domain/delivery';
import type { ShoppingListItem } from '@/domain/shoppingList';
import {
  selectItemsToOrder,
  selectStoreSelected,
} from '@/state/shoppingList/shoppingListSelectors';
import { useCanPayInStore } from '@/state/user/useCanPayInStore';
import { Colors } from '@/theme/colors';
import { sheetPadding } from '@/theme/sheetPadding';
import { useHomeDelivery } from './useHomeDelivery';

interface MissingItemsOrderProps {
  isAdding: boolean;
  onAdd: (items: ShoppingListItem[]) => void;
  onSkip: () => void;
}

interface Choice {
  selected?: boolean;
  qty?: number;
}

/** Which of the missing items she wants sent, and how many of each. */
export const MissingItemsOrder = ({ isAdding, onAdd, onSkip }: MissingItemsOrderProps) => {
  const items = useSelector(selectItemsToOrder);
  const canPayInStore = useCanPayInStore();
  const [choices, setChoices] = useState<Record<string, Choice>>({});
  const choose = ({ sku }: ShoppingListItem, changes: Choice) =>
    setChoices((others) => ({ ...others, [sku]: { ...others[sku], ...changes } }));
  const wanted = items.flatMap((item) => {
    const { selected, qty } = choices[item.sku] ?? {};
    return selected ? [{ ...item, qty: qty || item.qty }] : [];
  });

  return (
    <View style={styles.content}>
      <CustomFlatList
        data={items}
        extraData={choices}
        keyExtractor={({ sku }) => String(sku)}
        ItemSeparatorComponent={Divider}
        ListHeaderComponent={
          <View style={styles.header}>
            <Text category="t2" role="heading" style={styles.title}>
              Producto disponible para entrega a domicilio
            </Text>
            <Text category="b9" style={styles.estimate}>
              {formatDeliveryEstimates({ useDefault: true })}
            </Text>
            {canPayInStore && (
              <AlertContainer
                type="gray"
                message={
                  <Text category="b2">
                    Al finalizar podrás{' '}
                    <Text category="b1">pagar en la caja de tu Tienda Corvessa</Text>
                  </Text>
                }
              />
            )}
            <Text category="b4" role="heading">
              ¿Quieres agregarlo a tu bolsa de compras?
            </Text>
          </View>
        }
        renderItem={({ item }) => (
          <MissingItem
            item={item}
            choice={choices[item.sku]}
            onChoose={(changes) => choose(item, changes)}
          />
        )}
      />
      <Button
        size="large"
        disabled={wanted.length === 0}
        isLoading={isAdding}
        onPress={() => onAdd(wanted)}
      >
        Agregar a la bolsa de compras
      </Button>
      <Button appearance="outline" size="large" onPress={onSkip}>
        Omitir
      </Button>
    </View>
  );
};

interface MissingItemProps {
  item: ShoppingListItem;
  choice?: Choice;
  onChoose: (changes: Choice) => void;
}

const MissingItem = ({ item, choice = {}, onChoose }: MissingItemProps) => {
  const isDelivered = useHomeDelivery(item, useSelector(selectStoreSelected));
  const { selected = false, qty } = choice;
  const untick = useEffectEvent(() => onChoose({ selected: false }));
  useEffect(() => {
    if (isDelivered === false) untick();
  }, [isDelivered]);
  return (
    <View style={styles.row}>
      <Checkbox
        checked={selected}
        disabled={isDelivered === false}
        accessibilityLabel={`Agregar ${item.name}, talla ${item.size_label}`}
        hitSlop={20}
        onChange={(isTicked) => onChoose({ selected: isTicked })}
      />
      <View style={styles.item}>
        <CartItem
          displayType="custom"
          isEditing
          displayDelete={false}
          image={item.image}
          name={item.name}
          productId={item.product_id}
          color={item.color}
          size={item.size_label}
          price={item.price}
          qty={qty || item.qty}
          itemId={String(item.sku)}
          onEditItem={(_, next) => onChoose({ qty: next })}
        />
        {item.added_to_cart && (
          <Text category="b12" style={styles.added}>
            Lo agregaste a tu bolsa de compras
          </Text>
        )}
        {isDelivered === false && (
          <Text category="b12" style={styles.unavailable}>
            No disponible para entrega a domicilio
          </Text>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  content: { ...sheetPadding, flexShrink: 1, gap: 12 },
  header: { gap: 12, marginBottom: 8 },
  title: { paddingRight: 32 },
  estimate: { color: Colors.BRAND_GREEN_700 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
  item: { flex: 1, gap: 8 },
  added: { color: Colors.BRAND_GREEN_700 },
  unavailable: { color: Colors.GRAY_800 },
});
