import { StyleSheet, View } from 'react-native';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import type { ShoppingList } from '@/domain/shoppingList';
import { Colors } from '@/theme/colors';

interface ShoppingListRowProps {
  list: ShoppingList;
  onOpen: () => void;
  onDelete: () => void;
}

export const ShoppingListRow = ({
  list: { name, items_qty },
  onOpen,
  onDelete,
}: ShoppingListRowProps) => (
  <View style={styles.row}>
    <Touchable
      // "Ver lista" does the same.
      aria-hidden
      tabIndex={-1}
      style={styles.list}
      onPress={onOpen}
    >
      <Text category="b9" numberOfLines={2}>
        {name}
      </Text>
      <Text category="b12" style={styles.count}>
        {items_qty} producto{items_qty !== 1 && 's'}
      </Text>
    </Touchable>
    <LinkButton
      label="Ver lista"
      accessibilityLabel={`Ver lista ${name}`}
      onPress={onOpen}
      hitSlop={{ top: 20, bottom: 20 }}
    />
    <LinkButton
      label="Eliminar"
      accessibilityLabel={`Eliminar ${name}`}
      onPress={onDelete}
      hitSlop={{ top: 20, bottom: 20, right: 16 }}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    minHeight: 72,
    borderBottomWidth: 1,
    borderColor: Colors.GRAY_300,
  },
  list: { flex: 1, justifyContent: 'center', gap: 2, minHeight: 72 },
  count: { color: Colors.GRAY_800 },
});
