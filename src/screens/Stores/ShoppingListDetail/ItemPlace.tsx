import { StyleSheet, View } from 'react-native';
import { StoreTabIcon } from '@/assets/icons/StoreTabIcon';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Text } from '@/components/kit/Text/Text';
import type { ShoppingListItem } from '@/domain/shoppingList';
import { Colors } from '@/theme/colors';

interface ItemPlaceProps {
  item: ShoppingListItem;
  /** Named above the first item in it. */
  section?: string;
}

/** Where in the store she finds the item, and what she doesn't find there. */
export const ItemPlace = ({ item, section }: ItemPlaceProps) => (
  <>
    {section && (
      <View style={styles.section}>
        <StoreTabIcon width={22} height={22} color={Colors.WHITE} />
        <Text category="b9" role="heading" style={styles.sectionName}>
          {section}
        </Text>
      </View>
    )}
    {!item.available && (
      <AlertContainer
        type="danger"
        message="Los siguientes productos están agotados en esta tienda"
        style={styles.alert}
      />
    )}
    {item.available && !item.available_other_size && (
      <AlertContainer
        type="warning"
        message="Las siguientes tallas están agotadas en esta tienda"
        style={styles.alert}
      />
    )}
    <View style={styles.cells}>
      <Text category="b9" style={styles.cell}>
        {item.location ?? ''}
      </Text>
      <Text category="b9" style={styles.cell}>
        {item.tramo ?? ''} | Nivel {item.level ?? ''}
      </Text>
    </View>
  </>
);

const styles = StyleSheet.create({
  section: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 12,
    marginHorizontal: -16,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: Colors.TEXT_BLACK_500,
  },
  sectionName: { color: Colors.WHITE },
  alert: { marginTop: 12 },
  cells: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 12 },
  cell: {
    width: '48%',
    paddingVertical: 10,
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: Colors.GRAY_200,
  },
});
