import { StyleSheet, View } from 'react-native';
import { Bag } from '@/assets/icons/Bag';
import { Document } from '@/assets/icons/Document';
import { Trash } from '@/assets/icons/Trash';
import { Button } from '@/components/kit/Button/Button';
import { IconButton } from '@/components/kit/IconButton/IconButton';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface SelectionActionsProps {
  hasSelection: boolean;
  onDelete: () => void;
  onAddToList: () => void;
  /** Only for what is still to buy. */
  onAddToBag?: () => void;
  isBagBusy: boolean;
  /** What the main button says and does. */
  action: string;
  onAction: () => void;
}

/** What can be done with the selected products. */
export const SelectionActions = ({
  hasSelection,
  onDelete,
  onAddToList,
  onAddToBag,
  isBagBusy,
  action,
  onAction,
}: SelectionActionsProps) => {
  const look = {
    style: [styles.target, hasSelection && styles.ready],
    color: hasSelection ? Colors.WHITE : Colors.GRAY_800,
  };
  return (
    <View style={styles.actions}>
      <Text category="b9">¿Qué quieres hacer con los productos seleccionados?</Text>
      <View style={styles.row}>
        <IconButton label="Eliminar de la orden" disabled={!hasSelection} onPress={onDelete}>
          <Trash width={18} height={21} color={Colors.GRAY_800} />
        </IconButton>
        <Text category="b2" style={styles.addTo}>
          Agregar a
        </Text>
        <IconButton
          label="Agregar a una lista de compras"
          disabled={!hasSelection}
          style={look.style}
          onPress={onAddToList}
        >
          <Document width={40} height={40} color={look.color} />
        </IconButton>
        {onAddToBag && (
          <IconButton
            label="Agregar a mi bolsa"
            disabled={!hasSelection || isBagBusy}
            style={[look.style, isBagBusy && styles.busy]}
            onPress={onAddToBag}
          >
            <Bag width={24} height={24} color={look.color} />
          </IconButton>
        )}
        <Button size="large" disabled={!hasSelection} style={styles.main} onPress={onAction}>
          {action}
        </Button>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  actions: { gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  addTo: { marginLeft: 'auto' },
  target: { borderRadius: 4, backgroundColor: Colors.GRAY_300 },
  ready: { backgroundColor: Colors.BRAND_PINK_500 },
  busy: { opacity: 0.5 },
  // On phones it has a row of its own.
  main: { flexGrow: 1, minWidth: 280 },
});
